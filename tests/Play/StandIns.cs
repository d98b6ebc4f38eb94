using Components.ConnectionManagement;
using Components.CreateGame;
using Components.Lobby;
using Components.LoginScreen;
using Protocol;

namespace Play;

/// <summary>Small screens in place of those that aren't built yet. Where the client has its own, they stay away.</summary>
internal static class StandIns
{
    public static TestPlayer WithLobby(this TestPlayer player)
    {
        foreach (var (name, scene) in new[]
        {
            (SceneNames.Lobby_Main, typeof(Lobby)), (SceneNames.Lobby_Bars, typeof(Screen)), (SceneNames.SelectGameScene, typeof(Tables)),
        })
            if (!player.Game.Scenes.Known.Contains(name))
                player.Game.Scenes.Register(name, scene);
        return player;
    }

    private class Screen : Scene
    {
        private FadeOutActivity _activity = null!;

        protected override void Build(Node root)
        {
            var canvas = root.Canvas(Layers.Screens);
            _activity = root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas));
            root.Add(new DefaultSceneActiveState(_activity));
        }

        protected override void Install(Bindings bind) => bind.Install(new SceneSetupInstaller(_activity));
    }

    private sealed class Lobby : Screen
    {
        protected override void Install(Bindings bind)
        {
            base.Install(bind);
            bind.Single<HandleInfoCommand>();
            bind.Single<OnNetworkMasterEventRunner<HandleInfoCommand>>().AsInterfaces().With(NetworkCodes.Master.Info);
            bind.On<SceneActivatedSignal>().Here().Calls<IConnectionTasks>((tasks, _) => tasks.JoinLobby());
            bind.On<SceneActivatedSignal>().Here().Runs<HandleInfoCommand>();
            bind.On<LogoutSignal>().Runs<MoveToLoginScreenAfterLogoutChain>();
        }
    }

    private sealed class Tables : Screen
    {
        protected override void Install(Bindings bind)
        {
            base.Install(bind);
            bind.Install<RoomCreationInstaller>();
        }
    }
}
