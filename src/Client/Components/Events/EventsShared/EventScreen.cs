namespace Components.Events;

/// <summary>What the game knows of an event whose scene isn't loaded: how to open it, and its colours.</summary>
/// <param name="Opening">Reports that it is opened.</param>
public sealed record EventScreen(EventTypeId Type, string Scene, Ramp Ramp, Func<IEventScreenSequence> Sequence, Action? Opening);

public static class EventScreenBinding
{
    /// <summary>Makes an event known. Its scene hands out the sequence under this shared name; see <see cref="EventScreenSequence{TAction}"/>.</summary>
    public static void EventScreen<TSequence>(this Bindings bind, EventTypeId type, string scene, Ramp ramp, Action<Container>? opening = null)
        where TSequence : IEventScreenSequence =>
        bind.Single(container => new EventScreen(
            type, scene, ramp, () => container.Get<IResourceProvider<TSequence>>().Get(), opening == null ? null : () => opening(container)));

    /// <summary>All that an event's scene needs beside its views, presenters and commands.</summary>
    /// <param name="back">What Escape means.</param>
    public static void EventSequence<TShared, TSequence, TSource, TAction>(this Bindings bind, TAction back)
        where TShared : IEventScreenSequence
        where TSequence : EventScreenSequence<TAction>, TShared
        where TSource : ScopedCompletionSource<TAction>
    {
        bind.Single<TSequence>().As(typeof(TSequence), typeof(TShared));
        bind.Provides<TShared>();
        bind.Single<TSource>().As(typeof(TSource), typeof(ScopedCompletionSource<TAction>));
        bind.BackAnswers<TSource, TAction>(back);
    }
}
