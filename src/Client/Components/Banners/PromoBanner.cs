using System.Text.Json;

namespace Components.Banners;

/// <summary>An offer in all its glory, over the lobby.</summary>
public sealed class PromoBanner : OfferView
{
    public const float Width = 960;
    public const float Height = 1296;

    private const float Margin = 32;
    private const float StageHeight = 620;
    private const float TallStageHeight = 740;
    private const float TileWidth = 272;

    private static readonly (string Key, string Icon)[] _goods = [("Chips", Art.Icons.Chips), ("Gold", Art.Icons.Gold), ("PowerDice", Art.Icons.PowerDie)];

    private Node _stage = null!;
    private Node _text = null!;
    private Node _tiles = null!;

    public PushButton CloseButton { get; private set; } = null!;

    /// <summary>What can be counted stands on tiles, anything else in words.</summary>
    public override void SetupContent(IReadOnlyDictionary<string, JsonElement> config)
    {
        base.SetupContent(config);
        foreach (var old in _tiles.Children.ToArray())
            old.Destroy();
        var goods = _goods.Where(one => config.ContainsKey(one.Key)).ToArray();
        _text.Active = goods.Length == 0;
        _stage.Place(Margin, Margin, Width - 2 * Margin, goods.Length == 0 ? TallStageHeight : StageHeight);
        foreach (var (index, (key, icon)) in goods.Index())
        {
            var tile = _tiles.Child(key).Centre(TileWidth, 210, (index - (goods.Length - 1) / 2f) * (TileWidth + 20));
            tile.Panel(Plates.Tile);
            tile.Child("Icon").Fasten(Anchors.Top, 0, -74, 116, 116).Picture(icon);
            tile.Child("Amount").Fasten(Anchors.Bottom, 0, 42, TileWidth - 24, 60).Label("", Letters.Number.Sized(50)).Plain =
                config[key].TryGetInt32(out var amount) ? amount.Written() : $"{config[key]}";
        }
    }

    protected override void Build(Blueprint blueprint)
    {
        Node.Size = new Vector2(Width, Height);
        Node.Panel(Plates.Cream);
        Node.Hit = true;
        var stage = _stage = Node.Child("Stage").Place(Margin, Margin, Width - 2 * Margin, StageHeight);
        BannerGround.BuildStage(stage, blueprint);
        stage.Child("Glow").Centre(760, 760, 0, -20).Panel(Plates.Glow).Alpha = 0.8f;
        if (blueprint.Picture("left") is { } left)
            stage.Child("Left").Centre(210, 210, -290, -150).Picture(left);
        if (blueprint.Picture("right") is { } right)
            stage.Child("Right").Centre(210, 210, 290, -150).Picture(right);
        if (blueprint.Picture("hero") is { } hero)
            stage.Child("Hero").Centre(470, 470, 0, -36).Picture(hero);
        Discount(Node.Child("Discount").Place(40, 110, 220, 220));

        var title = Node.Child("Ribbon").Fasten(Anchors.Top, 0, -8, 720, 120).Ribbon(Ramp.Purple, "", 64);
        _tiles = Node.Child("Goods").Place(0, StageHeight + 52, Width, 210);
        _text = Node.Child("Text").Place(70, TallStageHeight + 40, Width - 140, 190);
        OldPrice(Node.Child("OldPrice").Fasten(Anchors.Top, 0, -940, 300, 70), Letters.Number.Sized(54).In(Ink.CocoaSoft));
        Show(blueprint, title, _text.Label("", Letters.Heading.Sized(52), Fit.Wrap),
            Node.Child("Buy").Place(120, 990, Width - 240, 160).Add(new PushButton(Ramp.Green, 88) { Glints = true }).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            Node.Child("Timer").Fasten(Anchors.Bottom, 0, 72, 280, 60).TimerPill(36));
        CloseButton = Node.CloseButton().Sounding();
    }
}
