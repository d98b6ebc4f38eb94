using Protocol.Lobby;

namespace Components.TournamentLobby;

/// <summary>Prizes side by side: chips, power dice and a chest, each with its number.</summary>
public sealed class RewardsView(TextStyle letters) : Component
{
    private readonly List<Node> _shown = [];

    public Align Align { get; init; } = Engine.Align.Left;

    public void Show(IReadOnlyList<Prize> prizes)
    {
        foreach (var old in _shown)
            old.Destroy();
        _shown.Clear();
        foreach (var prize in prizes.Where(prize => prize.Type is RewardType.Chips or RewardType.PowerDice or RewardType.Chest))
        {
            var height = Node.Size.Y;
            var item = Node.Child($"{prize.Type}").Centre(0, height);
            item.Add(new Line { FitsContent = true, Gap = 8, Align = Engine.Align.Middle });
            var picture = item.Child("Picture").Centre(height, height);
            if (prize.Type == RewardType.Chest)
            {
                var loader = picture.LoadedPicture();
                loader.DefaultAssetName = ChestPictures.Any;
                loader.AssetName = ChestPictures.Of(prize.Name);
            }
            else
                picture.Picture(BetCurrencyView.PictureOf(prize.Type)!);
            var value = item.Child("Value").Centre(0, height).Label($"x{prize.Value}", letters);
            value.FitsContent = true;
            _shown.Add(item);
        }
    }

    protected override void Joined() => Node.Add(new Line { Gap = 26, Align = Align });
}
