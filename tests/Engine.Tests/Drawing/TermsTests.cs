namespace Engine.Tests.Drawing;

public sealed class TermsTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("terms");
    private readonly Log _log = new();
    private readonly Terms _terms;

    public TermsTests()
    {
        File.WriteAllText(Path.Combine(_folder.FullName, "English.json"), """{"win": "You win {0}!", "odd": "{0} of {1}", "only": "here"}""");
        File.WriteAllText(Path.Combine(_folder.FullName, "Russian.json"), """{"win": "Вы выиграли {0}!", "odd": "{0} из {1}"}""");
        _terms = new Terms(_folder.FullName, _log);
    }

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void Texts_speak_the_language_in_effect()
    {
        Assert.Equal("You win 5!", _terms.Text("win", 5));
        _terms.Language.Value = Language.Russian;
        Assert.Equal("Вы выиграли 5!", _terms.Text("win", 5));
        Assert.Null(_terms.Find("only"));
    }

    [Fact]
    public void A_missing_or_broken_text_never_fails()
    {
        var warnings = 0;
        _log.Written += _ => warnings++;
        Assert.Null(_terms.Find("none"));
        Assert.Equal("none", _terms.Text("none", 1));
        Assert.Equal("{0} of {1}", _terms.Text("odd", 1));
        Assert.Equal(2, warnings);
        _terms.Language.Value = Language.Czech;
        Assert.Equal("win", _terms.Text("win"));
    }
}
