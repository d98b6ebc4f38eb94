using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class BuildTests
{
    /// <summary>The SDKs that Ubuntu, Fedora and Arch build themselves call the system by its own name. Packages know it as "linux" only.</summary>
    [Fact]
    public void Native_libraries_come_with_any_SDK()
    {
        var project = Path.Combine(Folder(), "../../src/Engine/Engine.csproj");
        using var build = Process.Start(new ProcessStartInfo("dotnet",
        [
            "msbuild", project, "-t:ResolvePackageAssets", "-getItem:RuntimeTargetsCopyLocalItems",
            "-p:NETCoreSdkRuntimeIdentifier=ubuntu.26.04-x64", "-p:DisablePackageAssetsCache=true",
        ])
        {
            RedirectStandardOutput = true,
        })!;
        var libraries = build.StandardOutput.ReadToEnd().Replace(@"\\", "/");
        Assert.All(["SDL3", "SkiaSharp", "HarfBuzzSharp"], library => Assert.Matches($"native/(lib)?{library}\\.", libraries));
    }

    private static string Folder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
