using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>Makes the things that a catalogue describes. Its data chooses among what the game knows; it never names a type or a path.</summary>
internal sealed class AssetMaker(GameLoop game)
{
    private const string Picture = "picture", Atlas = "atlas", Frames = "frames", Data = "data", Template = "template";

    /// <summary>Each takes memory, and any server may name a number.</summary>
    private const int MostFrames = 100;

    private static readonly Type[] _own = [typeof(Sprite), typeof(SpriteSet), typeof(DieSkin), typeof(MovingPicture), typeof(Blueprint)];

    private readonly RecordReader _reader = new();

    /// <summary>The views that blueprints can name.</summary>
    public Dictionary<string, Type> Views { get; } = new(StringComparer.Ordinal);

    public bool CanMake(CatalogueEntry entry, Type type) => entry.Kind switch
    {
        Picture => type.IsAssignableFrom(typeof(Sprite)),
        Atlas => type == typeof(DieSkin) || type.IsAssignableFrom(typeof(SpriteSet)),
        Frames => type.IsAssignableFrom(typeof(MovingPicture)) && entry.Frames is > 0 and <= MostFrames,
        Template => (type == typeof(Node) || type.IsAssignableFrom(typeof(Blueprint))) && View(entry) != null,
        Data => !_own.Contains(type) && type != typeof(Node),
        _ => false,
    };

    /// <summary>Pictures that the entry names itself.</summary>
    public static IReadOnlyCollection<string> FilesOf(CatalogueEntry entry) =>
        entry.Kind == Template ? [.. Pictures(entry).Values.Distinct()] : entry.Files ?? [];

    /// <summary>All pictures that are needed to make it.</summary>
    public IReadOnlyCollection<string> PicturesOf(CatalogueEntry entry, Type type)
    {
        if (entry.Kind != Data || type == typeof(object))
            return FilesOf(entry);
        var names = new HashSet<string>();
        _reader.Read(entry.Record, type, name =>
        {
            names.Add(name);
            return Sprite.Plain;
        });
        return names;
    }

    public object Make(CatalogueEntry entry, Type type, Func<string, Sprite> picture) => entry.Kind switch
    {
        Picture => MakePicture(entry, picture),
        Atlas => type == typeof(DieSkin) ? Die(entry) : Die(entry).Faces,
        Frames => MovingPicture.Of(MakePicture(entry, picture), entry.Frames, entry.Speed),
        Template => new Blueprint(entry.Key, View(entry)!, Pictures(entry).ToDictionary(place => place.Key, place => picture(place.Value)), Values(entry)),
        _ => type == typeof(object) ? entry.Record : _reader.Read(entry.Record, type, picture),
    };

    private Sprite MakePicture(CatalogueEntry entry, Func<string, Sprite> picture) => entry.Files switch
    {
        null or [] => Die(entry).Picture,
        [var one] => picture(one),
        var several => new Layered([.. several.Select(picture)]),
    };

    private DieSkin Die(CatalogueEntry entry) =>
        game.Dice.Find(entry.Die ?? 0) ?? throw new InvalidDataException("It has neither a picture nor dice that the game knows.");

    /// <summary>Null where the game has no view of the name that stands there.</summary>
    private Type? View(CatalogueEntry entry) =>
        entry.Record.TryGetProperty("template", out var name) && name.ValueKind == JsonValueKind.String ? Views.GetValueOrDefault(name.GetString()!) : null;

    private static Dictionary<string, string> Pictures(CatalogueEntry entry) =>
        entry.Record.TryGetProperty("pictures", out var pictures) ? pictures.Deserialize(CatalogueJson.Default.DictionaryStringString)! : [];

    private static JsonElement Values(CatalogueEntry entry) => entry.Record.TryGetProperty("values", out var values) ? values : default;

    /// <summary>Reads records in which pictures stand by their names.</summary>
    private sealed class RecordReader : JsonConverter<Sprite>
    {
        private readonly JsonSerializerOptions _options;
        private Func<string, Sprite> _picture = null!;

        [UnconditionalSuppressMessage("AOT", "IL3050", Justification = "The records consist of pictures, texts, numbers and lists of them.")]
        public RecordReader() => _options = new(JsonSerializerDefaults.Web) { IncludeFields = true, Converters = { this }, TypeInfoResolver = new DefaultJsonTypeInfoResolver() };

        public object Read(JsonElement record, Type type, Func<string, Sprite> picture)
        {
            _picture = picture;
            return record.Deserialize(_options.GetTypeInfo(type)) ?? throw new JsonException($"It is no {type.Name}.");
        }

        public override Sprite? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetString() is { Length: > 0 } name ? _picture(name) : null;

        public override void Write(Utf8JsonWriter writer, Sprite value, JsonSerializerOptions options) =>
            throw new NotSupportedException("A picture doesn't know its name.");
    }
}
