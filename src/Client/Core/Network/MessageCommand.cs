using System.Reflection;

namespace Core;

/// <summary>
/// Acts on what the server says, told as the record that both ends share. Bound with <see cref="MessageBindings.Hears{T}"/>
/// it runs at each message of its kind; run by hand it acts on the last one. One that can't be read is reported, and nothing changes.
/// </summary>
public abstract class MessageCommand<T> : RunnableCommand, IHears where T : class
{
    private IResponseCache _responses = null!;

    /// <summary>Acts on each message once, also if it is run again, as by a screen that takes over what came while it was away.</summary>
    protected virtual bool OnlyOnce => false;

    ResponseKey IHears.Key => MessageKey.Of<T>();

    [Inject]
    public void SetResponses(IResponseCache responses) => _responses = responses;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (_responses.GetEventResponse(MessageKey.Of<T>()) is not { } response || (OnlyOnce && response.DidProcess))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        response.DidProcess |= OnlyOnce;
        if (response.Read<T>() is not { } message)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        Hear(message);
        return ExecutionResult.Success;
    }

    public abstract void Hear(T message);
}

/// <summary>Something that acts on one kind of message.</summary>
public interface IHears : IRunnable
{
    ResponseKey Key { get; }
}

public static class MessageBindings
{
    /// <summary>Runs the command at each message of its kind, for as long as the container lives.</summary>
    public static void Hears<T>(this Bindings bind) where T : IHears
    {
        bind.Single<T>();
        bind.Single<MessageRunner<T>>().AsInterfaces();
    }
}

public sealed class MessageRunner<T>(INetworkEventsHub netHub, T command) : OnNetworkEventRunner(netHub, command.Key, command) where T : IHears;

/// <summary>Under which kind a record's message is kept, as its attribute says.</summary>
public static class MessageKey
{
    public static ResponseKey Of<T>() => Known<T>.Key;

    private static class Known<T>
    {
        public static readonly ResponseKey Key = Find();

        private static ResponseKey Find()
        {
            if (typeof(T).GetCustomAttribute<AnswerAttribute>() is { } answer)
                return ResponseKey.ForOpCustom(answer.Code);
            var told = TableRecord.Kind<T, EventAttribute>();
            return ResponseKey.ForEvent(told.Code, told.Action);
        }
    }
}
