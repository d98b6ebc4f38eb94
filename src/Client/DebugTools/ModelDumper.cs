namespace DebugTools;

public sealed class DumpModelsSignal;

/// <summary>Writes what the client's models hold to the log.</summary>
public sealed class ModelDumper
{
    private readonly Dictionary<string, object> _models = [];

    public void Register(string name, object model) => _models[name] = model;

    public void Dump()
    {
        foreach (var (name, model) in _models)
            Debug.Log($"{name}: {string.Join(", ", model.GetType().GetProperties()
                .Where(p => p.GetIndexParameters().Length == 0 && !p.GetMethod!.IsStatic)
                .Select(p => $"{p.Name} = {p.GetValue(model)}"))}");
    }
}

/// <summary>Has a model written with the others.</summary>
public sealed class ModelDumpRegistrator<T>(ModelDumper dumper, T model) : IInitialize where T : notnull
{
    public void Initialize() => dumper.Register(model.GetType().Name, model);
}
