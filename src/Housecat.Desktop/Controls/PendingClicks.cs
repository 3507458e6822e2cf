using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Housecat.Desktop.Windowing;
using Housecat.Engine.Input;

namespace Housecat.Desktop.Controls;

/// <summary>
/// The button presses that wait in the X event queue. The window library only keeps a button's latest state,
/// so on its own it loses a click that fits between two polls, as a touchpad's tap or a slow drawing makes it.
/// </summary>
internal unsafe partial struct PendingClicks
{
    private const int ButtonPress = 4;

    private int _left;
    private int _middle;
    private int _right;

    /// <summary>Counts them and leaves them in the queue. There are none on other systems.</summary>
    public static PendingClicks Peek()
    {
        var clicks = new PendingClicks();
        if (OperatingSystem.IsLinux() && glXGetCurrentDisplay() is var display and not 0)
            XCheckIfEvent(display, null, &Tally, &clicks);
        return clicks;
    }

    public readonly int Count(MouseButton button) =>
        button switch
        {
            MouseButton.Left => _left,
            MouseButton.Right => _right,
            _ => _middle,
        };

    // Never accepts an event, so the whole queue is walked and none is handed out.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Tally(nint display, ButtonEvent* candidate, PendingClicks* clicks)
    {
        if (candidate->Type != ButtonPress)
            return 0;

        clicks->_left += candidate->Button == 1 ? 1 : 0;
        clicks->_middle += candidate->Button == 2 ? 1 : 0;
        clicks->_right += candidate->Button == 3 ? 1 : 0;
        return 0;
    }

    [LibraryImport(GlLoader.LinuxLibrary)]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport(X11.Library)]
    private static partial int XCheckIfEvent(
        nint display,
        void* accepted,
        delegate* unmanaged[Cdecl]<nint, ButtonEvent*, PendingClicks*, int> predicate,
        PendingClicks* argument
    );

    /// <summary>The two fields we read of a 64-bit XButtonEvent.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct ButtonEvent
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(84)]
        public uint Button;
    }
}
