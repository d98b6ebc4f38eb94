namespace Core;

public static class SoundBuilding
{
    /// <summary>Gives a button its sound. One whose flow plays a sound by itself has none.</summary>
    public static PushButton Sounding(this PushButton button, Sounds sound = Sounds.ButtonClick)
    {
        button.Node.Add(new PlaySoundComponent(sound));
        return button;
    }
}
