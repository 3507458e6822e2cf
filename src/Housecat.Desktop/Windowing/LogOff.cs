using System.Runtime.InteropServices;

namespace Housecat.Desktop.Windowing;

/// <summary>
/// Windows tells a window that the user logs off, and ends the process once it has answered. The window library answers
/// at once, so we answer before it.
/// </summary>
internal static unsafe partial class LogOff
{
    private const int WindowProcedure = -4;
    private const uint EndSession = 0x16;

    private static nint _library;
    private static Action? _end;

    /// <summary>
    /// Calls <paramref name="end"/> from within <see cref="GameWindow.TryTakeEvent"/>, and then ends the process.
    /// </summary>
    public static void Watch(GameWindow window, Action end)
    {
        _end = end;
        delegate* unmanaged<nint, uint, nint, nint, nint> answer = &Answer;
        _library = SetWindowLongPtrW(window.Handle, WindowProcedure, (nint)answer);
    }

    [UnmanagedCallersOnly]
    private static nint Answer(nint window, uint message, nint isCertain, nint reason)
    {
        if (message != EndSession || isCertain == 0)
            return CallWindowProcW(_library, window, message, isCertain, reason);

        _end!();
        Environment.Exit(0);
        return 0;
    }

    [LibraryImport("user32.dll")]
    private static partial nint SetWindowLongPtrW(nint window, int index, nint value);

    [LibraryImport("user32.dll")]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint word, nint number);
}
