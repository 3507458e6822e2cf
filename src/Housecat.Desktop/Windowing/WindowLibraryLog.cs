using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Housecat.Desktop.Windowing;

/// <summary>Keeps the window library quiet, and ends the process with a clear line when it gets no context.</summary>
internal static unsafe class WindowLibraryLog
{
    /// <summary>How the messages begin that say: no OpenGL, too old a version, no pixel format, no window.</summary>
    private static readonly string[] FatalMessages =
    [
        "GLFW: Error: 65542",
        "GLFW: Error: 65543",
        "GLFW: Error: 65545",
        "GLFW: Failed to initialize",
    ];

    /// <summary>Runs <paramref name="open"/> under watch. From then on the library says nothing.</summary>
    public static void Watch(Action open)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&OnMessage);
        open();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
    }

    // After such a message the library carries on and crashes, and no exception can cross its frames.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnMessage(int level, sbyte* format, sbyte* arguments)
    {
        var message = Raylib_cs.Logging.GetLogMessage((nint)format, (nint)arguments);
        if (FatalMessages.Any(start => message.StartsWith(start, StringComparison.Ordinal)))
            Environment.Exit(
                new HostException("no window with OpenGL 3.3 could be opened. Check the graphics driver.").Report()
            );
    }
}
