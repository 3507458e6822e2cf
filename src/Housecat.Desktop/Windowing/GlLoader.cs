using System.Runtime.InteropServices;

namespace Housecat.Desktop.Windowing;

/// <summary>Finds OpenGL entry points in the system's own library.</summary>
internal static partial class GlLoader
{
    public const string LinuxLibrary = "libGL.so.1";
    private const string WindowsLibrary = "opengl32.dll";
    private const string MacLibrary = "/System/Library/Frameworks/OpenGL.framework/OpenGL";

    /// <summary>The function's address, or zero. A context must be current.</summary>
    public static nint Find(string name)
    {
        if (OperatingSystem.IsMacOS())
            return FindExport(MacLibrary, name);
        if (!OperatingSystem.IsWindows())
            return glXGetProcAddressARB(name);

        // Windows exports OpenGL 1.1 directly and leaves the rest to the driver.
        var export = FindExport(WindowsLibrary, name);
        return export != 0 ? export : wglGetProcAddress(name);
    }

    private static nint FindExport(string library, string name) =>
        NativeLibrary.TryGetExport(NativeLibrary.Load(library), name, out var address) ? address : 0;

    [LibraryImport(LinuxLibrary, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint glXGetProcAddressARB(string name);

    [LibraryImport(WindowsLibrary, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint wglGetProcAddress(string name);
}
