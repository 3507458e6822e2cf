/*
 * Subtracts the component types seen in scenes from the concrete ones that the game's assembly
 * declares, and returns the rest as text, grouped by namespace and sorted. Describe does the sum
 * and AppendWrapped breaks the lines.
 */
using System.Text;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Startup;

namespace Housecat.Dev.Checks;

/// <summary>Lists the game's components that no scene holds, a feature folder to a paragraph.</summary>
internal static class UnusedKinds
{
    private const int LineWidth = 120;
    private const string Indent = "   ";

    public static string Describe(IEnumerable<Type> seen)
    {
        var game = typeof(GlobalInstaller).Assembly;
        // A seen type also vouches for its bases, so a concrete base class isn't listed when a
        // scene holds just its subclass.
        var unused = game.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Component)))
            .Except(seen.SelectMany(WithItsBases))
            .ToArray();

        var text = new StringBuilder().AppendLine($"In no scene: {unused.Length} kinds");
        foreach (var folder in unused.GroupBy(type => type.Namespace!).OrderBy(folder => folder.Key))
        {
            // Cuts the assembly's name and the dot after it: Housecat.Game.Props.Breaking becomes
            // Props/Breaking.
            var path = folder.Key[(game.GetName().Name!.Length + 1)..].Replace('.', '/');
            AppendWrapped(text, $"  {path}:", folder.Select(type => type.Name).Order());
        }

        return text.ToString();
    }

    private static IEnumerable<Type> WithItsBases(Type kind)
    {
        for (var type = kind; type is not null; type = type.BaseType)
            yield return type;
    }

    private static void AppendWrapped(StringBuilder text, string line, IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            // Using >= leaves room for the space, so a line ends at 120 characters at most, unless
            // a single name is longer.
            if (line.Length + name.Length >= LineWidth)
            {
                text.AppendLine(line);
                line = Indent;
            }

            line += $" {name}";
        }

        text.AppendLine(line);
    }
}
