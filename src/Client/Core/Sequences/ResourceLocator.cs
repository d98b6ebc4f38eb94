namespace Core.Sequences;

public interface IResourceProvider<T>
{
    T Get();
}

public interface IResourceAssigner<T>
{
    void Assign(IResourceProvider<T> provider);
}

/// <summary>
/// Leads from one scene to a thing that lives in another. The scene that has it names itself when it is built; whoever
/// wants it makes sure that this scene is loaded and then asks here.
/// </summary>
public sealed class ResourceLocator<T> : IResourceAssigner<T>, IResourceProvider<T>
{
    private IResourceProvider<T>? _provider;

    public void Assign(IResourceProvider<T> provider) => _provider = provider;

    public T Get() => _provider != null
        ? _provider.Get()
        : throw new NullReferenceException($"Provider for type {typeof(T).FullName} is not set.");

    /// <summary>Hands out one object for as long as its scene is loaded.</summary>
    public sealed class ScopedSingletonInstanceProvider(T value) : IDisposable, IResourceProvider<T>
    {
        private T? _value = value;

        public void Dispose() => _value = default;
        public T Get() => _value!;
    }
}
