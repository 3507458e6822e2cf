using System.Runtime.InteropServices;

namespace Housecat.Desktop.OpenGL;

/// <summary>
/// What a software renderer has freed. On Linux the C library keeps much of it for later, and after a few scenes that
/// is as much as a scene needs.
/// </summary>
internal static partial class FreedMemory
{
    public static void ReturnToSystem()
    {
        if (OperatingSystem.IsLinux())
            Trim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint bytesToKeep);
}
