namespace Core;

/// <summary>Acts on the last message of one kind. A message that can't be read is reported and makes the command fail.</summary>
public abstract class HandleResponseCommandRunnable(GetResponseCommand getResponse) : RunnableCommand
{
    public override ExecutionResult Execute()
    {
        if (getResponse.Execute((GetResponseCode(), GetResponseType())) is not { } content)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        try
        {
            Handle(content);
            return ExecutionResult.Success;
        }
        catch (Exception error)
        {
            Debug.LogExceptionForReport(error);
            return ExecutionResult.Failure(FailureReason.Unspecified);
        }
    }

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected abstract void Handle(Table response);
    protected abstract byte GetResponseCode();
    protected abstract GetResponseCommand.ResponseType GetResponseType();
}
