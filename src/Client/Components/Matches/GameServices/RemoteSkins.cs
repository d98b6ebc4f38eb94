using System.Text.RegularExpressions;

namespace Components.GameServices;

/// <summary>The dice and cups that come with the game. A skin's name ends with its number, "DiceSkin/dice_07".</summary>
public static partial class BuiltInSkins
{
    public const int Default = 1;

    private const int FirstDice = 100;

    public static DieSkin Dice(int number) => GameLoop.Current.Dice[FirstDice + number];

    public static CupData Cup(int number) => GameLoop.Current.Catalogue.BuiltIn<Node>($"CupSkin/cup_{number:00}", out var cup)
        ? cup.Need<CupData>()
        : throw new ArgumentOutOfRangeException(nameof(number), number, "There is no such cup.");

    /// <returns>Null for a name that means none of them.</returns>
    public static int? NumberOf(string? name) =>
        name != null && Digits().Match(name) is { Success: true } match && int.Parse(match.Value) is var number && number >= 1 && number <= Art.Cups.All.Count
            ? number
            : null;

    [GeneratedRegex(@"(?<=_)\d{1,3}$")]
    private static partial Regex Digits();
}

/// <summary>Dice by the name that the server gives them. They stay until others have come.</summary>
public class RemoteDiceProvider : RemoteAssetProvider<DieSkin>, IDiceSpriteProvider
{
    private DieSkin? _skin;

    public DieSkin Skin => _skin ?? throw new InvalidOperationException($"The dice '{AssetName}' are not loaded.");
    public Sprite this[int index] => Skin.Faces.Sprites[index];

    protected override void OnLoadSuccessful(DieSkin result) => _skin = result;
}

/// <summary>A cup by the name that the server gives it. It stays until another one has come.</summary>
public class RemoteCupProvider : RemoteAssetInstantiator, ICupProvider
{
    private CupData? _cup;

    public CupData CupData => _cup ?? throw new InvalidOperationException($"The cup '{AssetName}' is not loaded.");

    protected override void OnLoadSuccessful(Node result) => _cup = result.Need<CupData>();
}

/// <summary>The local player's dice, kept from one match to the next.</summary>
public sealed class LocalPlayerRemoteDiceProvider : RemoteDiceProvider;

/// <inheritdoc cref="LocalPlayerRemoteDiceProvider"/>
public sealed class LocalPlayerRemoteCupProvider : RemoteCupProvider;
