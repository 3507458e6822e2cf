/*
 * Turns the arguments into a data folder and a log level, runs the game with them and returns the
 * exit code. Main only parses and decides where the answer of the command line goes: to the
 * console, or to a message box when there is none. Play then builds the host, starts the game on
 * its runtime and stays in Run until the end.
 */
using System.CommandLine;
using Housecat.Content;
using Housecat.Content.Locations.Splash;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Engine;
using Housecat.Engine.Logging;
using Housecat.Engine.Storage;

namespace Housecat.Desktop;

/// <summary>Reads the command line and plays the game.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        var dataFolder = new Option<DirectoryInfo>("--data-dir")
        {
            Description = "The folder that holds the saved game and the settings.",
            HelpName = "folder",
            DefaultValueFactory = _ => new DirectoryInfo(DataFolder.DefaultPath),
        };
        var verbose = new Option<bool>("--verbose") { Description = "Also log what goes as planned." };
        var command = new RootCommand("Housecat: be a cat, and knock things over.") { dataFolder, verbose };
        // Runs only when the arguments parse and ask for no help. The number from Play becomes the
        // result of Invoke.
        command.SetAction(arguments =>
            Play(arguments.GetRequiredValue(dataFolder).FullName, arguments.GetValue(verbose))
        );
        if (!Dialogue.IsNeeded)
            return command.Parse(args).Invoke();

        using var answer = new StringWriter();
        // Help and parse errors share one writer, so either fills the box. Text that stays empty
        // opens none.
        var code = command.Parse(args).Invoke(new InvocationConfiguration { Output = answer, Error = answer });
        if (answer.ToString() is { Length: > 0 } text)
            Dialogue.Show(text);
        return code;
    }

    private static int Play(string dataFolder, bool isVerbose)
    {
        // Declared outside the try, so it outlives the host and is still open while a failure is
        // reported.
        using var console = new ConsoleLog { IsVerbose = isVerbose };
        var options = new RuntimeOptions
        {
            DataFolder = dataFolder,
            LogSink = console,
            Seed = Random.Shared.Next(),
            IsRealTime = true,
            Browser = SystemBrowser.Open,
        };

        try
        {
            SystemLibraries.RequireFonts();
            using var host = new GameHost(new WindowOptions { Icon = Logo.PaintIcon() }, options);
            HousecatGame.Start(host.Runtime);
            host.Run();
            return 0;
        }
        catch (HostException failure)
        {
            return failure.Report();
        }
    }
}
