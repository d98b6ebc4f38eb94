namespace Kit;

/// <summary>Scales its node, which has the size it was drawn for, until it covers its parent: for backdrops of several parts.</summary>
public sealed class Cover : Component
{
    protected override void Wake()
    {
        GameLoop.Current.View.Resized.Subscribe(_ => Stretch()).RegisterTo(Life);
        Stretch();
    }

    private void Stretch()
    {
        var room = Node.Parent!.Size / Node.Size;
        Node.Scale = new Vector2(Math.Max(room.X, room.Y));
    }
}
