using System.Text.RegularExpressions;

namespace Housecat.Testing;

/// <summary>The order in which the folders of a project are read. A folder uses only those before it.</summary>
public sealed class FolderOrder(string project, params string[] folders)
{
    private readonly Regex _uses = new(
        $@"^using (?:static |\w+ = )?{Regex.Escape(project)}\.([\w.]+);",
        RegexOptions.Multiline
    );

    /// <summary>Such as "Cat/Mouths/Mouth uses Props".</summary>
    public IEnumerable<string> FindBreaches()
    {
        var root = Checkout.PathTo($"src/{project}");
        var breaches = new SortedSet<string>();
        foreach (var file in Directory.EnumerateDirectories(root).SelectMany(SourcesIn))
        {
            var path = Path.GetRelativePath(root, file).Replace('\\', '/');
            var place = PlaceOf(path);
            foreach (Match use in _uses.Matches(File.ReadAllText(file)))
                if (PlaceOf(use.Groups[1].Value.Replace('.', '/') + '/') is var used && used > place)
                    breaches.Add($"{path.Split('.')[0]} uses {folders[used]}");
        }

        return breaches;
    }

    private static IEnumerable<string> SourcesIn(string folder) =>
        Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories);

    /// <summary>The longest name that fits decides, since one folder of the order may lie in another.</summary>
    private int PlaceOf(string path) =>
        Array.IndexOf(
            folders,
            folders.Where(folder => path.StartsWith(folder + '/')).MaxBy(folder => folder.Length)
                ?? throw new InvalidOperationException($"{path} lies in no folder of the order.")
        );
}
