/*
 * Draws each chosen clip frame by frame, encodes it as AVIF and writes it into the source tree,
 * over any earlier file of that name. Run picks the clips, finds the folder before encoding
 * anything, and on request has WriteStills save a few frames as PNGs for a quick look.
 */
using System.CommandLine;
using Housecat.Content.Clips;
using Housecat.Desktop;
using Housecat.Toolkit.AnimatedImages;

namespace Housecat.Dev.Verbs;

/// <summary>Encodes the clips that are drawn in code into the files that screens play.</summary>
internal sealed class ClipsVerb : IVerb
{
    private const string EncodedFolder = "src/Housecat.Content/Clips/Encoded";
    private const int StillCount = 4;

    private readonly Argument<string[]> _names = new("names")
    {
        Description = "Parts of clip names. None encodes them all.",
    };
    private readonly Option<DirectoryInfo> _stills = new("--stills")
    {
        Description = "A folder for a few pictures of each clip.",
    };

    public Command Describe()
    {
        var command = new Command("clips", $"Encodes clips into {EncodedFolder}.") { _names, _stills };
        command.SetAction(arguments => Run(arguments.GetValue(_names) ?? [], arguments.GetValue(_stills)));
        return command;
    }

    private static void Run(string[] names, DirectoryInfo? stills)
    {
        // A clip is taken if its name contains any one of the given parts, in either case of
        // letters. No parts at all means every clip.
        var clips = ScreenClip
            .All.Where(clip =>
                names.Length == 0 || names.Any(name => clip.Name.Contains(name, StringComparison.OrdinalIgnoreCase))
            )
            .ToList();
        if (clips.Count == 0)
            throw new HostException("no clip has such a name. It must be a public static property.");

        var folder = FindEncodedFolder();
        foreach (var clip in clips)
        {
            // The frames are a lazy sequence, so each is drawn when the encoder asks for it.
            // WriteStills draws its own again.
            var file = AvifEncoder.Encode(
                Enumerable.Range(0, clip.FrameCount).Select(clip.Frame),
                ScreenClip.EncodedRate
            );
            File.WriteAllBytes(Path.Combine(folder, clip.FileName), file);
            Console.WriteLine($"{clip.FileName}: {clip.FrameCount} frames, {file.Length / 1024} KB");
            if (stills is not null)
                WriteStills(clip, stills);
        }
    }

    private static void WriteStills(ScreenClip clip, DirectoryInfo folder)
    {
        folder.Create();
        // Spreads the stills evenly from the first frame on: 100 frames give 0, 25, 50 and 75. The
        // last frame is never reached, and a clip of fewer than four frames repeats some.
        for (var i = 0; i < StillCount; i++)
            File.WriteAllBytes(
                Path.Combine(folder.FullName, $"{clip.Name}-{i + 1}.png"),
                clip.Frame(clip.FrameCount * i / StillCount).EncodePng()
            );
    }

    /// <summary>
    /// Climbs from the folder of the running program rather than the working directory, so the verb
    /// can be called from anywhere. The nearest folder above that holds the path wins.
    /// </summary>
    private static string FindEncodedFolder()
    {
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
        {
            if (Path.Combine(above.FullName, EncodedFolder) is var folder && Directory.Exists(folder))
                return folder;
        }
        throw new HostException($"{EncodedFolder} was not found above the tool.");
    }
}
