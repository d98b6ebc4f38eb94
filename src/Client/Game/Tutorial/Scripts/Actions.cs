namespace Game.Tutorial;

/// <summary>Something the player does, or that happens on the table. Both scripts hear of it.</summary>
public interface IAction;

/// <summary>The cup or the roll button; after a lost roll, the consent to the loss.</summary>
public sealed record RollAction : IAction;

/// <summary>The thrown dice lie still.</summary>
public sealed record EndRollAction : IAction;

public sealed record CollectAction : IAction;

/// <param name="Index">Of the die, in the roll.</param>
public sealed record DiceInteractionAction(int Index) : IAction;

/// <summary>A click anywhere while a message waits for one.</summary>
public sealed record HelpMessageTapAction : IAction;

/// <summary>Never happens: what waits for it is the end of its script.</summary>
public sealed record DummyAction : IAction;
