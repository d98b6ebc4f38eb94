namespace Engine;

/// <summary>Changes how the image on the same node looks.</summary>
public abstract class Effect : Component
{
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsOn)
            Node.Redraw();
    }
}
