using System.CommandLine;

namespace Housecat.Dev.Verbs;

/// <summary>What the verbs that write pictures ask for.</summary>
internal static class PictureOptions
{
    /// <param name="contents">"The folder for the ..."</param>
    public static Option<DirectoryInfo> Folder(string contents) =>
        new("--out") { Description = $"The folder for the {contents}.", Required = true };

    /// <param name="things">"Only the ... whose name contains this."</param>
    public static Option<string> Only(string things) =>
        new("--only") { Description = $"Only the {things} whose name contains this.", DefaultValueFactory = _ => "" };
}
