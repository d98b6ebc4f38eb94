using System.Text.Json.Nodes;

namespace Assets.Tests;

/// <summary>The assets as the build lays them beside a program.</summary>
internal static class Output
{
    public static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "assets");

    public static JsonObject Json(string path) => JsonNode.Parse(File.ReadAllText(Path.Combine(Folder, path)))!.AsObject();

    /// <summary>Every text in a record, however deep, with the path that leads to it.</summary>
    public static IEnumerable<(string Path, string Text)> Strings(JsonNode? node) => node switch
    {
        JsonObject record => record.SelectMany(member => Strings(member.Value)),
        JsonArray list => list.SelectMany(Strings),
        JsonValue value when value.TryGetValue<string>(out var text) => [(value.GetPath(), text)],
        _ => [],
    };
}
