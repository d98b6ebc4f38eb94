namespace Game.Tutorial;

/// <param name="Action">The kind of action that ends the entry.</param>
/// <param name="Condition">What must hold for that, too.</param>
public sealed record ScriptEntry(BaseState State, Type Action, Func<bool>? Condition = null)
{
    public bool EndsOn(IAction action) => action.GetType() == Action && Condition?.Invoke() != false;
}
