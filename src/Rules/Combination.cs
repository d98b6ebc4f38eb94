namespace Game.GameLogic.Game;

/// <summary>The strongest pattern in a roll, as it is announced to the player.</summary>
public enum Combination
{
    None = -1,
    ThreeOfAKind = 0,
    FourOfAKind = 1,
    FiveOfAKind = 2,
    SixOfAKind = 3,
    Straight = 4,
    ThreePairs = 5,
}
