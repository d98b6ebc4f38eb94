namespace GameLogic;

/// <summary>Where the match stands. The first seven are the server's too; the others only a client knows.</summary>
public enum GameModelState
{
    WaitingForStart = 0,

    /// <summary>A turn has begun; the active player may roll.</summary>
    StartRound = 1,

    /// <summary>Dice that score lie on the table.</summary>
    Pick = 2,

    /// <summary>No die scored, and the throw has come to rest: the player accepts the loss or cancels it.</summary>
    Dobrix = 3,

    /// <summary>The loss was cancelled with a power die: the player rolls again, banks or uses another one.</summary>
    UnDobrix = 4,

    /// <summary>The turn was banked or lost.</summary>
    EndRound = 5,

    /// <summary>The match is over for this client.</summary>
    EndGame = 6,

    /// <summary>Every die was set aside and scores: all six may be rolled again.</summary>
    Client_FreeRoll = 128,

    /// <summary>The server's picture of the match is being taken over.</summary>
    Client_Sync = 129,

    /// <summary>The local player has asked for something and the answer is under way.</summary>
    Client_WaitingForResponse = 130,

    /// <summary>No die scored; the throw is still to be seen.</summary>
    Client_DobrixRoll = 131,
}
