namespace GameLogic;

/// <summary>The short texts under the table.</summary>
public enum GameMessage
{
    None = 0,
    WrongDiceChoice = 1,
    SelectDice = 2,
    OpponentsTurn = 3,

    /// <summary>What was picked is a part of the suggested pick, and scores only with more of it.</summary>
    IncompleteChoice = 4,

    /// <summary>The turn is lost without a lost roll.</summary>
    TimeIsUp = 5,

    /// <summary>As <see cref="SelectDice"/>, to whoever holds enough points to bank.</summary>
    PickDice = 6,
}

public enum CollectButtonState { CollectInteractable = 0, CollectInactive = 1, TurnOfOpponent = 2 }

public enum PowerDiceButtonState
{
    Visible = 0,
    Interactive = 1,
    Hidden = 2,

    /// <summary>Each power die serves once in a match.</summary>
    Used = 3,
}

/// <summary>What the local player asked for last, as long as the answer is missing.</summary>
public enum EndingAction
{
    None = 0,

    /// <summary>A roll, or the consent to a lost one.</summary>
    CupClick = 1,
    AdditionalRoll = 2,
    Undobrix = 3,
    DoublePoints = 4,
    Collect = 5,
}

/// <summary>What happened in a round, as the server writes it.</summary>
[Flags]
public enum RoundModifiers : short
{
    None = 0,
    Double = 1,
    Undobrix = 2,
    AdditionalRoll = 4,
    Dobrix = 8,
    All = -1,
}
