/*
 * Writes the icon in two formats, one for each system, into a folder of the caller's choice.
 * IconFile makes the bytes.
 */
using System.CommandLine;
using Housecat.Dev.Shots;

namespace Housecat.Dev.Verbs;

/// <summary>Writes the window's icon as the files that Windows and macOS show a program by.</summary>
internal sealed class IconsVerb : IVerb
{
    private readonly Option<DirectoryInfo> _out = PictureOptions.Folder("icons");

    public Command Describe()
    {
        var command = new Command("icons", "Writes the program's icon for Windows and macOS.") { _out };
        command.SetAction(arguments =>
        {
            var folder = arguments.GetRequiredValue(_out);
            // Makes the folder if it is missing, since writing a file into it would otherwise
            // fail; an existing one is left as it is.
            folder.Create();
            File.WriteAllBytes(Path.Combine(folder.FullName, "Housecat.ico"), IconFile.ForWindows());
            File.WriteAllBytes(Path.Combine(folder.FullName, "Housecat.icns"), IconFile.ForMac());
        });
        return command;
    }
}
