using TableSettings = GameLogic.Settings.AnimationSettings;

namespace GameUI;

/// <summary>Lets a die glide from the throw to its place on the desk, and back.</summary>
public sealed class PickAnimator(ThrowArea area, TableSettings animation)
{
    /// <summary>Of the way to the desk, in seconds.</summary>
    public const double Duration = 0.3;

    private const float Arc = 46;

    private readonly Dictionary<GameLogic.Die, Glide> _glides = [];

    /// <summary>Begins the way to the desk; <see cref="Aim"/> says where it ends.</summary>
    /// <param name="dieIndex">In the roll; a die that doesn't lie there has no way to go.</param>
    public void SetAside(GameLogic.Die die, int dieIndex)
    {
        if (!IsSeen(dieIndex))
            return;
        var from = area.DieViews[dieIndex];
        var (begin, turn, flat) = (from.Node.World, from.FaceImage.Turn, Die.Resting(die.Value, 0, RowView.DieLean));
        var body = Body(from);
        var glide = new Glide(body.Node);
        _glides[die] = glide;
        Move(body.Node, Duration, Ease.OutCubic, t =>
        {
            body.Turn = Quaternion.Slerp(turn, flat, t);
            if (glide.Place is { } place)
                Put(body.Node, begin, place.Node.World, t, RowView.DieRoom / DieView.Room);
        }, () =>
        {
            _glides.Remove(die);
            if (glide.Place is { } place)
                place.Alpha = 1;
        });
    }

    /// <summary>The die's picture on the desk, which waits for the die if that is still on its way.</summary>
    public void Aim(GameLogic.Die die, Image place)
    {
        var glide = _glides.GetValueOrDefault(die);
        if (glide != null)
            glide.Place = place;
        place.Alpha = glide == null ? 1 : 0;
    }

    public void PutBack(GameLogic.Die die, int dieIndex, Image place)
    {
        if (_glides.Remove(die, out var glide))
            glide.Body.Destroy();
        if (!IsSeen(dieIndex))
            return;
        var to = area.DieViews[dieIndex];
        var (begin, flat, turn) = (place.Node.World, Die.Resting(die.Value, 0, RowView.DieLean), to.FaceImage.Turn);
        var body = Body(to);
        Move(body.Node, Duration * 0.8, Ease.InOutCubic, t =>
        {
            body.Turn = Quaternion.Slerp(flat, turn, t);
            Put(body.Node, begin, to.Node.World, t, 1, RowView.DieRoom / DieView.Room);
        }, () => { });
    }

    private bool IsSeen(int dieIndex) =>
        dieIndex >= 0 && !animation.UseInstantAnimation && area.DieViews[dieIndex] is { RestAngle: not null, Node.ActiveInTree: true };

    private Die Body(DieView like)
    {
        var node = area.Air.Child("Die").Centre(DieView.Room, DieView.Room);
        node.World = like.Node.World;
        return node.Add(new Die(like.FaceImage.Skin) { Turn = like.FaceImage.Turn });
    }

    private static void Put(Node node, Vector2 from, Vector2 to, float t, float scale, float fromScale = 1)
    {
        var height = MathF.Sin(t * MathF.PI);
        node.World = Vector2.Lerp(from, to, t) + new Vector2(0, Arc * height);
        node.Scale = new Vector2(fromScale + (scale - fromScale) * t + 0.12f * height);
    }

    private static void Move(Node node, double seconds, Ease ease, Action<float> show, Action ended) =>
        Tweening.Of(node, () => 0, show, 1, seconds).Ease(ease).Ended(() =>
        {
            ended();
            node.Destroy();
        });

    private sealed class Glide(Node body)
    {
        public Node Body => body;
        public Image? Place { get; set; }
    }
}
