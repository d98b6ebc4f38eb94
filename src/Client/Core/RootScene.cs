using Components.AdsManagement;
using Components.Analytics;
using Components.Lobby;
using Components.SocialManagement;

namespace Core;

/// <summary>Never seen and never unloaded: its container stands above those of all other scenes.</summary>
[Scene(SceneNames.Root)]
public sealed partial class RootScene : Scene
{
    protected override void Build(Node root)
    {
        root.Add<BuiltInAssetRegistry>();
        root.Add<MainContextView>();
    }

    /// <summary>The installers of everything that several scenes share, in the order in which it is set up.</summary>
    protected override void Install(Bindings bind)
    {
        bind.Install<CoreInstaller>();
        bind.Install<CommonSettings>();
        bind.Install<SoundInstaller>();
        bind.Install<NetworkInstaller>();
        bind.Install<ImageLoadingInstaller>();
        bind.Install<IconSpritesProviderInstaller>();
        bind.Install<AnalyticsInstaller>();
        bind.Install<SocialManagementInstaller>();
        bind.Install<ConnectionManagementInstaller>();
        bind.Install<UnlockableFeaturesInstaller>();
        bind.Install<IntermediateInfoInstaller>();
        bind.Install<LoadablesInstaller>();
        bind.Install<LobbyModelInstaller>();
        bind.Install<AdsManagementInstaller>();
        bind.Install<LeagueConfigsInstaller>();
        bind.Install<VipInstaller>();
        bind.Install<CameraMoverDependenciesInstaller>();
        bind.Install<SharedSequencesInstaller>();
        InstallShop(bind);
        InstallChests(bind);
        InstallLevels(bind);
        InstallSeason(bind);
        InstallTournaments(bind);
        InstallFriends(bind);
        InstallEvents(bind);
        InstallTutorials(bind);
#if DEBUG
        bind.Install<DebugTools.DebugsInstaller>();
#endif
    }

    // What a feature shares with all scenes it installs in its own folder, in a further part of this class:
    // partial void InstallShop(Bindings bind) => bind.Install<ShopSharedModelInstaller>();
    partial void InstallShop(Bindings bind);
    partial void InstallChests(Bindings bind);
    partial void InstallLevels(Bindings bind);
    partial void InstallSeason(Bindings bind);
    partial void InstallTournaments(Bindings bind);
    partial void InstallFriends(Bindings bind);
    partial void InstallEvents(Bindings bind);
    partial void InstallTutorials(Bindings bind);
}
