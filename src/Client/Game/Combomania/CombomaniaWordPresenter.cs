using GameLogic;

namespace Game.Combomania;

/// <summary>In the first turn with marked places the player reads what they are for, until the desk fills or the turn is over.</summary>
public sealed class CombomaniaWordPresenter(GameModel model, DeskBackgrounds desk, CombomaniaWordView view, Prefs prefs) : DisposablePresenter, IInitialize
{
    /// <summary>The first row that lies below the word's upper edge.</summary>
    private const int CoveredRow = 3;

    public void Initialize()
    {
        disposables.Add(desk.Marks.Subscribe(_ => Tell()));
        disposables.Add(desk.ShowCustomBackgrounds.Subscribe(_ => Tell()));
        disposables.Add(model.Desk.Rows[CoveredRow].Dice.Added.Subscribe(_ => view.Show(false)));
        disposables.Add(model.StateReactive.Where(state => state == GameModelState.EndRound).Subscribe(_ => view.Show(false)));
    }

    private void Tell()
    {
        if (!desk.ShowCustomBackgrounds.Value)
        {
            view.Show(false);
            return;
        }
        if (!desk.Marks.Value.Any(places => places > 0) || prefs.Int(PersistentStorageKeys.Event_Combomania_TableExplained) == 1)
            return;
        prefs.Set(PersistentStorageKeys.Event_Combomania_TableExplained, 1);
        view.Show(true);
    }
}

/// <summary>The event's name, and one sentence. It takes no clicks.</summary>
public sealed class CombomaniaWordView : Component
{
    private const double FadeTime = 0.25;

    private Group _group = null!;
    private Tween? _fade;
    private bool _isShown;

    public void Show(bool shown)
    {
        if (_isShown == shown)
            return;
        _isShown = shown;
        _fade?.Stop();
        _fade = _group.FadeTo(shown ? 1 : 0, FadeTime);
        if (shown)
            Node.ScaleTo(1, FadeTime).From(new Vector2(0.8f)).Ease(Ease.OutBack);
    }

    protected override void Joined()
    {
        _group = Node.Add<Group>();
        (_group.Alpha, _group.TakesInput) = (0, false);
        Node.Panel(Plates.CreamCard);
        Node.Child("Ribbon").Fasten(Anchors.Top, 0, -2, 400, 72).Ribbon(EventRamps.Combomania, Captions.Combomania.Name, 42);
        Node.Child("Sign").Place(26, 68, 112, 112).Picture(Art.Combomania.Places);
        Node.Child("Text").Place(150, 48, 380, 150).Term(Captions.Combomania.Table, Letters.Body.Sized(34), Fit.Wrap).Align = Align.Left;
    }
}
