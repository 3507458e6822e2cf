namespace Housecat.Testing;

/// <summary>The folder that the tests were built in, for those that read the sources.</summary>
public static class Checkout
{
    /// <param name="path">From the root, such as "docs/map.md".</param>
    public static string PathTo(string path)
    {
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
            if (Path.Combine(above.FullName, path) is var found && Path.Exists(found))
                return found;
        throw new FileNotFoundException($"The tests must lie in the project's folder, with {path}.");
    }
}
