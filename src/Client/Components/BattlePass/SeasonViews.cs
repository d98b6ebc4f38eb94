namespace Components.BattlePass;

/// <summary>What a season holds, before its harbour.</summary>
public sealed class SeasonPreview : BlueprintView
{
    public const float Width = 964;
    public const float Height = 370;

    protected override void Build(Blueprint blueprint)
    {
        Node.Size = new Vector2(Width, Height);
        Node.Add(new Clip { Radius = 40 });
        Node.Child("Ground").Fill().Add(new Image { Sprite = blueprint.Picture("ground"), Covers = true });
        Node.Child("Rewards").Fill().Picture(blueprint.Picture("rewards"));
        Node.Child("Frame").Fill().Panel(SeasonPlates.StageFrame);
    }
}

/// <summary>The host with what is to be won.</summary>
public sealed class SeasonCharacter : BlueprintView
{
    public const float Width = 860;
    public const float Height = 470;

    protected override void Build(Blueprint blueprint)
    {
        Node.Size = new Vector2(Width, Height);
        Node.Child("Prize").Fasten(Anchors.Right, -220, -80, 420, 280).Picture(blueprint.Picture("prize"));
        var host = Node.Child("Host").Fasten(Anchors.Left, 235, 0, Height, Height).Figure(blueprint.Value("figure", Figures.Mascot.File), Figures.Mascot.Idle);
        var idle = blueprint.Value("then", Figures.Mascot.Idle);
        host.Play(blueprint.Value("first", Figures.Mascot.Wave), ended: () => host.Play(idle, loop: true));
    }
}

public static class SeasonViewBuilding
{
    /// <summary>Puts a view of the season in the middle of its place.</summary>
    public static void PutInto(this Node view, Node place)
    {
        view.SetParent(place, keepPlace: false);
        view.Centre(view.Size.X, view.Size.Y);
    }
}
