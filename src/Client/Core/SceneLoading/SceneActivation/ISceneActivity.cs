namespace Core;

/// <summary>How a scene shows and hides itself. Every scene that is shown has one.</summary>
public interface ISceneActivity
{
    /// <param name="value">True shows, false hides.</param>
    /// <param name="onComplete">Called once the change has finished.</param>
    /// <param name="immediately">The end state without animation.</param>
    void SetActivity(bool value, Action? onComplete = null, bool immediately = false);
}
