/*
 * Collects each concrete IVerb in this assembly by reflection, hangs their commands on a root
 * command in order of name, then parses and invokes. The exit code comes from the invocation or
 * from HostException.Report.
 */
using System.CommandLine;
using Housecat.Desktop;
using Housecat.Dev.Verbs;

namespace Housecat.Dev;

/// <summary>The developer's tool: finds its verbs and runs the one asked for.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        var tool = new RootCommand("Tools for working on Housecat.");
        foreach (var verb in FindVerbs().OrderBy(command => command.Name))
            tool.Subcommands.Add(verb);

        try
        {
            // The library's own handler would swallow a HostException before the catch below saw
            // it.
            return tool.Parse(args).Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false });
        }
        catch (HostException failure)
        {
            return failure.Report();
        }
    }

    /// <summary>
    /// CreateInstance needs a public parameterless constructor on each verb.
    /// </summary>
    private static IEnumerable<Command> FindVerbs() =>
        typeof(Program)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IVerb)))
            .Select(type => ((IVerb)Activator.CreateInstance(type)!).Describe());
}
