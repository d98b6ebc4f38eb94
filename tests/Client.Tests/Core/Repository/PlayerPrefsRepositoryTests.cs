using System.Text.Json;
using static Components.Events.WelcomeChallenge.EventDataService;

namespace Client.Tests.Core.Repository;

public sealed class PlayerPrefsRepositoryTests : IDisposable
{
    private readonly string _file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
    private readonly Prefs _prefs;
    private readonly PlayerPrefsRepository _repository;

    public PlayerPrefsRepositoryTests()
    {
        _prefs = new Prefs(new Log(), _file);
        _repository = new PlayerPrefsRepository(_prefs);
    }

    public void Dispose() => File.Delete(_file);

    [Fact]
    public void What_is_set_is_there_at_the_next_start()
    {
        _repository.Set("record", new AutoShowData(7, true, 3));
        _repository.Set("text", "Анна");

        var later = new PlayerPrefsRepository(new Prefs(new Log(), _file));
        Assert.Equal(new AutoShowData(7, true, 3), later.Get<AutoShowData>("record"));
        Assert.Equal("Анна", later.Get<string>("text"));
        Assert.Equal("\"Анна\"", _prefs.Text("text"));
        Assert.Equal("""{"EventId":7,"FirstTimeShown":true,"Timeout":3}""", _prefs.Text("record"));
    }

    [Fact]
    public void What_cannot_be_read_is_an_error_only_to_those_who_count_on_it()
    {
        _prefs.Set("number", "many");

        Assert.False(_repository.TryGet<int>("number", out var number));
        Assert.Equal(0, number);
        Assert.True(_repository.Exists("number"));
        Assert.Throws<JsonException>(() => _repository.GetOrDefault("number", 7));
        Assert.Equal(7, _repository.GetOrDefault("absent", 7));
        Assert.False(_repository.TryGet<int>("absent", out _));
    }

    [Fact]
    public void A_deleted_value_is_gone_for_good_with_the_next_save()
    {
        _repository.Set("a", 1);
        _repository.Delete("a");
        Assert.False(_repository.Exists("a"));
        Assert.True(new Prefs(new Log(), _file).Has("a"));

        _repository.Set("b", 2);
        Assert.False(new Prefs(new Log(), _file).Has("a"));
    }
}
