namespace Core;

public enum ExecutionStatus { Success = 0, Fail = 1 }

/// <summary>How a command ended. The reason says something only about a failure.</summary>
public readonly record struct ExecutionResult(ExecutionStatus Status, FailureReason FailureReason)
{
    public static ExecutionResult Success => new(ExecutionStatus.Success, FailureReason.Unspecified);

    public static ExecutionResult Failure(FailureReason reason) => new(ExecutionStatus.Fail, reason);

    public bool IsSuccess => Status == ExecutionStatus.Success;

    public override string ToString() => IsSuccess ? Status.ToString() : $"Failure. Reason: {FailureReason}";
}
