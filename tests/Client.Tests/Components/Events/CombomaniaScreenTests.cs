/*
 * Enters the event's screen through ShowEventSequenceChain while the answer, the pictures or the
 * player's patience fail. Opens announces the event and starts the visit without awaiting it;
 * Answers delivers the state, if the test wants one. The task in _visit then shows whether the
 * visit has come to an end.
 */
using Components.Events;
using Protocol;
using Protocol.Lobby;
using Protocol.Messages;
using Reward = Protocol.Settings.Reward;

namespace Client.Tests.Components.Events;

/// <summary>The way back is open, whatever doesn't come.</summary>
public sealed class CombomaniaScreenTests : IDisposable
{
    private const string Screen = SceneNames.Event_Combomania_Main;

    private static readonly CombomaniaState _state = new(
        1, 3, 10, [new CombomaniaLevel([new Reward(RewardType.Chips, "Chips", 300)], false)], "D/07", CombomaniaSecondStageStatus.NotAllowed, false);

    private readonly WholeClient _client = new();
    private Task _visit = Task.CompletedTask;

    public CombomaniaScreenTests() => _client.Game.Prefs.Set(PersistentStorageKeys.Event_Combomania_DidShowInfo, 1);

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Without_its_look_the_screen_can_still_be_left()
    {
        Opens();
        // After 0.3 seconds there is no loader yet; it comes up only when the answer takes longer.
        Assert.False(_client.Sees(SceneNames.Loader));
        _client.Passes(1);
        Assert.True(_client.Sees(SceneNames.Loader));
        Answers(_state);
        // Nobody serves the pictures.
        _client.Passes(16);
        // The wait for the pictures has a limit: within 16 seconds the loader gives way to the
        // screen, which can then be left by its own button.
        Assert.False(_client.Sees(SceneNames.Loader));
        Assert.True(_client.Sees(Screen));
        _client.Taps(Screen, "Back");
        _client.Passes(1);
        Assert.True(_visit.IsCompletedSuccessfully);
        Assert.False(_client.Sees(Screen));
    }

    [Fact]
    public void Without_an_answer_there_is_no_screen_and_the_lobby_is_as_it_was()
    {
        Opens();
        _client.Passes(16);
        // A missing answer ends the visit as a success, so who awaits it needs no special case.
        Assert.True(_visit.IsCompletedSuccessfully);
        Assert.False(_client.Sees(Screen) || _client.Sees(SceneNames.Loader));
    }

    [Fact]
    public void Who_is_led_elsewhere_while_the_screen_is_on_its_way_is_spared_it()
    {
        Opens();
        _client.Run(() => _client.Director.SetActiveScenes(SceneNames.Lobby_Main));
        // The answer comes after the player has gone to the lobby, and must not pull the screen
        // over it.
        Answers(_state);
        _client.Passes(16);
        Assert.True(_visit.IsCompletedSuccessfully);
        Assert.False(_client.Sees(Screen));
        _client.Taps(SceneNames.Lobby_Main, "Play");
    }

    private void Opens()
    {
        _client.Hears(ServerEvent.Of(new EventsNews([new EventEntry(3, EventTypeId.ComboMania, EventStatus.Current, "skin1", 3600)])));
        _client.Run(() => _visit = _client.Get<ShowEventSequenceChain>(SceneNames.Root).Execute(EventTypeId.ComboMania, CancellationToken.None));
        _client.Passes(0.3);
    }

    /// <summary>
    /// The operation code is read from the AnswerAttribute of T, so the type of the record alone
    /// decides which request is answered.
    /// </summary>
    private void Answers<T>(T answer) where T : class => _client.Run(() => _client.Get<ServerResponseCache>(SceneNames.Root)
        .AnswerReceived(OperationResponse.To(TableRecord.Kind<T, AnswerAttribute>().Code, TableRecord.ToTable(answer))));
}
