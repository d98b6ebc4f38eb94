namespace Core;

/// <summary>Lets the button on the same node be heard.</summary>
public sealed class PlaySoundComponent(Sounds sound) : Component
{
    private ISoundPlayer? _soundPlayer;

    [Inject]
    public void Construct(ISoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    public void OnClick() => _soundPlayer?.Play(sound);

    protected override void Wake() => Node.Need<Button>().Clicked += OnClick;
}
