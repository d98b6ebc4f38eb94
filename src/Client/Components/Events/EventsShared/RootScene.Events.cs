using Components.Events;

namespace Core;

public sealed partial class RootScene
{
    partial void InstallEvents(Bindings bind) => bind.Install<EventsSharedInstaller>();
}
