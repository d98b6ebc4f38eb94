using Components.Chest;

namespace Components.ChestOpening;

/// <summary>The whole scene: the chest in the light, the places for its prizes above it, and what the player may do.</summary>
public sealed class OpenChestView : Component
{
    private const double DropDelay = 0.2;
    private const float Tremor = 8;

    private ISoundPlayer _soundPlayer = null!;
    private Tween? _currentSequence;
    private Tween? _breath;
    private ChestBoxView? _chestBoxView;

    public required Button Button { get; init; }
    public required RewardsView RewardsView { get; init; }

    /// <summary>What trembles when the chest lands.</summary>
    public required Node Page { get; init; }
    public required Node ChestBox { get; init; }
    public required Label BottomText { get; init; }
    public required Node CardsCounter { get; init; }
    public required Label CardsCounterText { get; init; }
    public required Node Loader { get; init; }

    public event Action? ChestDropped;
    public event Action? ChestOpened;
    public event Action? PrizeCardShown
    {
        add => RewardsView.OnPrizesShown += value;
        remove => RewardsView.OnPrizesShown -= value;
    }

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    public void ShowLoader(bool show) => Loader.Active = show;

    public void SetChest(ChestBoxView chestBoxView)
    {
        _chestBoxView = chestBoxView;
        chestBoxView.Node.SetParent(ChestBox, keepPlace: false);
        chestBoxView.Landed += () => Page.MoveBy(new Vector2(0, -Tremor), 0.2).Ease(new Ease(t => MathF.Sin(t * MathF.PI)));
        RewardsView.AttachChestComponents(chestBoxView.CardStartParent, chestBoxView.CardFinalParent);
    }

    public void SetCardsCounter(int count) => CardsCounterText.Number(count);

    public void StartChestDropAnimation()
    {
        _soundPlayer.Play(Sounds.ChestArrival, overlap: true);
        _currentSequence = _chestBoxView!.ShowAnimation(DropDelay).Ended(() =>
        {
            Say(Captions.ChestOpening.TapToOpen);
            CardsCounter.Active = true;
            ChestDropped?.Invoke();
        });
    }

    /// <summary>For somebody who can't wait.</summary>
    public void SkipDropAnimation()
    {
        if (_currentSequence is not { IsOver: false } fall)
            return;
        _soundPlayer.Stop(Sounds.ChestArrival);
        fall.Stop(StopAt.End);
    }

    public void StartChestOpenAnimation()
    {
        Say(null);
        _soundPlayer.Play(Sounds.ChestOpening, overlap: true);
        RewardsView.SetupFinalPositions();
        _currentSequence = _chestBoxView!.OpenChestAnimation().Ended(() =>
            _currentSequence = _chestBoxView.ShowGlow(true).Ended(() => ChestOpened?.Invoke()));
    }

    public void AnimatePrizeCard(int index)
    {
        if (index >= 0)
            RewardsView.Animate(index);
    }

    public void SetEndState()
    {
        Say(Captions.ChestOpening.TapToContinue);
        CardsCounter.Active = false;
        _chestBoxView?.ShowGlow(false);
        RewardsView.Glint();
    }

    /// <summary>Nothing of the last chest is left.</summary>
    public void ResetView()
    {
        _currentSequence?.Stop();
        Say(null);
        CardsCounter.Active = false;
        RewardsView.ResetView();
        _chestBoxView = null;
    }

    /// <summary>Tells the player what to do, in a text that breathes for a while.</summary>
    private void Say(string? term)
    {
        _breath?.Stop();
        BottomText.Node.Active = term != null;
        if (term == null)
            return;
        BottomText.Term(term);
        _breath = BottomText.Node.ScaleTo(1.05f, 0.8).FromLater(Vector2.One).Ease(Ease.InOutSine).Loop(40, back: true);
    }
}
