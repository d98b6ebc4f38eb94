using System.Text.Json;

namespace Engine;

/// <param name="Version">Changes with anything that one of its names stands for.</param>
internal sealed record CatalogueFile(IReadOnlyList<CatalogueEntry> Assets, string? Version = null)
{
    private static readonly JsonSerializerOptions _options = new(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <exception cref="JsonException">It is no catalogue.</exception>
    public static CatalogueFile Read(ReadOnlySpan<byte> file) =>
        JsonSerializer.Deserialize<CatalogueFile>(file, _options) ?? throw new JsonException("It is no catalogue.");
}

/// <param name="Files">Pictures, the lowest first.</param>
/// <param name="Die">Number of a kind of dice, which the game draws itself.</param>
/// <param name="Speed">Frames a second.</param>
internal sealed record CatalogueEntry(string Key, string Kind, string[]? Files = null, int? Die = null, int Frames = 1, float Speed = 1, JsonElement Record = default);
