using Protocol.Lobby;

namespace Game.Chat;

/// <summary>What a player has said, below his picture. A new message takes the place of the last one.</summary>
/// <param name="isLeft">Under the left player, with the beak there.</param>
public sealed class BubbleView(bool isLeft) : Component
{
    public const float Width = 420;
    public const float Height = 200;

    private const double ComingTime = 0.22;

    private Node? _said;
    private IDisposable? _end;

    /// <summary>A phrase without a text in this language, or a face that doesn't come in time, isn't shown.</summary>
    public async Task Show(ChatItem message, double duration, double patience)
    {
        HideInstantly();
        var clock = GameLoop.Current.Clock;
        var isEmoji = message.Kind == ChatItemKind.Emoji;
        if (!isEmoji && GameLoop.Current.Terms.Text(message.Name) is "" or null)
            return;
        var said = _said = Node.Child("Said");
        Place(said, isEmoji ? 204 : Width, isEmoji ? 196 : 116);
        if (isEmoji)
        {
            var picture = said.Child("Face").Centre(164, 164).Picture((Sprite?)null);
            said.Add(new EmojiLoader(picture) { AssetName = message.Name });
            said.Scale = Vector2.Zero;
            await clock.Comes(() => said.IsDestroyed || picture.Sprite != null, patience);
            if (said.IsDestroyed || picture.Sprite == null)
                return;
        }
        else
        {
            said.Child("Text").Fill(26, 4, 26, 8).Term(message.Name, Letters.Number.Sized(42));
        }

        said.ScaleTo(1, ComingTime).From(new Vector2(0.3f)).Ease(Ease.Overshoot(1.6f));
        _end = clock.After(duration, HideInstantly);
    }

    public void HideInstantly()
    {
        _end?.Dispose();
        _said?.Destroy();
        _said = null;
    }

    protected override void Off() => HideInstantly();

    private void Place(Node said, float width, float height)
    {
        said.Place(isLeft ? 0 : Width - width, 26, width, height);
        said.Pivot = new Vector2(isLeft ? 0.2f : 0.8f, 1);
        said.Anchored += new Vector2((isLeft ? -0.3f : 0.3f) * width, height / 2);
        var plate = said.Child("Plate").Fill();
        plate.Panel(Plates.Bubble(isLeft ? 0.2f : 0.8f));
        // Here the beak points up, to the one who speaks.
        plate.Scale = new Vector2(1, -1);
    }
}
