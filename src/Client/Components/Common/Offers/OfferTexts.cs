using System.Text.Json;

namespace Components.Common;

/// <summary>Parameters in a fixed form: "-{0}".</summary>
public sealed class FormatText(Label text, string format, params FormatArg[] arguments) : DynamicContent
{
    public override void Setup(IReadOnlyDictionary<string, JsonElement> parameters)
    {
        foreach (var argument in arguments)
            argument.Setup(parameters);
        if (arguments.Length > 0)
            text.Text = string.Format(format, [.. arguments.Select(argument => argument.Value)]);
    }
}

/// <summary>One of the game's texts, with parameters in its places.</summary>
public sealed class LocalizableFormatText(Label text, string formatLocalizationKey, params FormatArg[] arguments) : DynamicContent
{
    private string _key = formatLocalizationKey;

    /// <summary>The parameter in which the server may name another text.</summary>
    public string FormatLocalizationKeyAddress { get; init; } = "";
    public string FormatPostfix { get; init; } = "";

    public override void Setup(IReadOnlyDictionary<string, JsonElement> parameters)
    {
        if (parameters.TryGetValue(FormatLocalizationKeyAddress, out var key))
            _key = key.ToString();
        if (GameLoop.Current.Terms.Find(_key + FormatPostfix) == null)
            return;
        foreach (var argument in arguments)
            argument.Setup(parameters);
        text.Term(_key + FormatPostfix, [.. arguments.Select(argument => argument.Value)]);
    }
}

/// <summary>A number, in few letters from a certain size on.</summary>
public sealed class KMBText(Label text, string key, int minConvertibleValue = 10_000) : DynamicContent
{
    public override void Setup(IReadOnlyDictionary<string, JsonElement> parameters)
    {
        if (parameters.TryGetValue(key, out var value) && int.TryParse(value.ToString(), out var number))
            text.Plain = number < minConvertibleValue ? number.ToString() : number.KMBMaker();
    }
}

public sealed class RawText(Label text, string key) : DynamicContent
{
    public override void Setup(IReadOnlyDictionary<string, JsonElement> parameters)
    {
        if (parameters.TryGetValue(key, out var value))
            text.Text = value.ToString();
    }
}
