using Client.Tests.Components;
using Game.Tutorial;

namespace Client.Tests.Game.Tutorial;

public class HelpTests
{
    /// <summary>Three lines. A fourth would hide dice that the host speaks of.</summary>
    private const float MostHeight = 200;

    [Theory, ClassData(typeof(AllLanguages))]
    public void The_host_is_brief(Language language)
    {
        using var client = new WholeClient();
        client.Run(() => client.Game.Terms.Language.Value = language);
        client.Run(() => client.Director.LoadAndActivate(SceneNames.Game_Tutorial));
        client.Passes(1);
        var model = client.Get<TutorialModel>(SceneNames.Game_Tutorial);
        var words = client.Find(SceneNames.Game_Tutorial, "HelpMessage/Message");

        for (var message = 1; message <= 18; message++)
        {
            client.Run(() => model.Help.Value = new Help(message, TutorialMessagePosition.Center));
            client.Passes(0.5);
            Assert.True(words.Size.Y is > 0 and <= MostHeight, $"'{words.Get<Label>()!.Text}' is {words.Size.Y} high.");
        }
    }
}
