/*
 * Plays a scripted film in a hidden window, saves its pictures as numbered PNGs in a temporary
 * folder, and has img2webp join them into one animated file. Make owns the folder: Shoot fills it
 * and returns the paths in order, Encode reads them, and the folder goes once both are done or
 * either has failed.
 */
using System.CommandLine;
using System.Diagnostics;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Dev.Films;
using Housecat.Engine;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Verbs;

/// <summary>Makes the moving picture at the top of the README, with the img2webp program.</summary>
internal sealed class FilmVerb : IVerb
{
    /// <summary>
    /// Every picture whole: of those that only mend the one before, the plain walls keep stains. A higher quality makes
    /// the file too large for a page that is to open at once.
    /// </summary>
    private const string Settings = "-loop 0 -lossy -kmin 0 -kmax 1 -q 34 -m 6";

    /// <summary>
    /// Required, so Make can count on having a file to write to.
    /// </summary>
    private readonly Option<FileInfo> _out = new("--out") { Description = "The WebP file to write.", Required = true };

    public Command Describe()
    {
        var command = new Command("film", "Plays and draws the short film that the README begins with.") { _out };
        command.SetAction(arguments => Make(arguments.GetRequiredValue(_out)));
        return command;
    }

    private static void Make(FileInfo film)
    {
        var folder = Directory.CreateTempSubdirectory("housecat-film-");
        try
        {
            var pictures = Shoot(folder);
            Encode(pictures, film);
            // FileInfo remembers what it has read about a file. Another program wrote this one, so
            // its length must be read afresh.
            film.Refresh();
            Console.WriteLine($"{film}: {pictures.Count} pictures, {film.Length / 1024} KB");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static List<string> Shoot(DirectoryInfo folder)
    {
        var pictures = new List<string>();
        using var host = new GameHost(
            new WindowOptions
            {
                IsHidden = true,
                Width = 720,
                Height = 405,
            },
            new RuntimeOptions { InputSource = new ScriptedInput() }
        );
        host.Runtime.Graphics.Quality = Quality.Best;
        var game = new FilmedGame(
            host.Runtime,
            SceneType.GrannyHouseScene,
            picture =>
            {
                // The count before adding gives the number, so names start at 000. Encode follows
                // the order of this list, not that of the names.
                pictures.Add(Path.Combine(folder.FullName, $"{pictures.Count:000}.png"));
                File.WriteAllBytes(pictures[^1], picture.EncodePng());
            }
        );
        new TeapotFilm(game).Play();
        return pictures;
    }

    private static void Encode(List<string> pictures, FileInfo film)
    {
        // Whole milliseconds, rounded down: 15 pictures a second would give 66 each, and the film
        // would run slightly fast.
        var milliseconds = $"{1000 / FilmedGame.PicturesPerSecond}";
        // Arguments go as a list, so paths with spaces need no quotes, while the settings are
        // split at each space and can't contain one within a value. The delay precedes the
        // pictures because it applies to those after it.
        using var encoder = Process.Start(
            "img2webp",
            [.. Settings.Split(' '), "-d", milliseconds, .. pictures, "-o", film.FullName]
        );
        encoder.WaitForExit();
        if (encoder.ExitCode != 0)
            throw new IOException("img2webp failed.");
    }
}
