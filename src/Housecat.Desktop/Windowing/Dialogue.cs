using System.Runtime.InteropServices;
using SDL;

namespace Housecat.Desktop.Windowing;

/// <summary>What a console would say, for a game that Windows started without one.</summary>
internal static unsafe partial class Dialogue
{
    public static bool IsNeeded => OperatingSystem.IsWindows() && GetConsoleWindow() == 0;

    /// <summary>Returns once the player has closed it.</summary>
    public static void Show(string text) =>
        SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, "Housecat", text, null);

    [LibraryImport("kernel32.dll")]
    private static partial nint GetConsoleWindow();
}
