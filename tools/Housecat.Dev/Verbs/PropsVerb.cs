/*
 * Builds the prop templates whose names match, photographs each one alone and writes the pictures
 * out in numbered sheets. Run sets the game up without quests, moves to an empty scene of its own
 * and lets PropStudio do the photographing and the layout. Names are checked before the host is
 * opened, so a wrong one fails quickly.
 */
using System.CommandLine;
using Housecat.Content;
using Housecat.Content.Kit;
using Housecat.Desktop;
using Housecat.Dev.Shots;

namespace Housecat.Dev.Verbs;

/// <summary>Shows prop templates side by side, without placing them in a scene.</summary>
internal sealed class PropsVerb : IVerb
{
    private const string Studio = "Studio";

    private readonly Argument<string[]> _names = new("names")
    {
        Description = "Parts of template names, such as Crockery or Seats.Sofa. None shows them all.",
    };
    private readonly Option<DirectoryInfo> _out = PictureOptions.Folder("sheets");

    public Command Describe()
    {
        var command = new Command("props", "Writes sheets of pictures of prop templates, with their triangle counts.")
        {
            _names,
            _out,
        };
        command.SetAction(arguments => Run(arguments.GetValue(_names) ?? [], arguments.GetRequiredValue(_out)));
        return command;
    }

    private static void Run(string[] names, DirectoryInfo folder)
    {
        var templates = PropCatalogue
            .Templates.Where(template =>
                names.Length == 0 || names.Any(name => template.Key.Contains(name, StringComparison.OrdinalIgnoreCase))
            )
            .ToList();
        if (templates.Count == 0)
            throw new HostException("no template has such a name. Each of its parameters needs a default.");

        using var host = PropStudio.Open();
        var runtime = host.Runtime;
        HousecatGame.Prepare(runtime, quests: () => []);
        // Registers a scene that builds nothing, so that no furniture of a real one gets into the
        // pictures.
        runtime.Scenes.Register(Studio, _ => { });
        runtime.Scenes.Load(Studio);
        host.Step(1);
        // The studio's floor holds nothing up: loose things would be gone before their picture is taken.
        runtime.Physics.Gravity = default;

        // Nothing is built yet: Select is lazy, and each prop is made and photographed only when
        // the loop below asks for it. The host must therefore stay open until the loop is done.
        var pictures = templates.Select(template => PropStudio.Photograph(runtime, template.Key, template.Value()));
        // Chunk gathers one sheet's worth at a time, so each sheet is written before the next
        // one's props are built. With 20 to a sheet, 45 props give Props-1, Props-2 and a Props-3
        // of 5.
        foreach (var (index, page) in pictures.Chunk(PropStudio.PerSheet).Index())
            PropStudio.WriteSheet(folder, $"Props-{index + 1}", page);
    }
}
