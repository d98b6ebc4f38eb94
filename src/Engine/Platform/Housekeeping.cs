using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Tidies up memory while nothing moves. Left to itself the runtime does it in the middle of a movement, and a player sees
/// that frames are missing.
/// </summary>
public sealed partial class Housekeeping
{
    /// <summary>Worth a pause that nobody notices.</summary>
    private const long Much = 8 << 20;

    /// <summary>Native memory that is free but kept until a still moment, and the largest piece that can be kept.</summary>
    private const int Kept = 64 << 20, Largest = 32 << 20;

    private const int TrimThreshold = -1, MapThreshold = -3;

    private long _done;

    /// <summary>
    /// Pictures come and go while things move. Fresh memory from the system takes them longer than the drawing, so what they
    /// give back stays with the program until then.
    /// </summary>
    public static void Begin()
    {
        if (!CanGiveBack)
            return;
        _ = SetMemory(MapThreshold, Largest);
        _ = SetMemory(TrimThreshold, Kept);
    }

    /// <summary>Belongs into each still moment.</summary>
    public void Rest()
    {
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated - _done < Much)
            return;
        _done = allocated;
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
        // What pictures and letters no longer need stays with the program otherwise.
        if (CanGiveBack)
            _ = GiveBack(0);
    }

    private static bool CanGiveBack => OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetMemory(int what, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int GiveBack(nint kept);
}
