namespace Components.VIP;

/// <summary>The lobby's lower bar while the levels of the club are looked through: the first, one back, where one is, one on, the last.</summary>
public sealed class VipLevelsBarView : Component
{
    private Label _current = null!;

    public PushButton ToFirst { get; private set; } = null!;
    public PushButton ToPrevious { get; private set; } = null!;
    public PushButton ToNext { get; private set; } = null!;
    public PushButton ToLast { get; private set; } = null!;

    public void Show(SetVIPLevelsBarSignal levels)
    {
        ToFirst.Label.Number(levels.FirstLevel);
        ToLast.Label.Number(levels.LastLevel);
        _current.Number(levels.CurrentLevel);
        ToFirst.Interactable = ToPrevious.Interactable = levels.CurrentLevel > levels.FirstLevel;
        ToNext.Interactable = ToLast.Interactable = levels.CurrentLevel < levels.LastLevel;
    }

    protected override void Joined()
    {
        Node.Panel(Plates.BottomBar);
        Node.Hit = true;
        ToFirst = Button("ToFirst", -380).Add(new PushButton(Ramp.Dark, 48)).Sounding();
        ToPrevious = Button("ToPrevious", -210).RoundButton(Ramp.Purple, Art.Icons.Back).Sounding();
        ToNext = Button("ToNext", 210).RoundButton(Ramp.Purple, Art.Lobby.Next).Sounding();
        ToLast = Button("ToLast", 380).Add(new PushButton(Ramp.Dark, 48)).Sounding();
        Node.Child("Crown").Centre(150, 134, 0, 12).Picture(Art.Icons.Crown).Alpha = 0.35f;
        _current = Node.Child("Current").Centre(160, 110).Label("", Ramp.Rose.Text(84));
    }

    private Node Button(string name, float x) => Node.Child(name).Centre(124, 100, x, 4);
}
