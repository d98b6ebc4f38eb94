namespace Components.Rules;

public sealed class RulesInstaller(RulesView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<RulesPresenter>().AsAll();
        bind.Single<CloseRulesCommand>().With(bind.SceneName);
        bind.On<HardwareBackPressSignal>().Closes<CloseRulesCommand>();
        // Each visit begins at the top.
        bind.On<ActivateSceneSignal>().Here().Calls<RulesView>((rules, _) => rules.Pages.Normalized = Vector2.One);
    }
}

public sealed class RulesPresenter(RulesView view, Signals signalBus) : IInitialize
{
    public void Initialize() => view.BackButton.Clicked += () => signalBus.Fire(HardwareBackPressSignal.Instance);
}

public sealed class CloseRulesCommand(SceneTransitionController scenes, string sceneName) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Rules;

    public override ExecutionResult Execute()
    {
        scenes.Deactivate(sceneName, false);
        return ExecutionResult.Success;
    }
}
