using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Utils;

/// <summary>How the client writes times, counts and names, and small help for views.</summary>
public static class Extensions
{
    private static readonly Dictionary<Type, string> _friendlyNames = new()
    {
        [typeof(string)] = "string",
        [typeof(object)] = "object",
        [typeof(bool)] = "bool",
        [typeof(byte)] = "byte",
        [typeof(char)] = "char",
        [typeof(decimal)] = "decimal",
        [typeof(double)] = "double",
        [typeof(short)] = "short",
        [typeof(int)] = "int",
        [typeof(long)] = "long",
        [typeof(sbyte)] = "sbyte",
        [typeof(float)] = "float",
        [typeof(ushort)] = "ushort",
        [typeof(uint)] = "uint",
        [typeof(ulong)] = "ulong",
        [typeof(void)] = "void",
    };

    /// <summary>The two largest parts of a time: days and hours, hours and minutes, or minutes and seconds.</summary>
    public static string TimerTextFormatter(this TimeSpan span)
    {
        var terms = GameLoop.Current.Terms;
        return span.TotalDays >= 1 ? terms.Text("dh_time", (int)span.TotalDays, span.Hours)
            : span.TotalHours >= 1 ? terms.Text("hm_time", (int)span.TotalHours, span.Minutes)
            : terms.Text("ms_time", span.Minutes, span.Seconds);
    }

    /// <summary>A count in few letters: 1250 is "1.3K".</summary>
    public static string KMBMaker(this int count) => count switch
    {
        < 1_000 => count.ToString(),
        < 1_000_000 => $"{count / 1e3:0.#}K",
        < 1_000_000_000 => $"{count / 1e6:0.#}M",
        _ => $"{count / 1e9:0.#}B",
    };

    /// <summary>32 small hex digits.</summary>
    [SuppressMessage("Security", "CA5351", Justification = "It names files and devices; it guards nothing.")]
    public static string GetMd5Hash(this string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>A type's name as it is written in code.</summary>
    public static string GetFriendlyName(this Type type)
    {
        if (_friendlyNames.TryGetValue(type, out var name))
            return name;
        if (type.IsArray)
            return type.GetElementType()!.GetFriendlyName() + "[]";
        return type.IsGenericType
            ? $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GetGenericArguments().Select(GetFriendlyName))}>"
            : type.Name;
    }

    public static IEnumerable<string> SplitIntoChunks(this string text, int chunkSize) =>
        text.Chunk(chunkSize).Select(chunk => new string(chunk));

    /// <summary>Sets the opacity; only at 1 does the group take touches. What is that close to 1 counts as 1.</summary>
    public static void SetAlphaAndRaycast(this Group group, float alpha)
    {
        group.Alpha = MathF.Abs(alpha - 1) < 0.001f ? 1 : alpha;
        group.TakesInput = group.Alpha == 1;
    }

    /// <summary>An amount as the shop writes it, "20 000", which no line breaks apart.</summary>
    public static string Written(this int amount) => NumberStringFormat.GetInstance().GetNumberStringFormat(amount).Replace(' ', '\u00a0');

    public sealed class NumberStringFormat
    {
        private static readonly NumberStringFormat _instance = new();

        private readonly NumberFormatInfo _format = new() { NumberGroupSeparator = " " };

        public static NumberStringFormat GetInstance() => _instance;

        /// <summary>Digits in groups of three, at most two decimals: "1 234 567.89".</summary>
        public string GetNumberStringFormat(double number) => number.ToString("#,0.##", _format);
    }
}
