/*
 * Keeps one entry's state active at a time: Initialize asks the subclass for its entries and
 * activates the first, and ProcessAction moves on when the current entry's ending action arrives.
 */
namespace Game.Tutorial;

/// <summary>Leads through a script, one entry after the other.</summary>
public abstract class ScriptedStatesController : IInitialize
{
    private IReadOnlyList<ScriptEntry> _entries = [];
    private int _current;

    public void Initialize()
    {
        _entries = Write();
        _entries[_current].State.Activate();
    }

    public void ProcessAction(IAction action)
    {
        var entry = _entries[_current];
        if (!entry.EndsOn(action))
        {
            entry.State.ProcessAction(action);
            return;
        }
        // The ending action is handed to neither state. Another entry has to follow this one,
        // since it is activated right away.
        entry.State.Deactivate();
        _entries[++_current].State.Activate();
    }

    protected abstract IReadOnlyList<ScriptEntry> Write();

    protected static ScriptEntry Until<T>(BaseState state, Func<bool>? condition = null) where T : IAction => new(state, typeof(T), condition);
}
