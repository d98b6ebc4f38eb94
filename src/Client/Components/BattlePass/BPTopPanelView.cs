namespace Components.BattlePass;

/// <summary>The head of the season's screen: its name, what is left of it, the player's level, and the way to a pass.</summary>
public sealed class BPTopPanelView : Component
{
    private Image _logo = null!;
    private Label _name = null!;
    private Node _time = null!;
    private Label _timeText = null!;
    private Label _finished = null!;
    private Label _level = null!;
    private ProgressBar _progress = null!;
    private Node _bought = null!;
    private Image _boughtPass = null!;
    private Node _x2Badge = null!;

    public PushButton ButtonBack { get; private set; } = null!;
    public PushButton ButtonInfo { get; private set; } = null!;
    public PushButton ButtonBuy { get; private set; } = null!;

    public bool BattlePassFinished
    {
        set => (_time.Active, _finished.Node.Active) = (!value, value);
    }

    public int TimeLeft { set => _timeText.Plain = TimeSpan.FromSeconds(value).TimerTextFormatter(); }
    public int Level { set => _level.Number(value); }
    public string SeasonName { set => _name.Term(value); }
    public Sprite? Logo { set => _logo.Sprite = value; }

    public void SetProgress(int points, int needed) => SeasonProgress.Show(_progress, points, needed);

    /// <param name="canBuy">Without a pass, while the season runs.</param>
    public void SetPass(bool canBuy, bool hasPass, bool isElite)
    {
        ButtonBuy.Node.Active = canBuy;
        _bought.Active = hasPass;
        _boughtPass.Sprite = GameLoop.Current.Pictures[isElite ? Art.Season.ElitePass : Art.Season.GoldenPass];
        _x2Badge.Active = isElite;
    }

    protected override void Joined()
    {
        Node.Child("NameShade").Place(-220, 60, 1240, 380).Panel(SeasonPlates.NameShade);
        ButtonBack = Node.Child("Back").Place(32, 32, 104, 104).RoundButton(Ramp.Purple, Art.Icons.Back).Sounding();
        ButtonInfo = Node.Child("Info").Place(944, 32, 104, 104).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding(Sounds.Slide);
        _logo = Node.Child("Logo").Place(38, 156, 196, 196).Picture((Sprite?)null);
        _name = Node.Child("Name").Place(258, 176, 474, 88).Label("", SeasonPlates.Name);
        _name.Align = Align.Left;
        _time = Node.Child("Timer").Place(258, 270, 250, 52);
        _timeText = _time.TimerPill(34);
        _finished = Node.Child("Over").Place(258, 266, 470, 60).Term(Captions.Season.Over, Letters.HeadingOnDark.Sized(38));
        _finished.Align = Align.Left;

        ButtonBuy = Node.Child("Buy").Place(752, 184, 296, 132).Add(new PushButton(Ramp.Green, 34) { Glints = true, IsStacked = true }).With(Art.Season.GoldenPass).Sounding(Sounds.ButtonPlasticClick);
        ButtonBuy.Label.Term(Captions.Season.Activate);
        _bought = Node.Child("Bought").Place(744, 176, 304, 148);
        _boughtPass = _bought.Child("Pass").Fasten(Anchors.Top, 0, -50, 150, 112).Picture(Art.Season.GoldenPass);
        _x2Badge = _bought.Child("Double").Fasten(Anchors.Top, 84, -70, 70, 70);
        _x2Badge.Picture(Art.Season.Double);
        var caption = _bought.Child("Caption").Fasten(Anchors.Bottom, 0, 16, 304, 48);
        caption.Panel(Plates.TimerPill);
        caption.Child("Text").Fill(16, 0, 16, 2).Term(Captions.Season.PassActive, Letters.NumberOnDark.Sized(28));

        var panel = Node.Child("Panel").Place(32, 352, 1016, 112);
        panel.Panel(Plates.Dark);
        _progress = panel.Child("Progress").Place(154, 28, 740, 58).Add(SeasonProgress.Bar());
        panel.Child("Points").Place(122, 15, 84, 84).Picture(Art.Season.Points);
        panel.Child("Chest").Place(896, 0, 104, 104).Picture(Art.Season.Chest);
        var star = panel.Child("Level").Place(4, -8, 128, 128);
        star.Panel(SeasonPlates.Level);
        _level = star.Child("Number").Fill(18, 10, 18, 14).Label("", Ramp.Gold.Text(52));

        Node.Child("FreeTrack").Place(40, 474, 434, 56).Term(Captions.Season.FreeTrack, Letters.CaptionOnDark.Sized(38));
        Node.Child("GoldenTrack").Place(606, 474, 434, 56).Term(Captions.Season.GoldenPass, SeasonPlates.GoldenTrack);
    }
}
