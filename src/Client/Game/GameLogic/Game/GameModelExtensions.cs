namespace GameLogic;

/// <summary>Questions to the model that several commands and views ask.</summary>
public static class GameModelExtensions
{
    public static IPlayer GetActivePlayer(this IGameModel model) => model.GetPlayer(model.ActivePlayerNumber);
    public static IPlayer GetLocalPlayer(this IGameModel model) => model.GetPlayer(model.LocalPlayerActorNumber);
    public static bool IsLocalPlayerActive(this IGameModel model) => model.ActivePlayerNumber == model.LocalPlayerActorNumber;
    public static bool IsLocalPlayer(this IGameModel model, IPlayer player) => model.GetLocalPlayer() == player;
    public static bool IsPlayerActive(this IGameModel model, IPlayer player) => model.GetActivePlayer() == player;

    /// <summary>Nobody sits on the other side.</summary>
    public static bool IsSinglePlayer(this IGameRoomData room) => room.GameMode != GameMode.Duel;

    /// <param name="indices">In the roll.</param>
    public static bool ArePicked(this IGameModel model, IEnumerable<int> indices) => indices.All(index => model.CurrentRoll[index].IsUsed);

    /// <summary>Dice lie still and may be set aside.</summary>
    public static bool IsUserPickAllowed(this IGameModel model) => !model.IsRolling && model.State == GameModelState.Pick;

    /// <summary>Everybody who plays, the local player first.</summary>
    public static IEnumerable<IPlayer> GetPlayers(this IGameModel model, IGameRoomData room) => room.IsSinglePlayer()
        ? [model.GetActivePlayer()]
        : [model.GetLocalPlayer(), model.GetPlayer(OtherActor(model.LocalPlayerActorNumber))];

    /// <summary>Lets only the round being played stand out.</summary>
    public static void UpdateActiveRounds(this IGameModel model)
    {
        model.GetActivePlayer().Scoreboard.SetOnlyCurrentRoundActive();
        model.GetPlayer(OtherActor(model.ActivePlayerNumber)).Scoreboard.SetAllRoundsInactive();
    }

    /// <summary>Clears the table for a match that has just begun.</summary>
    public static void Reset(this IGameModel model, IGameRoomData room)
    {
        model.CurrentRoll.Clear();
        model.Desk.Clear();
        model.State = GameModelState.WaitingForStart;
        model.IsRolling = false;
        model.EndingAction = EndingAction.None;
        foreach (var player in model.GetPlayers(room))
        {
            player.PowerDiceInfo.Reset();
            player.Scoreboard.Clear();
            player.Scoreboard.AddRounds(room.ExpectedRoundsCount);
        }
    }

    /// <summary>Lets these dice roll. All six anew need the whole desk.</summary>
    /// <param name="state">What they lead to.</param>
    public static void Throw(this IGameModel model, Roll roll, GameModelState state, int allDice)
    {
        model.CurrentRoll.Clear();
        if (roll.Count == allDice)
            model.Desk.Clear();
        model.State = state;
        foreach (var value in roll)
            model.CurrentRoll.Add(new Die(isUsed: false, value));
        model.EndingAction = EndingAction.None;
        model.IsRolling = true;
    }

    private static int OtherActor(int actorNumber) => actorNumber == 1 ? 2 : actorNumber - 1;
}
