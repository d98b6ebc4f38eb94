using System.Text.RegularExpressions;

namespace Components.GameServices;

/// <summary>The dice and cups that come with the game. A skin's name ends with its number, "DiceSkin/dice_07".</summary>
public static partial class BuiltInSkins
{
    public const int Default = 1;

    private const int FirstDice = 100;

    /// <summary>Middle of a cup's rim, as a share of its picture: about that point it turns.</summary>
    private static readonly Vector2 _rim = new(0.5f, 0.794f);

    public static DieSkin Dice(int number) => GameLoop.Current.Dice[FirstDice + number];

    public static CupData Cup(int number)
    {
        var cup = Art.Cups.All[number - 1];
        var (back, front) = (new Node("BackgroundPosition"), new Node("ForegroundPosition"));
        back.Pivot = front.Pivot = _rim;
        return new CupData(back, back.Picture(Art.Cups.Back(cup)), front, front.Picture(Art.Cups.Front(cup)));
    }

    /// <returns>Null for a name that means none of them.</returns>
    public static int? NumberOf(string? name) =>
        name != null && Digits().Match(name) is { Success: true } match && int.Parse(match.Value) is var number && number >= 1 && number <= Art.Cups.All.Count
            ? number
            : null;

    [GeneratedRegex(@"(?<=_)\d{1,3}$")]
    private static partial Regex Digits();
}

/// <summary>Dice by the name that the server gives them.</summary>
public class RemoteDiceProvider : IDiceSpriteProvider
{
    private DieSkin? _skin;

    public string? AssetName
    {
        get;
        set
        {
            if (value == null || value == field)
                return;
            field = value;
            _skin = BuiltInSkins.NumberOf(value) is { } number ? BuiltInSkins.Dice(number) : null;
        }
    }

    /// <summary>The skin of the present name is there.</summary>
    public bool DidLoad => _skin != null;

    public DieSkin Skin => _skin ?? throw new InvalidOperationException($"The dice '{AssetName}' are not loaded.");
    public Sprite this[int index] => Skin.Faces.Sprites[index];
}

/// <summary>A cup by the name that the server gives it.</summary>
public class RemoteCupProvider : ICupProvider
{
    private CupData? _cup;

    public string? AssetName
    {
        get;
        set
        {
            if (value == null || value == field)
                return;
            field = value;
            _cup = BuiltInSkins.NumberOf(value) is { } number ? BuiltInSkins.Cup(number) : null;
        }
    }

    /// <inheritdoc cref="RemoteDiceProvider.DidLoad"/>
    public bool DidLoad => _cup != null;

    public CupData CupData => _cup ?? throw new InvalidOperationException($"The cup '{AssetName}' is not loaded.");
}

/// <summary>The local player's dice, kept from one match to the next.</summary>
public sealed class LocalPlayerRemoteDiceProvider : RemoteDiceProvider;

/// <inheritdoc cref="LocalPlayerRemoteDiceProvider"/>
public sealed class LocalPlayerRemoteCupProvider : RemoteCupProvider;
