using System.Diagnostics;

namespace Housecat.Desktop.Hosting;

/// <summary>Hands a web address to the user's browser.</summary>
internal static class SystemBrowser
{
    public static void Open(Uri address) =>
        Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
}
