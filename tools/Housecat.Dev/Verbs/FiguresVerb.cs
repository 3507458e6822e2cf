/*
 * Photographs one figure in its clips and writes a sheet of pictures for each clip. Run borrows
 * the hidden window and the sheet layout from PropStudio, while FigureStudio poses the figure and
 * yields a set of pictures per clip.
 */
using System.CommandLine;
using Housecat.Dev.Shots;

namespace Housecat.Dev.Verbs;

/// <summary>Shows how somebody looks in each pose, without playing until it comes up.</summary>
internal sealed class FiguresVerb : IVerb
{
    private readonly Argument<string> _name = new("name")
    {
        Description = "Whose. One of those in FigureStudio.Figures.",
    };
    private readonly Option<DirectoryInfo> _out = PictureOptions.Folder("sheets");
    private readonly Option<string> _only = PictureOptions.Only("clips");
    private readonly Option<string[]> _holding = new("--holding")
    {
        Description = "The names of props to show in the hands, such as Broom.",
        DefaultValueFactory = _ => [],
    };
    /// <summary>
    /// Has no default, so it reaches the studio as null when left out, unlike the props to hold,
    /// which become an empty array.
    /// </summary>
    private readonly Option<string> _closeTo = new("--close-to")
    {
        Description = "A bone to show from a paw's length, such as RightHand.",
    };

    public Command Describe()
    {
        var command = new Command("figures", "Writes a sheet for each clip of a person or the dog, as a cat sees it.")
        {
            _name,
            _out,
            _only,
            _holding,
            _closeTo,
        };
        // A name outside the studio's figures is refused while the arguments are parsed, before
        // any window is opened.
        _name.AcceptOnlyFromAmong([.. FigureStudio.Figures.Keys]);
        command.SetAction(Run);
        return command;
    }

    private void Run(ParseResult arguments)
    {
        using var host = PropStudio.Open();
        var (name, folder) = (arguments.GetRequiredValue(_name), arguments.GetRequiredValue(_out));
        var studio = new FigureStudio(
            host.Runtime,
            name,
            arguments.GetRequiredValue(_holding),
            arguments.GetValue(_closeTo)
        );
        // The clip's name becomes part of the file's, with hyphens for spaces, so "Look Up" ends
        // in "-Look-Up". Clips are chosen by the part of a name given with --only.
        foreach (var (clip, pictures) in studio.TakeAll(arguments.GetRequiredValue(_only)))
            PropStudio.WriteSheet(folder, $"{name}-{clip.Replace(' ', '-')}", pictures);
    }
}
