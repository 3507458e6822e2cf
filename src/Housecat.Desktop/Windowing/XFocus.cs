using System.Runtime.InteropServices;

namespace Housecat.Desktop.Windowing;

/// <summary>Decides which window of an X server has the keyboard.</summary>
internal static partial class XFocus
{
    private const string Library = "libX11.so.6";
    private const int RevertToParent = 2;
    private const nint CurrentTime = 0;

    public static void Give(nint display, nint window)
    {
        // The window may have gone from view since.
        using var errors = new XErrors();
        XSetInputFocus(display, window, RevertToParent, CurrentTime);
        XSync(display, 0);
    }

    [LibraryImport(Library)]
    private static partial void XSetInputFocus(nint display, nint window, int revertTo, nint time);

    [LibraryImport(Library)]
    private static partial void XSync(nint display, int discardsEvents);
}
