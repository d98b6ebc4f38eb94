namespace Game.Tutorial;

/// <summary>What holds during one entry of a script.</summary>
public abstract class BaseState
{
    public virtual void Activate() { }
    public virtual void Deactivate() { }

    /// <summary>Hears what doesn't end the entry.</summary>
    public virtual void ProcessAction(IAction action) { }
}
