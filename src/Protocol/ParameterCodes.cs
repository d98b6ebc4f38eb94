namespace Protocol;

/// <summary>The two parameters of a custom operation and of its answer.</summary>
public static class ParameterCodes
{
    /// <summary>The request code, a 16-bit integer.</summary>
    public const byte RequestCode = 244;

    /// <summary>The content, a table; an answer may come without it.</summary>
    public const byte Content = 245;
}
