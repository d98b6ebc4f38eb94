using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Client.Tests;

public sealed class OneClockTests
{
    private static readonly string[] _machineTime =
        ["Task.Delay", "Task.Run", "Thread.Sleep", "DateTime.get_Now", "DateTime.get_UtcNow", "DateTimeOffset.get_Now", "DateTimeOffset.get_UtcNow", "Random.get_Shared"];

    /// <summary>With any of these a journey would go another way each time: the game waits with its <see cref="Clock"/>.</summary>
    [Fact]
    public void The_client_goes_by_no_time_but_the_games()
    {
        using var file = new PEReader(File.OpenRead(typeof(SceneNames).Assembly.Location));
        var code = file.GetMetadataReader();
        var used = code.MemberReferences.Select(code.GetMemberReference)
            .Where(member => member.Parent.Kind == HandleKind.TypeReference)
            .Select(member => $"{code.GetString(code.GetTypeReference((TypeReferenceHandle)member.Parent).Name)}.{code.GetString(member.Name)}");

        Assert.Empty(used.Intersect(_machineTime));
    }
}
