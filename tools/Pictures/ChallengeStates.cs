using Components.Events.WelcomeChallenge;
using Core;
using Protocol;
using Protocol.Lobby;
using Protocol.Settings;

namespace Pictures;

/// <summary>The welcome challenge in its popup, and as a sign in the lobby.</summary>
internal static class ChallengeStates
{
    private static readonly Reward _cup = new(RewardType.Cup, "02", 1);
    private static readonly Reward _dice = new(RewardType.Dice, "02", 1);

    public static readonly SceneStates States = new(SceneNames.Event_ProgressRewards,
        ("dice", studio => Open(studio, _dice, 0, 1)),
        ("cup", studio => Open(studio, _cup, 1, 3)),
        ("complete", studio => Open(studio, _cup, 3, 3)),
        ("collected", studio =>
        {
            Open(studio, _cup, 3, 3);
            studio.Run(() =>
            {
                var view = studio.Get<EventProgressRewardsPopupView>(SceneNames.Event_ProgressRewards);
                view.SetCollectActive(false);
                view.SetDescription(Kit.Captions.Challenge.Collected);
                view.SetUseActive(true);
            });
            studio.Passes(0.5);
        }),
        ("sign", studio => Enter(studio, _cup, 1, 3)),
        ("sign-ready", studio => Enter(studio, _dice, 1, 1)));

    private static void Enter(Studio studio, Reward prize, int played, int required)
    {
        TutorialStates.EnterAsNewcomer(studio);
        studio.Run(() => studio.Get<EventDataService>().FillState(new ChallengeStage(played, required, [prize], true, 202), apply: true));
        studio.Passes(0.5);
    }

    private static void Open(Studio studio, Reward prize, int played, int required)
    {
        Enter(studio, prize, played, required);
        studio.Opens(SceneNames.Event_ProgressRewards);
        studio.Passes(1);
    }
}
