using System.Runtime.InteropServices;

namespace Housecat.Desktop.Windowing;

/// <summary>Asks the X server directly whether a window can open, since the window library crashes when it cannot.</summary>
internal static partial class X11
{
    public const string Library = "libX11.so.6";

    /// <summary>Never closed: an X server resets when its last client leaves, and meanwhile turns the window away.</summary>
    private static nint _connection;

    public static void RequireDisplay()
    {
        if (_connection != 0)
            return;

        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name))
            throw new HostException("there is no display to open a window on (DISPLAY is not set).");
        if (!NativeLibrary.TryLoad(Library, out _))
            throw new HostException($"{Library} is not installed, so no window can open.");

        _connection = XOpenDisplay(name);
        if (_connection == 0)
            throw new HostException($"the display \"{name}\" cannot be opened.");
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);
}
