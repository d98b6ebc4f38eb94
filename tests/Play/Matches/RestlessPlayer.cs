using GameLogic;

namespace Play.Matches;

/// <summary>
/// Plays like a restless person: everything that the table lets him do, chosen by a seed, one tap a frame. Now and then
/// he taps what does nothing.
/// </summary>
internal sealed class RestlessPlayer(MatchClient client, int seed)
{
    private readonly Random _random = new(seed);
    private readonly GenActions _actions = client.Get<GenActions>();
    private Roll? _wanted;

    private GameModel Model => client.Model;

    public void Acts()
    {
        // Back from another window, his client asks how the match stands; he doesn't wait for the answer.
        if (OneIn(12))
            client.Fires(new AppPauseSignal { pause = false });
        if (Model.IsRolling)
            client.Fires<EndRollSignal>();
        else if (Model.IsLocalPlayerActive())
            Plays();
        else if (OneIn(10))
            TapsAnything();
    }

    private void Plays()
    {
        if (Model.State != GameModelState.Pick)
            _wanted = null;
        switch (Model.State)
        {
            case GameModelState.StartRound:
                client.Fires<RandomRollSignal>();
                break;
            case GameModelState.Dobrix:
                client.Fires(IsLit(Model.IsUnDobrixInteractive) && OneIn(2) ? new UnDobrixSignal() : new RandomRollSignal());
                break;
            case GameModelState.Pick:
                SetsAside();
                break;
            case GameModelState.Client_FreeRoll or GameModelState.UnDobrix:
                GoesOn();
                break;
            default:
                if (OneIn(4))
                    TapsAnything();
                break;
        }
    }

    /// <summary>One die a frame; now and then one too many, which goes back.</summary>
    private void SetsAside()
    {
        var options = _actions.GenerateActions(new Roll(Model.CurrentRoll));
        if (_wanted is null || !options.Exists(option => option.Combination.Equals(_wanted)))
            _wanted = options[_random.Next(options.Count)].Combination;

        var missing = _wanted.ToList();
        foreach (var (index, die) in Model.Desk.GetCurrentRow()!.Dice.Index())
            if (!missing.Remove(die.Value))
            {
                client.Fires(new RemoveDieFromRowSignal { dieIndex = index, rowIndex = Model.Desk.CurrentLevel });
                return;
            }

        var free = Model.CurrentRoll.Index().Where(die => !die.Item.IsUsed).ToList();
        if (missing.Count > 0)
            client.Fires(new PickTheDieSignal { index = OneIn(8) ? free[0].Index : free.First(die => missing.Contains(die.Item.Value)).Index });
        else
            GoesOn();
    }

    private void GoesOn()
    {
        object tap = IsLit(Model.IsDoublePointsInteractive) && OneIn(6) ? new DoublePointsSignal()
            : IsLit(Model.IsAdditionalRollInteractive) && OneIn(6) ? new AdditionalRollSignal()
            : Model.IsCollectInteractive == CollectButtonState.CollectInteractable && OneIn(2) ? new CollectSignal()
            : new RandomRollSignal();
        client.Fires(tap);
        if (OneIn(6))
            client.Fires(tap);
    }

    private void TapsAnything() => client.Fires(_random.Next(6) switch
    {
        0 => new RandomRollSignal(),
        1 => new CollectSignal(),
        2 => new PickTheDieSignal { index = _random.Next(6) },
        3 => new RemoveDieFromRowSignal { dieIndex = _random.Next(6), rowIndex = _random.Next(6) },
        4 => new DoublePointsSignal(),
        _ => new AdditionalRollSignal(),
    });

    private bool OneIn(int chances) => _random.Next(chances) == 0;

    private static bool IsLit(PowerDiceButtonState button) => button == PowerDiceButtonState.Interactive;
}
