namespace Engine;

/// <summary>Shows one body that can be turned: a die, a cup.</summary>
public sealed class Showcase : Body
{
    public Model? Model { get; set => Set(ref field, value); }

    protected override Model? Shape => Model;

    protected internal override void Draw(Painter painter)
    {
        // It comes a moment later rather than hold up the whole screen.
        if (!painter.IsPreparing && GameLoop.Current.HasHelpers && Model is { IsReady: false } model)
        {
            model.PrepareAll();
            painter.Moves();
            return;
        }
        base.Draw(painter);
    }
}
