namespace Core.DirectCommands;

public interface ICommandAsync<TResult>
{
    Task<TResult> Execute(CancellationToken token);
}

public interface ICommandAsync<TParam, TResult>
{
    Task<TResult> Execute(TParam param, CancellationToken token);
}

/// <summary>What most screens' sequences are.</summary>
public interface IActionCommandAsync
{
    Task Execute(CancellationToken token);
}

public interface IActionCommandAsync<TParam>
{
    Task Execute(TParam param, CancellationToken token);
}

public interface IActionCommandAsync<TParam, TParam2>
{
    Task Execute(TParam param, TParam2 param2, CancellationToken token);
}
