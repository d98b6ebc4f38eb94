using System.Text.RegularExpressions;
using SkiaSharp;

namespace Assets.Tests.Texts;

public partial class TextsTests
{
    private static readonly Dictionary<string, string> English = Read("English");

    public static TheoryData<string> Languages => ["English", "Russian", "German", "French", "Spanish", "Italian", "Czech"];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_language_says_everything_with_the_same_places_for_values(string language)
    {
        var texts = Read(language);

        Assert.Equal(English.Keys.Order(StringComparer.Ordinal), texts.Keys.Order(StringComparer.Ordinal));
        Assert.All(texts, text =>
        {
            Assert.False(string.IsNullOrWhiteSpace(text.Value), text.Key);
            Assert.True(Places(English[text.Key]).SetEquals(Places(text.Value)), $"{text.Key}: {text.Value}");
        });
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void The_games_font_has_every_letter(string language)
    {
        using var face = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-Bold.ttf"));
        using var font = new SKFont(face);

        var missing = Read(language).Values.SelectMany(text => text.EnumerateRunes()).Distinct()
            .Where(letter => letter.Value != '\n' && font.GetGlyph(letter.Value) == 0);

        Assert.Empty(missing);
    }

    private static HashSet<string> Places(string text) => [.. Place().Matches(text).Select(place => place.Value)];

    private static Dictionary<string, string> Read(string language) =>
        Output.Json($"texts/{language}.json").ToDictionary(text => text.Key, text => (string)text.Value!);

    /// <summary>"{0}" and "{0:00}" for values, "&lt;link=tos&gt;" for formats.</summary>
    [GeneratedRegex("""\{[^}]*\}|<[^>]*>""")]
    private static partial Regex Place();
}
