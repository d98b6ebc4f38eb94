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

    private long _done;

    /// <summary>Belongs into each still moment.</summary>
    public void Rest()
    {
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated - _done < Much)
            return;
        _done = allocated;
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
        // What pictures and letters no longer need stays with the program otherwise.
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _))
            _ = GiveBack(0);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int GiveBack(nint kept);
}
