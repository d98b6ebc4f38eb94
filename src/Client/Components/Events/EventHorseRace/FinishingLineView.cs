namespace Components.Events.HorseRace;

/// <summary>
/// What stands at the end of the lanes: for each place that wins something a medal, beside whoever has the place now, and a
/// ribbon for him when he has finished.
/// </summary>
public sealed class FinishingLineView : Component
{
    private const double SwitchDuration = 0.3;
    private const float SwitchScale = 1.2f;
    private const double InitialAppearDuration = 0.15;
    private const double InitialAppearInterval = 0.1;

    private readonly List<Medal> _rewardRibbons = [];
    private readonly List<FinishLineRibbonView> _ribbons = [];

    public int Places => _ribbons.Count;

    /// <summary>Puts a racer's place where it was seen last.</summary>
    public void Setup(int lane, int place, bool isFinished)
    {
        if (place >= _rewardRibbons.Count)
            return;
        var medal = _rewardRibbons[place];
        (medal.Lane, medal.IsCollected) = (lane, isFinished);
        medal.Node.Anchored = medal.Node.Anchored with { Y = HeightOf(lane) };
        medal.Node.Scale = Vector2.Zero;
    }

    /// <summary>The ribbon of the place that the racer has now.</summary>
    public void SetFinishingPlaceAt(int lane, int place, bool isShown)
    {
        if (place >= _ribbons.Count)
            return;
        _ribbons[place].Node.Anchored = _ribbons[place].Node.Anchored with { Y = HeightOf(lane) };
        _ribbons[place].SetShown(isShown);
    }

    public Tween InitialAnimation()
    {
        var all = new Timeline();
        foreach (var (index, medal) in _rewardRibbons.Where(medal => !medal.IsCollected).Index())
            all.At(InitialAppearInterval * index, medal.Node.ScaleTo(1, InitialAppearDuration).Ease(Ease.OutBack));
        return all.On(Node);
    }

    /// <summary>A medal goes to whoever has its place now, and is his when he has finished.</summary>
    /// <returns>Null when nothing of it moves.</returns>
    public Tween? GetChangeHolder(int lane, int place, bool isFinished)
    {
        if (place >= _rewardRibbons.Count || _rewardRibbons[place] is not { IsCollected: false } medal)
            return null;
        var way = new Timeline();
        if (medal.Lane != lane)
        {
            medal.Lane = lane;
            way.At(0, medal.Node.MoveToY(HeightOf(lane), SwitchDuration).Ease(Ease.OutBack));
            way.At(0, medal.Node.ScaleTo(SwitchScale, SwitchDuration / 2));
            way.At(SwitchDuration / 2, medal.Node.ScaleTo(1, SwitchDuration / 2));
        }
        if (isFinished)
        {
            medal.IsCollected = true;
            way.Call(PlayersLineView.FullMovementDuration, () => medal.Shine.Play());
            way.At(PlayersLineView.FullMovementDuration, medal.Node.ScaleTo(1.35f, 0.14).Ease(Ease.OutQuad));
            way.At(PlayersLineView.FullMovementDuration + 0.14, medal.Node.ScaleTo(0, 0.2).Ease(Ease.InBack));
        }
        return way;
    }

    /// <summary>The ribbons of all that have finished, one after the other.</summary>
    public Tween GetRibbons(int finished)
    {
        var all = new Timeline();
        foreach (var (place, ribbon) in _ribbons.Take(finished).Index())
            if (!ribbon.IsShown)
                all.At(0.1 * place, ribbon.SlideIn());
        return all;
    }

    protected override void Joined()
    {
        foreach (var (place, picture) in Art.HorseRace.Places.Index())
        {
            _ribbons.Add(Node.Child($"Finished{place + 1}").Fasten(Anchors.TopLeft, 720, 0, 290, 86).Add(new FinishLineRibbonView(place + 1)));
            var node = Node.Child($"Place{place + 1}").Fasten(Anchors.TopLeft, 1010, 0, 104, 104);
            node.Picture(picture);
            _rewardRibbons.Add(new Medal(node, node.Add<Shine>()));
            node.Scale = Vector2.Zero;
        }
    }

    private static float HeightOf(int lane) => -(lane + 0.5f) * PlayersLineView.Height;

    private sealed class Medal(Node node, Shine shine)
    {
        public Node Node => node;
        public Shine Shine => shine;
        public int Lane { get; set; } = -1;
        public bool IsCollected { get; set; }
    }
}

/// <summary>Says that a racer has finished, and as which.</summary>
public sealed class FinishLineRibbonView(int placeNumber) : Component
{
    private Node _inner = null!;

    public bool IsShown { get; private set; }

    public void SetShown(bool shown)
    {
        IsShown = _inner.Active = shown;
        _inner.Anchored = Vector2.Zero;
    }

    public Tween SlideIn()
    {
        IsShown = true;
        return new Timeline().Call(0, () => _inner.Active = true).At(0, _inner.MoveToX(0, 0.35).FromLater(Node.Size.X).Ease(Ease.OutBack));
    }

    protected override void Joined()
    {
        Node.Add<Clip>();
        _inner = Node.Child("Ribbon").Centre(Node.Size.X - 8, Node.Size.Y - 12);
        _inner.Panel(Plates.Card(HorseRacePlates.Places[placeNumber - 1]));
        _inner.Child("Text").Fill(24, 0, 24, 8).Label($"{GameLoop.Current.Terms.Text(Captions.HorseRace.Finished)} #{placeNumber}", HorseRacePlates.Places[placeNumber - 1].Text(36));
        SetShown(false);
    }
}
