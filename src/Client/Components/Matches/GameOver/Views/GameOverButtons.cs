namespace Components.GameOver;

/// <summary>The ways on from a result. They come when everything has been shown.</summary>
public sealed class GameOverButtons : Component
{
    private const float Main = 158;
    private const float MainText = 74;
    private const float Second = 96;
    private const float SecondText = 46;
    private const float Width = 980;

    private Group _bottomCanvasGroup = null!;
    private Tween? _show;

    /// <summary>To the lobby.</summary>
    public PushButton Back { get; private set; } = null!;
    public PushButton NewGameButton { get; private set; } = null!;
    public PushButton RematchButton { get; private set; } = null!;

    /// <summary>To the lobby, for players who have nothing to choose yet.</summary>
    public PushButton ContinueButton { get; private set; } = null!;

    public void Hide()
    {
        _show?.Stop();
        (_bottomCanvasGroup.Alpha, _bottomCanvasGroup.TakesInput) = (0, false);
    }

    /// <summary>They can be pressed when they are wholly there.</summary>
    public void Show()
    {
        _show?.Stop();
        _show = new Timeline()
            .At(0.05, _bottomCanvasGroup.FadeTo(1, 1).Ease(Ease.Linear))
            .On(Node).Ended(() => _bottomCanvasGroup.TakesInput = true);
    }

    public void HurryUp() => _show?.Stop(StopAt.End);

    /// <summary>The first of these is the one thing to do next. Going on leads to the lobby, and then needs no second way there.</summary>
    public void Offer(bool newGame, bool rematch = false, bool goOn = false)
    {
        (NewGameButton.Node.Active, RematchButton.Node.Active, ContinueButton.Node.Active, Back.Node.Active) = (newGame, rematch, goOn, !goOn);
        var isRematchFirst = rematch && !newGame;
        RematchButton.Label.Size = isRematchFirst ? MainText : SecondText;
        RematchButton.Ramp = isRematchFirst ? Ramp.Green : Ramp.Blue;
        RematchButton.Button.Shortcut = isRematchFirst ? Key.Enter : Key.R;

        if (newGame && rematch)
        {
            NewGameButton.Node.Place(0, 0, Width, Main);
            Back.Node.Place(0, 200, 130, Second);
            RematchButton.Node.Place(150, 200, Width - 150, Second);
            return;
        }
        const float top = 90;
        var left = goOn ? 0 : Main + 26;
        Back.Node.Place(0, top, Main, Main);
        foreach (var button in new[] { NewGameButton, RematchButton, ContinueButton })
            button.Node.Place(left, top, Width - left, Main);
    }

    protected override void Joined()
    {
        _bottomCanvasGroup = Node.Add<Group>();
        Back = Node.Child("Back").Centre(130, Second).Add(new PushButton(Ramp.Dark, radius: 34)).With(Art.Icons.Back).Sounding();
        RematchButton = Button("Rematch", Ramp.Blue, Captions.Over.Rematch).With(Art.Icons.Refresh).Costly();
        NewGameButton = Button("NewGame", Ramp.Green, Captions.Over.NewGame).ByEnter().Costly();
        ContinueButton = Button("Continue", Ramp.Green, Captions.Over.Continue).ByEnter();
        Offer(newGame: true);
    }

    private PushButton Button(string name, Ramp ramp, string term)
    {
        var button = Node.Child(name).Centre(Width, Main).Add(new PushButton(ramp, MainText) { IsCompact = true, Glints = ramp == Ramp.Green });
        button.Label.Term(term);
        return button.Sounding(Sounds.ButtonPlasticClick);
    }
}
