using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Housecat.Desktop.Windowing;

/// <summary>Keeps the window library quiet, and ends the process with a clear line when it gets no context.</summary>
internal static unsafe class WindowLibraryLog
{
    public static void Install()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&OnMessage);
    }

    // After this warning the library goes on to call OpenGL and crashes. No exception can cross its frames.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnMessage(int level, sbyte* format, sbyte* arguments)
    {
        if (
            MemoryMarshal.CreateReadOnlySpanFromNullTerminated((byte*)format).StartsWith("GLFW: Failed to initialize"u8)
        )
            Environment.Exit(
                new HostException("no window with OpenGL 3.3 could be opened. Check the graphics driver.").Report()
            );
    }
}
