using System.Runtime.InteropServices;

namespace Housecat.Desktop.Windowing;

/// <summary>What a Linux desktop has, and a bare system may lack.</summary>
internal static class SystemLibraries
{
    private static readonly (string Name, string Package)[] Needed =
    [
        ("libfontconfig.so.1", "libfontconfig1"),
        ("libX11.so.6", "libx11-6"),
        ("libXext.so.6", "libxext6"),
        ("libXi.so.6", "libxi6"),
        ("libGL.so.1", "libgl1"),
    ];

    /// <summary>Without the first no picture can be painted, not even the window's icon.</summary>
    /// <exception cref="HostException">It is missing.</exception>
    public static void RequireFonts()
    {
        if (OperatingSystem.IsLinux() && !IsThere(Needed[0].Name))
            throw new HostException(DescribeMissing()!);
    }

    /// <summary>One line for the player, or null when they are all there.</summary>
    public static string? DescribeMissing()
    {
        var missing = OperatingSystem.IsLinux() ? Array.FindAll(Needed, library => !IsThere(library.Name)) : [];
        return missing.Length == 0
            ? null
            : $"this system lacks {string.Join(", ", missing.Select(library => library.Name))}. "
                + $"On Debian and Ubuntu, install {string.Join(" ", missing.Select(library => library.Package))}.";
    }

    private static bool IsThere(string name) => NativeLibrary.TryLoad(name, out _);
}
