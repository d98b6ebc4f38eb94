namespace Core.DirectCommands;

// Commands that are called directly: no executor, no contexts, no result record. Failures are exceptions, and an
// async command ends early when its token is cancelled. More than two inputs travel as a tuple.

public interface ICommand<TResult>
{
    TResult Execute();
}

public interface ICommand<TParam, TResult>
{
    TResult Execute(TParam param);
}

public interface ICommand<TParam1, TParam2, TResult>
{
    TResult Execute(TParam1 param1, TParam2 param2);
}

public interface IActionCommand
{
    void Execute();
}

public interface IActionCommand<TParam>
{
    void Execute(TParam param);
}

public interface IActionCommand<TParam1, TParam2>
{
    void Execute(TParam1 param1, TParam2 param2);
}
