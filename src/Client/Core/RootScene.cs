using Components.AdsManagement;
using Components.Analytics;
using Components.Lobby;
using Components.SocialManagement;
using Components.TutorialSuggestion;

namespace Core;

/// <summary>Never seen and never unloaded: its container stands above those of all other scenes.</summary>
[Scene(SceneNames.Root)]
public sealed class RootScene : Scene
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
        bind.Install<TutorialCompletionInstaller>();
#if DEBUG
        bind.Install<DebugTools.DebugsInstaller>();
#endif
    }
}
