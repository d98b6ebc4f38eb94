namespace Components.Events.HorseRace;

public enum BottomButtonState { Play = 0, Claim = 1, Inactive = 2 }

/// <summary>The race course: what can be won, five lanes, and how far the player's own horse is.</summary>
public sealed class HorseRaceEventView : Component
{
    private const double BetweenRacers = 0.06;

    private Tween? _race;

    public required EventHead Head { get; init; }
    public required PushButton PlayButton { get; init; }
    public required PushButton ClaimButton { get; init; }

    /// <summary>Over the lanes when the player has his prize; below them the way to the next race.</summary>
    public required HorseRaceWinnerView Winner { get; init; }
    public required Node NextRace { get; init; }
    public required PushButton NextRaceButton { get; init; }
    public required Label ProgressLabel { get; init; }

    /// <summary>Where a mark for each step stands.</summary>
    public required Node Steps { get; init; }
    public required IReadOnlyList<HorseRacePrizeView> Prizes { get; init; }
    public required IReadOnlyList<PlayersLineView> PlayersLines { get; init; }
    public required FinishingLineView FinishingLine { get; init; }

    /// <summary>Shows a racer as he was seen last, and the ribbon of the place that he has now.</summary>
    public void SetupPlayer(HorseRacePlayerInfo seen, int place)
    {
        PlayersLines[seen.PlayerIndex].Setup(seen);
        FinishingLine.Setup(seen.PlayerIndex, seen.Place, seen.Progress.IsComplete);
        FinishingLine.SetFinishingPlaceAt(seen.PlayerIndex, place, seen.Progress.IsComplete);
    }

    public void SetPlayersProgress(Progress progress)
    {
        ProgressLabel.Text = $"{GameLoop.Current.Terms.Text(Captions.HorseRace.Progress)} {progress.Current}/{progress.Required}";
        foreach (var old in Steps.Children.ToArray())
            old.Destroy();
        var width = Math.Min(160, (Steps.Size.X - 16 * (progress.Required - 1)) / progress.Required);
        for (var i = 0; i < progress.Required; i++)
        {
            var mark = Steps.Child("Step").Centre(width, 42, (i - (progress.Required - 1) / 2f) * (width + 16));
            mark.Panel(HorseRacePlates.Step);
            if (i < progress.Current)
                mark.Child("Done").Fill(5).Panel(Plates.BarFiller(EventRamps.Derby));
        }
    }

    public void SetButtonsState(BottomButtonState state)
    {
        PlayButton.Node.Active = state == BottomButtonState.Play;
        ClaimButton.Node.Active = state == BottomButtonState.Claim;
        Winner.Node.Active = NextRace.Active = NextRaceButton.Node.Active = false;
        ProgressLabel.Node.Active = Steps.Active = true;
        // They come when the race is run.
        PlayButton.Node.Scale = ClaimButton.Node.Scale = Vector2.Zero;
    }

    /// <summary>The horses run from where they were seen last to where they are now.</summary>
    public async Task Race(IReadOnlyList<HorseRacePlayerInfo> racers, CancellationToken token)
    {
        await FinishingLine.InitialAnimation().Done(token);
        _race = MovementOf(racers);
        await _race.Done(token);
    }

    /// <summary>What the player has won is his.</summary>
    public async Task ShowClaimed(HorseRacePlayerInfo player, ISoundPlayer sounds, CancellationToken token)
    {
        _race?.Stop(StopAt.End);
        sounds.Play(Sounds.RewardCollect);
        SetButtonsState(BottomButtonState.Inactive);
        Winner.Show(player);
        await Prizes[player.Place].Collect().Done(token);
        ProgressLabel.Node.Active = Steps.Active = false;
        foreach (var node in new[] { NextRace, NextRaceButton.Node })
        {
            node.Active = true;
            node.ScaleTo(1, 0.25).From(new Vector2(0.6f)).Ease(Ease.OutBack);
        }
    }

    private Tween MovementOf(IReadOnlyList<HorseRacePlayerInfo> racers)
    {
        var all = new Timeline();
        var (moved, finished) = (0, 0);
        foreach (var (index, racer) in racers.OrderBy(racer => racer.Place).Index())
        {
            var start = BetweenRacers * index;
            var isFinished = racer.Progress.IsComplete;
            if (FinishingLine.GetChangeHolder(racer.PlayerIndex, racer.Place, isFinished) is { } medal)
                all.At(start, medal);
            if (PlayersLines[racer.PlayerIndex].GetChangePosition(racer.Progress) is { } run)
            {
                all.At(start, run);
                moved++;
            }
            if (!isFinished)
                continue;
            finished++;
            if (PlayersLines[racer.PlayerIndex].GetMedal(racer.Place) is { } own)
                all.At(start + PlayersLineView.FullMovementDuration, own);
        }

        var end = BetweenRacers * moved;
        all.At(end + PlayersLineView.FullMovementDuration, FinishingLine.GetRibbons(finished));
        if (moved > 0)
            end += PlayersLineView.FullMovementDuration;
        foreach (var button in new[] { PlayButton, ClaimButton })
            all.At(end, button.Node.ScaleTo(1, 0.25).Ease(Ease.OutBack));
        return all.On(Node);
    }
}

/// <summary>What a place brings.</summary>
public sealed class HorseRacePrizeView(int place) : Component
{
    private Node _rewards = null!;
    private Tone _tone = null!;
    private Node _check = null!;
    private Shine _shine = null!;

    /// <param name="taken">Somebody has reached the place.</param>
    public void SetReward(IReadOnlyList<Protocol.Settings.Reward> rewards, bool taken)
    {
        foreach (var old in _rewards.Children.ToArray())
            old.Destroy();
        const float Row = 48;
        foreach (var (index, reward) in rewards.Take(3).Index())
        {
            var line = _rewards.Child("Reward").Place(0, 83 + Row * (index - Math.Min(3, rewards.Count) / 2f), 186, Row);
            line.Child("Picture").Place(0, 0, Row, Row).Add<RewardPicture>().Show(Components.Common.Reward.Of(reward));
            line.Child("Count").Fill(left: Row + 10).Label($"{reward.Value}", HorseRacePlates.Places[place].Text(36)).Align = Align.Left;
        }
        _tone.Brightness = taken ? 0.62f : 1;
        _check.Active = false;
    }

    public Tween Collect()
    {
        _tone.Brightness = 1;
        _shine.Play();
        _check.Active = true;
        return new Timeline()
            .At(0, Node.ScaleTo(1.12f, 0.16).Ease(Ease.OutQuad))
            .At(0.16, Node.ScaleTo(1, 0.2).Ease(Ease.InOutSine))
            .At(0.1, _check.ScaleTo(1, 0.3).From(Vector2.Zero).Ease(Ease.OutBack))
            .On(Node);
    }

    protected override void Joined()
    {
        var plate = Node.Panel(Plates.Card(HorseRacePlates.Places[place]));
        _tone = plate.Node.Add<Tone>();
        _shine = Node.Child("Light").Fill(4).Panel(Plates.Shade(30)).Node.Add<Shine>();
        _shine.Node.Get<Image>()!.Alpha = 0;
        Node.Child("Medal").Place(6, 29, 108, 108).Picture(Art.HorseRace.Places[place]);
        _rewards = Node.Child("Rewards").Place(126, 0, 190, 166);
        _check = Node.Child("Taken").Fasten(Anchors.BottomRight, -22, 22, 84, 84);
        _check.Panel(Plates.Badge(Ramp.Green));
        _check.Child("Sign").Centre(54, 54).Picture(Art.Icons.Check);
        _check.Active = false;
    }
}

/// <summary>The player's horse in the light, with the medal it has won.</summary>
public sealed class HorseRaceWinnerView : Component
{
    private Group _group = null!;
    private Node _stage = null!;
    private Puppet _horse = null!;
    private Image _medal = null!;
    private Puppet _confetti = null!;

    public void Show(HorseRacePlayerInfo player)
    {
        Node.Active = true;
        _horse.Skin = Figures.Horse.Skins[player.HorseId];
        _horse.Play(Figures.Horse.Win, loop: true);
        _medal.Sprite = GameLoop.Current.Pictures[Art.HorseRace.Places[player.Place]];
        _confetti.Play(Figures.Confetti.Burst);
        new Timeline()
            .At(0, _group.FadeTo(1, 0.2).From(0))
            .At(0, _stage.ScaleTo(1, 0.35).From(new Vector2(0.7f)).Ease(Ease.OutBack))
            .At(0.25, _medal.Node.ScaleTo(1, 0.35).From(Vector2.Zero).Ease(Ease.Overshoot(3)))
            .On(Node);
    }

    protected override void Joined()
    {
        _group = Node.Add<Group>();
        Node.Child("Evening").Fill(-HorseRacePlates.Wings, 0, -HorseRacePlates.Wings, 0).Panel(HorseRacePlates.Evening);
        var light = Node.Child("Light").Fill(-HorseRacePlates.Wings, 0, -HorseRacePlates.Wings, 0);
        light.Add<Clip>();
        light.Child("Rays").Centre(2400, 2400).Rays();
        _stage = Node.Child("Stage").Fill();
        _stage.Child("Glow").Centre(1000, 1000).Panel(Plates.Glow);
        _horse = _stage.Child("Horse").Centre(1040, 800, 0, 20).Figure(Figures.Horse.File, Figures.Horse.Idle);
        _stage.Child("Sparkle").Centre(900, 900).Figure(Figures.Sparkle.File, Figures.Sparkle.Loop);
        _medal = _stage.Child("Medal").Centre(250, 250, 290, -270).Picture((Sprite?)null);
        _confetti = Node.Child("Confetti").Centre(1080, 1200).Add(new Puppet { File = Figures.Confetti.File });
        Node.Active = false;
    }
}

/// <summary>Says that the race is over: others were faster, or its time is up.</summary>
public sealed class HorseRaceEndedPopupView : Component
{
    private const double AppearanceDuration = 0.2;

    private Group _group = null!;
    private Node _popup = null!;
    private Label _text = null!;

    public PushButton ConfirmButton { get; private set; } = null!;

    public Tween ShowPopup(bool isTimeUp = false)
    {
        _text.Term(isTimeUp ? Captions.HorseRace.TimeUp : Captions.HorseRace.OverText);
        Node.Active = true;
        return new Timeline()
            .At(0, _popup.ScaleTo(1.05f, 0.85 * AppearanceDuration).From(Vector2.Zero))
            .At(0.85 * AppearanceDuration, _popup.ScaleTo(1, 0.15 * AppearanceDuration))
            .At(0, _group.FadeTo(1, 0.2 * AppearanceDuration))
            .On(Node);
    }

    protected override void Joined()
    {
        _group = Node.Add<Group>();
        _group.Alpha = 0;
        Node.Child("Dim").Dim();
        _popup = Node.Child("Popup").Centre(860, 860);
        _popup.Panel(Plates.Cream);
        _popup.Child("Ribbon").Fasten(Anchors.Top, 0, -10, 656, 132).Ribbon(EventRamps.Derby, Captions.HorseRace.OverTitle, 60);
        var window = _popup.Child("Window").Place(50, 136, 760, 360);
        window.Panel(Plates.Window);
        window.Child("Horse").Centre(560, 430, 0, 20).Figure(Figures.Horse.File, Figures.Horse.Tired);
        _text = _popup.Child("Text").Place(50, 510, 760, 140).Term(Captions.HorseRace.OverText, Letters.Body.Sized(40), Fit.Wrap);
        ConfirmButton = _popup.Child("Confirm").Place(50, 670, 760, 150).PushButton(Ramp.Green, Captions.Events.GotIt, 60).Sounding().ByEnter();
        Node.Active = false;
    }
}
