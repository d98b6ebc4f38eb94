using Core;
using Game.Tutorial;
using GameLogic;

namespace Pictures;

/// <summary>The first lesson, which plays without a server, from its offer to its last word.</summary>
internal static class LessonStates
{
    public static readonly SceneStates Offer = new(SceneNames.TutorialSuggestion, ("offer", studio =>
    {
        studio.Hides(SceneNames.LoginScreen);
        studio.Opens(SceneNames.TutorialSuggestion);
        studio.Passes(3);
    }));

    public static readonly SceneStates States = new(SceneNames.Game_Tutorial,
        ("01-welcome", studio => Play(studio, until: 0)),
        ("02-points", studio => Play(studio, until: 1)),
        ("03-scores", studio => Play(studio, until: 2)),
        ("04-cup", studio => Play(studio, until: 3)),
        ("05-five", studio => Play(studio, until: 4)),
        ("06-on", studio => Play(studio, until: 5)),
        ("07-fours", studio => Play(studio, until: 6)),
        ("08-bank", studio => Play(studio, until: 7)),
        ("09-banked", studio => Play(studio, until: 8)),
        ("10-straight", studio => Play(studio, until: 9)),
        ("11-greed", studio => Play(studio, until: 10)),
        ("12-ones", studio => Play(studio, until: 11)),
        ("13-more", studio => Play(studio, until: 12)),
        ("14-dobrix", studio => Play(studio, until: 13)),
        ("15-anew", studio => Play(studio, until: 14)),
        ("16-five-dice", studio => Play(studio, until: 15)),
        ("17-win", studio => Play(studio, until: 16)),
        ("18-won", studio => Play(studio, until: 17)));

    /// <summary>What leads from each of the host's messages to the next: a word heard, a roll, dice picked, or a turn banked.</summary>
    private static readonly string[] _steps = ["", "", "", "roll", "3", "roll", "012", "bank", "roll", "012345", "roll", "012", "roll", "roll", "roll", "01234", "bank"];

    private static void Play(Studio studio, int until)
    {
        studio.Hides(SceneNames.LoginScreen);
        studio.Run(() => (studio.Get<IPlayerGlobalData>().Username, studio.Get<IPlayerGlobalData>().PowerDiceBalance) = ("Whisker", 5));
        studio.Opens(SceneNames.Game_Tutorial);
        studio.Passes(1.5);
        foreach (var step in _steps[..until])
        {
            foreach (var signal in Signals(step))
            {
                studio.Fire(SceneNames.Game_Tutorial, signal);
                studio.Passes(0.3);
            }
            studio.Passes(step == "roll" ? 2.2 : 1.2);
        }
    }

    private static IEnumerable<object> Signals(string step) => step switch
    {
        "" => [new HelpMessageTapAction()],
        "roll" => [new RandomRollSignal()],
        "bank" => [new CollectSignal()],
        _ => step.Select(die => new PickTheDieSignal { index = die - '0' }),
    };
}
