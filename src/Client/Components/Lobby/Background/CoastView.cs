namespace Components.Lobby;

/// <summary>Either side of the bay takes longer to draw than the bay itself: a window as narrow as a phone does without them.</summary>
public sealed class CoastView(float bayWidth, params Node[] sides) : Component
{
    protected override void Wake()
    {
        GameLoop.Current.View.Resized.Subscribe(_ => ShowSides()).RegisterTo(Life);
        ShowSides();
    }

    private void ShowSides()
    {
        var areSeen = GameLoop.Current.View.Size.X > bayWidth * Node.Scale.X + 1;
        foreach (var side in sides)
            side.Active = areSeen;
    }
}
