using System.Globalization;

namespace Engine;

/// <summary>A part of a text that looks alike.</summary>
/// <param name="Start">Index of its first character in the text without tags.</param>
/// <param name="Size">In canvas units; null for the label's own.</param>
/// <param name="Advance">The same room for each character: in canvas units, or as a share of the size where <paramref name="IsShare"/>.</param>
internal readonly record struct Span(int Start, int End, Colour? Colour, float? Size, float? Advance, bool IsShare, string? Link);

/// <summary>
/// Takes the tags out of a text. One without an end holds to the end of the text; what is no tag stays as it is.
/// </summary>
internal static class Markup
{
    private enum Tag { Colour, Size, Advance, Link }

    public static (string Text, List<Span> Spans) Read(string source)
    {
        var spans = new List<Span>();
        if (!source.Contains('<'))
        {
            spans.Add(new Span(0, source.Length, null, null, null, false, null));
            return (source, spans);
        }
        var text = new System.Text.StringBuilder(source.Length);
        // Tags of one kind may lie within each other; an end brings back what held before.
        var open = new List<(Tag Tag, Span Look)>();
        var look = default(Span);
        for (var at = 0; at < source.Length;)
        {
            var end = source[at] == '<' ? source.IndexOf('>', at) : -1;
            if (end < 0 || !TryRead(source.AsSpan(at + 1, end - at - 1), look, out var tag, out var next, out var closes))
            {
                text.Append(source[at++]);
                continue;
            }
            Close(text.Length);
            if (!closes)
            {
                open.Add((tag, look));
                look = next;
            }
            else if (open.FindLastIndex(o => o.Tag == tag) is >= 0 and var last)
            {
                look = Take(tag, open[last].Look, look);
                open.RemoveAt(last);
            }
            look = look with { Start = text.Length };
            at = end + 1;
        }
        Close(text.Length);
        if (spans.Count == 0)
            spans.Add(default);
        return (text.ToString(), spans);

        void Close(int at)
        {
            if (at > look.Start)
                spans.Add(look with { End = at });
        }
    }

    private static Span Take(Tag tag, in Span from, in Span into) => tag switch
    {
        Tag.Colour => into with { Colour = from.Colour },
        Tag.Size => into with { Size = from.Size },
        Tag.Advance => into with { Advance = from.Advance, IsShare = from.IsShare },
        _ => into with { Link = from.Link },
    };

    private static bool TryRead(ReadOnlySpan<char> inner, in Span look, out Tag tag, out Span next, out bool closes)
    {
        (next, closes, tag) = (look, false, default);
        if (inner.StartsWith("#") && Colour.TryParse(inner, out var colour))
        {
            next = look with { Colour = colour };
            return true;
        }
        closes = inner.StartsWith("/");
        if (closes)
            inner = inner[1..];
        var sign = inner.IndexOf('=');
        var name = sign < 0 ? inner : inner[..sign];
        var value = sign < 0 ? default : inner[(sign + 1)..].Trim('"');
        if (closes == (sign >= 0))
            return false;
        if (name.Equals("color", StringComparison.OrdinalIgnoreCase))
        {
            tag = Tag.Colour;
            if (closes)
                return true;
            if (!Colour.TryParse(value, out colour))
                return false;
            next = look with { Colour = colour };
            return true;
        }
        if (name.Equals("link", StringComparison.OrdinalIgnoreCase))
        {
            tag = Tag.Link;
            next = look with { Link = value.ToString() };
            return true;
        }
        var isSize = name.Equals("size", StringComparison.OrdinalIgnoreCase);
        if (!isSize && !name.Equals("mspace", StringComparison.OrdinalIgnoreCase))
            return false;
        tag = isSize ? Tag.Size : Tag.Advance;
        if (closes)
            return true;
        var isShare = !isSize && value.EndsWith("em", StringComparison.OrdinalIgnoreCase);
        if (!float.TryParse(isShare ? value[..^2] : value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !(number > 0 && number < 2000))
            return false;
        next = isSize ? look with { Size = number } : look with { Advance = number, IsShare = isShare };
        return true;
    }
}
