/*
 * Drives a hidden host through the catalogue's scenes, the splash excepted, and writes one JSON
 * line of memory figures after each round. Logged exceptions are gathered from before the game
 * starts, and the check after each visit ends the run if there is one.
 */
using System.Text.Json.Nodes;
using Housecat.Content;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Benchmarks;

/// <summary>
/// Goes round and round the scenes, playing and drawing a little of each. A leak shows from round to round.
/// </summary>
internal static class LoadBenchmark
{
    private const int Loads = 100;
    private const int FramesPerVisit = 120;
    private const double Megabyte = 1024 * 1024;

    public static void Run(TextWriter output)
    {
        var input = new ScriptedInput();
        using var host = new GameHost(
            new WindowOptions { IsHidden = true },
            new RuntimeOptions { InputSource = input, IsRealTime = true }
        );
        var faults = Faults.Watch(host.Runtime);
        HousecatGame.Start(host.Runtime, SceneType.TutorialScene);
        host.Step();

        var round = SceneCatalogue.Types.Where(scene => scene != SceneType.SplashScene).ToArray();
        // Counts the loads done by the end of the round, and only whole rounds are run: six scenes
        // would give 6, 12 and so on up to 102.
        for (var loads = round.Length; loads < Loads + round.Length; loads += round.Length)
        {
            foreach (var scene in round)
            {
                host.Runtime.Scene.Container.Resolve<SceneLoadingService>().LoadScene(scene);
                host.Step(FramesPerVisit);
                Faults.Refuse(faults, scene);
            }

            // The forced collection clears garbage first, so that the managed figure shows what is
            // still held.
            output.WriteLine(
                new JsonObject
                {
                    ["loads"] = loads,
                    ["managed_mb"] = Math.Round(GC.GetTotalMemory(forceFullCollection: true) / Megabyte, 1),
                    ["rss_mb"] = Math.Round(Environment.WorkingSet / Megabyte),
                }.ToJsonString()
            );
        }
    }
}
