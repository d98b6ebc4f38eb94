using Game;
using GameUI;

namespace Client.Tests.Game;

/// <summary>The test's table with all that surrounds the desk.</summary>
internal sealed class SeenTable : TestTable.TableScene
{
    private GameInfoPanels _panels = null!;

    protected override void Build(Node root)
    {
        base.Build(root);
        var page = Canvas.Page;
        _panels = new GameInfoPanels(new TablePlaces(
            page.Child("PlayerPanels").Place(58, 66, 964, 188),
            page.Child("LocalScores").Place(60, 302, 172, 706),
            page.Child("OpponentScores").Place(848, 302, 172, 706),
            page.Child("ChestProgress").Place(62, 1044, 168, 186),
            page.Child("Clock").Place(214, 1640, 122, 52),
            page.Child("OpponentsClock").Place(636, 1640, 122, 52)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Instance(new GameSettingsView(Canvas.Page.Child("Settings").Place(0, 500, 70, 120)));
        bind.Single<global::Game.GameLogic.Commands.Client.ShowLeaveGamePopupCommand>();
        bind.Install(new GameInfoInstaller(_panels));
    }
}
