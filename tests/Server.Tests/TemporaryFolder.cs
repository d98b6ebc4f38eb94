namespace Server.Tests;

internal sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("dobrix-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
