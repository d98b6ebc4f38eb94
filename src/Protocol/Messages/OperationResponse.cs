using Protocol.Wire;

namespace Protocol.Messages;

/// <summary>The answer to an operation of <see cref="OperationCodes"/>.</summary>
public sealed record OperationResponse(byte OperationCode, short ReturnCode, Table Parameters) : Notice
{
    internal const byte Number = 12;

    /// <summary>The answer to a custom request; null when it has no content.</summary>
    public static OperationResponse To(short requestCode, Table? content)
    {
        var parameters = new Table { { ParameterCodes.RequestCode, requestCode } };
        if (content is not null)
            parameters.Add(ParameterCodes.Content, content);
        return new(OperationCodes.Custom, ReturnCodes.Ok, parameters);
    }

    /// <summary>The match refuses a raised game request.</summary>
    /// <param name="gameRequest">The request of <see cref="NetworkCodes.Game"/> that was refused.</param>
    public static OperationResponse Refusal(short gameRequest, int errorCode) => new(
        OperationCodes.RaiseEvent, ReturnCodes.GameRequestRefused, NetworkRequestBuilder.ByteKeyed(gameRequest, errorCode));

    internal override void Write(MessageWriter to)
    {
        to.Byte(Number);
        to.Byte(OperationCode);
        to.Short(ReturnCode);
        to.Table(Parameters);
    }

    internal static OperationResponse Read(MessageReader from) => new(from.Byte(), from.Short(), from.Table());
}
