using Housecat.Desktop.Windowing;

namespace Housecat.Desktop;

internal static class Program
{
    private static int Main()
    {
        try
        {
            using var window = GameWindow.Open(new WindowOptions());
            while (!window.IsCloseRequested)
            {
                window.PollEvents();
                window.Present();
            }
            return 0;
        }
        catch (HostException failure)
        {
            return failure.Report();
        }
    }
}
