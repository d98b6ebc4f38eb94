/*
 * Shows one Help at a time as a sheet of text over the table, with optional darkness and confetti.
 * Show starts two independent movements: Darken fades the spotlight and switches its clicks, while
 * a timeline hides the old sheet, lets Place fill and position the new one, and pops it up. Each
 * movement is kept in a field so that the next call can stop it.
 */
namespace Game.Tutorial;

/// <summary>The host's words, on a sheet as high as they are. While they wait for a click, the table lies in the dark and takes none itself.</summary>
public sealed class TutorialMessageView
{
    private const float Darkness = 0.5f;
    private const double DarkeningTime = 0.2;
    private const double HidingTime = 0.15;

    private readonly Spotlight _dark;
    private readonly Puppet _confetti;
    private readonly Node _sheet;
    private readonly Group _canvasGroup;
    private readonly Label _message;
    private readonly Node _tapText;
    private Tween? _move;
    private Tween? _darkening;

    /// <param name="node">As large as the window, over everything on the table.</param>
    public TutorialMessageView(Node node)
    {
        var dark = node.Child("Dark").Fill();
        _dark = dark.Add(new Spotlight { Alpha = 0 });
        TapButton = dark.Add(new Button { Shortcut = Key.Enter });
        dark.Active = false;
        _confetti = node.Child("Confetti").Fasten(Anchors.Top, 0, -600, 1080, 1200).Add(new Puppet { File = Figures.Confetti.File });

        _sheet = node.Child("HelpMessage").Fasten(Anchors.Top, 0, 0, 900, 0);
        // The pivot is the middle of the upper edge, so the sheet grows downwards with its text,
        // and the offsets in Place count from the window's top to that edge.
        _sheet.Pivot = new Vector2(0.5f, 1);
        _sheet.Panel(Plates.CreamCard);
        _sheet.Add(new Line { IsColumn = true, FitsContent = true, Gap = 10, Align = Align.Top, Padding = new Sides(56, 56, 36, 38) });
        _canvasGroup = _sheet.Add<Group>();
        (_canvasGroup.Alpha, _canvasGroup.TakesInput) = (0, false);
        _message = _sheet.Child("Message").Centre(788, 0).Label("", Letters.Heading.Sized(46), Fit.Wrap);
        _message.FitsContent = true;
        _tapText = _sheet.Child("TapText").Centre(788, 40);
        _tapText.Term(Captions.Tutorial.ClickToContinue, Letters.Caption.Sized(30));
    }

    public Button TapButton { get; }

    public void Show(Help help, Node? lit)
    {
        Darken(help.WaitsForTap, lit);
        if (help.IsWon)
            _confetti.Play(Figures.Confetti.Burst);
        _move?.Stop();
        var move = new Timeline();
        // A visible sheet fades out before Place changes its words. With the pop of 0.17 and 0.03
        // the new one stands after 0.35 seconds, or after 0.2 if nothing had to be hidden.
        if (_canvasGroup.Alpha > 0)
            move.Then(_canvasGroup.FadeTo(0, HidingTime));
        // Without a position, as in an empty Help, the timeline only hides the old sheet.
        if (help.Position != TutorialMessagePosition.None)
            move.Then(() => Place(help)).Then(_sheet.ScaleTo(1.05f, 0.17)).Then(_sheet.ScaleTo(1, 0.03));
        _move = move.On(_sheet);
    }

    private void Place(Help help)
    {
        _message.Term(Captions.Tutorial.Message(help.Message));
        _tapText.Active = help.WaitsForTap;
        _sheet.Anchored = new Vector2(0, help.Position switch
        {
            TutorialMessagePosition.Top => -52,
            TutorialMessagePosition.Center => -566,
            _ => -1150,
        });
        // The fade left the alpha at 0, so it is restored here, while scale zero still keeps the
        // sheet from showing before it pops.
        _sheet.Scale = Vector2.Zero;
        _canvasGroup.Alpha = 1;
    }

    /// <summary>It stops clicks at once, or lets them through again; the eye is led over.</summary>
    private void Darken(bool on, Node? lit)
    {
        // The target changes only when darkness comes, so the lit spot stays where it is while the
        // dark fades out.
        if (on)
            (_dark.Target, _dark.Node.Active) = (lit, true);
        _dark.Node.Hit = on;
        _darkening?.Stop();
        // The node stays active through a fade to 0 and is switched off only when that ends;
        // otherwise the dark would vanish at once.
        _darkening = _dark.FadeTo(on ? Darkness : 0, DarkeningTime).Ended(() => _dark.Node.Active = on);
    }
}
