using GameLogic;
using Protocol;
using static Core.NetworkRequestFactory;

namespace Play.Matches;

/// <summary>What a client of ours would never send. The server refuses it, and nobody sees a change.</summary>
public sealed class WrongRequestTests : IDisposable
{
    private readonly MatchWorld _world = new(seed: 3);
    private readonly MatchClient _mover;
    private readonly MatchClient _other;

    public WrongRequestTests()
    {
        var (first, second) = _world.Duel();
        first.CallsReady();
        second.CallsReady();
        _world.Until(() => first.Model.State == GameModelState.StartRound);
        (_mover, _other) = first.Model.IsLocalPlayerActive() ? (first, second) : (second, first);
        _mover.Fires<RandomRollSignal>();
        _world.Until(() => _mover.Model.State == GameModelState.Pick);
        _mover.Fires<EndRollSignal>();
        _other.Fires<EndRollSignal>();
    }

    [Fact]
    public void Nobody_plays_in_the_turn_of_the_other()
    {
        CheckRefused(_other, id => GetRollWithoutValidationRequest(id));
        CheckRefused(_other, id => GetRollCompositionRequest(id, $"{Lying(_other)}"));
        CheckRefused(_other, GetDobrixCompositionRequest);
        CheckRefused(_other, id => GetValidatePickComposition(id, 0, Lying(_other), isPicked: true));
    }

    [Fact]
    public void Only_dice_on_the_table_count()
    {
        CheckRefused(_mover, id => GetRollCompositionRequest(id, "1111111"));
        CheckRefused(_mover, id => GetCollectCompositionRequest(id, "x"));
        CheckRefused(_mover, id => GetX2CompositionRequest(id, ""));
        CheckRefused(_mover, id => GetValidatePickComposition(id, 6, 1, isPicked: true));
        CheckRefused(_mover, id => GetValidatePickComposition(id, 0, 7 - Lying(_mover), isPicked: true));
    }

    [Fact]
    public void A_roll_can_neither_be_repeated_nor_called_off()
    {
        CheckRefused(_mover, id => GetRollWithoutValidationRequest(id));
        CheckRefused(_mover, GetDobrixCompositionRequest);
        CheckRefused(_mover, GetUnDobrixCompositionRequest);

        // A number counts once, whatever comes with it.
        _mover.Fires(new PickTheDieSignal { index = 0 });
        _world.Passes(0.5);
        var last = _mover.Get<INetworkCommandsIdWatcher>().LastIdSent;
        CheckRefused(_mover, _ => GetValidatePickComposition(last, 0, Lying(_mover), isPicked: false));
    }

    [Fact]
    public void After_the_end_nothing_counts()
    {
        new PlayedMatch(_world, seed: 1).Play();
        var chips = _world.Clients.Select(client => _world.Server.Accounts.Get(client.Id).Chips).ToList();
        foreach (var client in _world.Clients)
        {
            Send(client, GetRollWithoutValidationRequest(2000));
            Send(client, GetCollectAfterUnDobrixCompositionRequest(2001));
        }
        Assert.All(_world.Clients, client => Assert.Equal((1, GameModelState.EndGame), (client.End.Count, client.Model.State)));
        Assert.Equal(chips, _world.Clients.Select(client => _world.Server.Accounts.Get(client.Id).Chips));
    }

    public void Dispose() => _world.Dispose();

    private static int Lying(MatchClient client) => client.Model.CurrentRoll[0].Value;

    private void CheckRefused(MatchClient client, Func<int, Table> compose)
    {
        var before = Describe();
        var refusals = client.Refusals;
        Send(client, compose(client.Game.Run(() => (int)GetNextId())));
        Assert.Equal(refusals + 1, client.Refusals);
        Assert.Equal(before, Describe());
        _world.CheckModels();
    }

    private void Send(MatchClient client, Table request)
    {
        Assert.True(client.Line.RaiseEvent(NetworkCodes.Game.EventCode, request));
        _world.Passes(0.5);
    }

    private string Describe() => ModelCheck.Describe(_world.Referee.Snapshot(1)!);
}
