using Game.Chat;
using GameUI;
using GameUI.PlayerInfo;

namespace Game;

/// <summary>The games table: the players above, the desk with what has been set aside, and the felt on which the dice roll.</summary>
public sealed class TableViews
{
    public TableViews(Canvas canvas)
    {
        canvas.IsOpaque = true;
        var planks = canvas.Backdrop("Planks");
        planks.Panel(TablePlates.Planks);
        TableSurroundings.SetAround(planks);
        var page = canvas.Page;
        page.Child("Edge").Fill(18).Panel(TablePlates.Edge);
        var felt = page.Child("Felt").Fill(42, 40, 42, 36).Panel(TablePlates.Felt);
        var light = page.Child("Light").PlaceLow(90, 170, 900, 900).Panel(TablePlates.Light);

        var (players, localScores, opponentScores) = (
            page.Child("PlayerPanels").Place(58, 66, 964, 188),
            page.Child("LocalScores").Place(60, 302, 172, 706),
            page.Child("OpponentScores").Place(848, 302, 172, 706));
        Desk = new DeskView(page.Child("Desk").Place(246, 302, 588, 706), felt, light);

        var mat = page.Child("Mat").PlaceLow(0, 340, 1080, 560);
        Messages = new InfoTextsView(page.Child("Message").PlaceLow(300, 290, 480, 54));
        var doublePoints = new SideBoosterButtonView(page.Child("DoublePoints").PlaceLow(58, 388, 140, 140), Art.Table.DoublePoints, hiddenAt: -52, Key.D);
        var additionalRoll = new SideBoosterButtonView(page.Child("AdditionalRoll").PlaceLow(882, 388, 140, 140), Art.Table.ExtraRoll, hiddenAt: 1132, Key.E);

        var leave = page.Child("Leave").PlaceLow(62, 94, 112, 150).Add(new PushButton(Ramp.Dark, radius: 36)).With(Art.Icons.Back).Sounding();
        var roll = page.Child("Roll").PlaceLow(192, 92, 404, 160).PushButton(Ramp.Orange, Captions.Table.Roll, 66);
        roll.Button.Shortcut = Key.R;
        roll.Label.UpperCase = true;
        var bank = new CollectButtonView(page.Child("BankPlace").PlaceLow(614, 92, 404, 160));

        ThrowArea = new ThrowArea(mat, page.Child("Air").Fill());
        Places = new TablePlaces(players, localScores, opponentScores,
            ChestProgress: page.Child("ChestProgress").Place(62, 1044, 168, 186),
            Clock: page.Child("Clock").PlaceLow(214, 220, 122, 52),
            OpponentsClock: bank.Node.Child("Clock").Fasten(Anchors.TopRight, -83, -6, 122, 52));
        EventPoints = page.Child("EventPoints").Place(360, 866, 360, 122);
        EventWord = page.Child("EventWord").Place(262, 700, 556, 216);
        Reactions = BuildReactions(page.Child("Reactions").PlaceLow(0, 0, 1080, 1440));
        var lostRoll = new DobrixStateInteractionButtonsView(page.Child("LostRoll").PlaceLow(42, 36, 996, 868));
        Settings = new GameSettingsView(page.Child("Settings").PlaceLow(-20, 564, 70, 120));

        Info = new GameInfoPanels(Places);
        OpponentInfo = new PlayerInfoContainerView(page);
        Chat = new ChatView(page, roll.Node, bank.Node);
        Screen = new GameScreen
        {
            NewGameButton = leave,
            RollButton = roll,
            CollectButton = bank,
            DobrixButtonsPopup = lostRoll,
            DoublePoints = doublePoints,
            AdditionalRoll = additionalRoll,
        };
    }

    public TablePlaces Places { get; }
    public GameInfoPanels Info { get; }
    public DeskView Desk { get; }
    public ThrowArea ThrowArea { get; }
    public InfoTextsView Messages { get; }
    public GameEventsReactionsView Reactions { get; }

    /// <summary>Where a running event counts the points of the match.</summary>
    public Node EventPoints { get; }

    /// <summary>Where it says what it is: below the desk's first rows, which fill first.</summary>
    public Node EventWord { get; }
    public GameSettingsView Settings { get; }
    public GameScreen Screen { get; }
    public PlayerInfoContainerView OpponentInfo { get; }
    public ChatView Chat { get; }

    private static GameEventsReactionsView BuildReactions(Node place)
    {
        // He stands on the felt; after a lost roll he hides behind what is said about it.
        var score = Figure("Score", 130, 310, 600, Figures.ScoreReaction.File, Figures.ScoreReaction.Good);
        var dobrix = Figure("Dobrix", 160, 620, 760, Figures.DobrixReaction.File);
        var bonusRoll = Figure("BonusRoll", 130, 310, 600, Figures.BonusRollReaction.File);
        return place.Add(new GameEventsReactionsView(
            score.Node.Add(new GameScoreReactionsRendererView(score, Figures.ScoreReaction.Show,
                new ScoreInfo(300, Figures.ScoreReaction.Good),
                new ScoreInfo(1000, Figures.ScoreReaction.Great),
                new ScoreInfo(2000, Figures.ScoreReaction.Fantastic))),
            dobrix.Node.Add(new GameDobrixReactionRendererView(dobrix, Figures.DobrixReaction.Show, Figures.DobrixReaction.Hide, 0.47f)),
            bonusRoll.Node.Add(new GameBonusRollReactionRendererView(bonusRoll,
                Figures.BonusRollReaction.Show, Figures.BonusRollReaction.Idle, Figures.BonusRollReaction.Hide, 0, 0))));

        Puppet Figure(string name, float x, float up, float width, string file, string skin = "") =>
            place.Child(name).PlaceLow(x, up, width, width * 800 / 760).Add(new Puppet { Skin = skin, File = file });
    }
}
