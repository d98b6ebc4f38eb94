using System.Reflection;
using Kit;
using Protocol;
using Message = Core.SystemMessageConfigurationSignal;

namespace Client.Tests;

/// <summary>Asks for everything that comes with the game by the names that the code uses: what is missing fails here.</summary>
public class BuiltInAssetsTests
{
    [Fact]
    public void Every_picture_is_there()
    {
        using var game = new GameLoop();

        string[] numbered =
        [
            .. Art.Avatars.All,
            .. Art.Cups.All.SelectMany(cup => new[] { Art.Cups.Back(cup), Art.Cups.Front(cup) }),
            .. Art.Leagues.All.Index().SelectMany(league => new[] { Art.Leagues.Frame(league.Index), Art.Leagues.Badge(league.Index) }),
        ];
        Assert.All(Constants(typeof(Art)).Concat(numbered), name => Assert.NotNull(game.Pictures.Find(name)));
    }

    [Fact]
    public void Every_figure_has_its_animations_in_every_skin()
    {
        using var game = new GameLoop();
        foreach (var figure in typeof(Figures).GetNestedTypes())
        {
            var (file, names) = (Constants(figure).First(), Constants(figure).Skip(1).ToArray());
            var skins = names.Where(name => game.Puppets.Find($"{file}.{name}") != null).ToArray();
            var puppets = skins.Length == 0 ? [game.Puppets[file]] : skins.Select(skin => game.Puppets[$"{file}.{skin}"]);

            Assert.All(puppets, puppet => Assert.All(names.Except(skins), name => Assert.True(puppet.Has(name), $"{puppet} {name}")));
        }
    }

    [Fact]
    public void Every_sound_can_be_heard()
    {
        using var game = new GameLoop();
        var warnings = new List<string>();
        game.Log.Written += line => warnings.Add(line.Text);

        foreach (var sound in Enum.GetValues<Sounds>().Where(sound => sound != Sounds.Empty))
            game.Run(() => game.Audio.Play(sound.ToString()));

        Assert.Empty(warnings);
    }

    [Theory, ClassData(typeof(AllLanguages))]
    public void Every_text_is_translated(Language language)
    {
        using var game = new GameLoop();
        var warnings = new List<string>();
        game.Log.Written += line => warnings.Add(line.Text);
        game.Run(() =>
        {
            game.Terms.Language.Value = language;
            Message[] messages =
            [
                .. typeof(Message).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.GetValue(null)).OfType<Message>(),
                Message.BuyVipPoints(1, 2, null, null), Message.GetFreeReward(RewardType.Chips, 1), Message.GetRemoveFriend("Anna"), Message.GetUpdateLots(1),
            ];
            string[] terms =
            [
                .. Constants(typeof(Captions)),
                .. messages.SelectMany(m => new[] { m.TitleText, m.MessageTextFormattingDisabled ? "" : m.MessageText, m.GreenButtonText, m.OrangeButtonText }),
            ];
            foreach (var term in terms.Where(term => term.Length > 0))
                game.Terms.Text(term);
            foreach (var group in typeof(ScriptLocalization).GetNestedTypes().Append(typeof(ScriptLocalization)))
                foreach (var translation in group.GetProperties())
                    translation.GetValue(null);
        });

        Assert.Empty(warnings);
    }

    private static IEnumerable<string> Constants(Type type) => type.GetFields()
        .Where(field => field.IsLiteral).Select(field => (string)field.GetRawConstantValue()!)
        .Concat(type.GetNestedTypes().SelectMany(Constants));
}
