using System.CommandLine;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Dev.Shots;
using Housecat.Engine;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Input;

namespace Housecat.Dev.Verbs;

/// <summary>Shows how somebody looks in each pose, without playing until it comes up.</summary>
internal sealed class FiguresVerb : IVerb
{
    private readonly Argument<string> _name = new("name")
    {
        Description = "Whose. One of those in FigureStudio.Figures.",
    };
    private readonly Option<DirectoryInfo> _out = new("--out")
    {
        Description = "The folder for the sheets.",
        Required = true,
    };
    private readonly Option<string> _only = new("--only")
    {
        Description = "Only the clips whose name contains this.",
        DefaultValueFactory = _ => "",
    };
    private readonly Option<string[]> _holding = new("--holding")
    {
        Description = "The names of props to show in the hands, such as Broom.",
        DefaultValueFactory = _ => [],
    };

    public Command Describe()
    {
        var command = new Command("figures", "Writes a sheet for each clip of a person or the dog, as a cat sees it.")
        {
            _name,
            _out,
            _only,
            _holding,
        };
        _name.AcceptOnlyFromAmong([.. FigureStudio.Figures.Keys]);
        command.SetAction(Run);
        return command;
    }

    private void Run(ParseResult arguments)
    {
        using var host = new GameHost(
            new WindowOptions
            {
                IsHidden = true,
                Width = PropStudio.Width,
                Height = PropStudio.Height,
            },
            new RuntimeOptions { InputSource = new ScriptedInput() }
        );
        host.Runtime.Graphics.Quality = Quality.Best;
        var (name, folder) = (arguments.GetRequiredValue(_name), arguments.GetRequiredValue(_out));
        folder.Create();
        var studio = new FigureStudio(host.Runtime, name, arguments.GetRequiredValue(_holding));
        foreach (var (clip, pictures) in studio.TakeAll(arguments.GetRequiredValue(_only)))
        {
            var path = Path.Combine(folder.FullName, $"{name}-{clip.Replace(' ', '-')}.png");
            File.WriteAllBytes(path, PropStudio.Sheet(pictures).EncodePng());
            Console.WriteLine(path);
        }
    }
}
