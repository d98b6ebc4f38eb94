namespace Core;

public sealed class SoundInstaller : Installer
{
    public override void Install(Bindings bind) => bind.Single<ISoundPlayer, SoundPlayer>();
}
