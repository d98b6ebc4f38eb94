
namespace Core.Sequences;

public static class ContainerExtensions
{
    /// <summary>Lets the scenes below hand things of this type to each other; see <see cref="Provides{T}"/>.</summary>
    public static void RegisterResourceLocator<T>(this Bindings bind) =>
        bind.Single<ResourceLocator<T>>().As(typeof(IResourceAssigner<T>), typeof(IResourceProvider<T>));

    /// <summary>Hands this scene's object of that type to the locator above, for as long as the scene is loaded.</summary>
    public static void Provides<T>(this Bindings bind) => bind.Single<IDisposable>(container =>
    {
        var provider = new ResourceLocator<T>.ScopedSingletonInstanceProvider(container.Get<T>());
        var locator = container.Find<IResourceAssigner<T>>()
            ?? throw new NullReferenceException($"No resource locator for {typeof(T).FullName} was found. Create one with RegisterResourceLocator in a container above.");
        locator.Assign(provider);
        return provider;
    }).AtOnce();

    /// <summary>Runs the scene's main sequence for as long as the scene is shown.</summary>
    public static void RunsWhileShown<TStarter>(this Bindings bind) where TStarter : ISequenceStarterServiceSystem
    {
        bind.Single<ISequenceStarterServiceSystem, TStarter>();
        bind.On<SceneActivatedSignal>().Here().Calls<ISequenceStarterServiceSystem>((starter, _) => starter.StartSequence());
        bind.On<SceneDeactivatedSignal>().Here().Calls<ISequenceStarterServiceSystem>((starter, _) => starter.EndSequence());
    }
}
