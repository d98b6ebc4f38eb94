namespace Components.Common;

/// <summary>Gives a row so much room at its sides that its first and last item can stand in the middle of the window.</summary>
public sealed class PaddingSetterComponent(Line layoutGroup, Node parentField, Node item) : Component
{
    public bool OnStart { get; init; } = true;
    public int MinBound { get; init; }

    /// <returns>The room on either side.</returns>
    public int RecalculatePadding() => layoutGroup.PadSides((int)Math.Max((parentField.Size.X - item.SizeDelta.X) / 2, MinBound));

    protected override void Start()
    {
        if (OnStart)
            RecalculatePadding();
    }
}

/// <summary>Puts a row that is shorter than its window into the middle.</summary>
public sealed class ContentCentererComponent(Node parentField, Node contentField, Line layoutGroup) : Component
{
    public bool OnStart { get; init; } = true;
    public int MinBound { get; init; }

    /// <inheritdoc cref="PaddingSetterComponent.RecalculatePadding"/>
    public int CenterContent()
    {
        var (room, width) = (parentField.Size.X, contentField.Size.X - layoutGroup.Padding.Along(0));
        var padding = layoutGroup.PadSides(room < width ? 0 : (int)Math.Max((room - width) / 2, MinBound));
        layoutGroup.LayNow();
        return padding;
    }

    /// <summary>For a row that has just got other items.</summary>
    public async Task CenterContentAfterUpdate()
    {
        await GameLoop.Current.Clock.NextFrame(Life);
        CenterContent();
    }

    protected override void Start()
    {
        if (OnStart)
            CenterContentAfterUpdate().Detach();
    }
}

file static class Padding
{
    public static int PadSides(this Line row, int padding)
    {
        row.Padding = row.Padding with { Left = padding, Right = padding };
        return padding;
    }
}
