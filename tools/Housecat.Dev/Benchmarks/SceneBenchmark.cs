/*
 * Fills one JSON object with the timings of a scene: first a headless run for frame, physics and
 * allocation figures, then, if a window is wanted, a drawn run for frame rate, render scale and
 * draw counts. Each run makes its own game and its own player from the same seed, warms up, and
 * stops early when the scene changes. The drawn run hands its live host and player on to
 * CompareToPlain, which sets whole pictures against one-colour ones. Faults.Refuse comes before
 * the frame figures of either run are written.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Housecat.Content;
using Housecat.Content.Locations;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.Windowing;
using Housecat.Dev.Sessions;
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Benchmarks;

/// <summary>Measures a scene while a seeded player runs about in it: the same route every time.</summary>
internal static class SceneBenchmark
{
    private const int RouteSeed = 3;

    private const int FramesPerSecond = 60;

    /// <summary>Until the props have come to rest and been merged.</summary>
    private const int WarmUpFrames = 360;

    /// <summary>Hidden by the fade.</summary>
    private static readonly int DarkFrames = (int)(Stage.SettleTime * FramesPerSecond);
    private const int HeadlessFrames = 1800;
    private const int DrawnFrames = 480;
    private const int ComparedPictures = 120;
    private const double Megabyte = 1024 * 1024;

    public static JsonObject Run(SceneType scene, bool withWindow)
    {
        var results = new JsonObject { ["scene"] = $"{scene}" };
        MeasureHeadless(scene, results);
        if (withWindow)
            MeasureDrawing(scene, results);
        results["rss_mb"] = Math.Round(Environment.WorkingSet / Megabyte);
        return results;
    }

    private static void MeasureHeadless(SceneType scene, JsonObject results)
    {
        // As the splash gives it time to.
        Rehearsal.Start().Wait();
        // Started only once the rehearsal has ended, so that load_ms covers the making of the game
        // alone.
        var clock = Stopwatch.StartNew();
        using var game = new HeadlessGame(scene, isRealTime: true);
        results["load_ms"] = clock.ElapsedMilliseconds;

        var player = new RandomPlayer(game.Input, RouteSeed);
        var physics = PhysicsTimer.AttachTo(game.Runtime);
        // Sized in advance, because samples are added before the second reading of allocated
        // bytes: a list that grew there would be counted as the game's own allocation.
        var (frameTimes, physicsTimes) = (new List<double>(HeadlessFrames), new List<double>(HeadlessFrames));
        var (allocated, longest) = (0L, 0.0);
        var measured = game.Runtime.Scene;
        // Frames below zero are the warm-up: -360 to -1 are played but not sampled, and 0 to 1799
        // give at most 1800 samples.
        for (var frame = -WarmUpFrames; frame < HeadlessFrames; frame++)
        {
            Play(player, game.Runtime);
            // Read after the player has acted, as the clock is restarted, so that choosing the
            // input counts neither as time nor as memory. Only allocations on this thread are
            // seen.
            var allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
            clock.Restart();
            game.Step();

            // The splash moves on by itself, and a cat may be caught.
            if (game.Runtime.Scene != measured)
                break;
            // The longest frame is sought from the end of the fade, which lies within the warm-up
            // if DarkFrames is below 360. So frame_ms_max can exceed all the samples behind the
            // percentiles.
            if (frame >= DarkFrames - WarmUpFrames)
                longest = Math.Max(longest, clock.Elapsed.TotalMilliseconds);
            if (frame < 0)
                continue;

            frameTimes.Add(clock.Elapsed.TotalMilliseconds);
            physicsTimes.Add(physics.LastStep.TotalMilliseconds);
            allocated += GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
        }

        Faults.Refuse(game.Complaints, scene);
        results["frames"] = frameTimes.Count;
        results["frame_ms_p50"] = Percentile(frameTimes, 0.5);
        results["frame_ms_p99"] = Percentile(frameTimes, 0.99);
        results["frame_ms_max"] = Math.Round(longest, 2);
        results["physics_ms_p50"] = Percentile(physicsTimes, 0.5);
        // If the scene changes before frame 0 there are no samples: Max then keeps the divisor at
        // 1, and the percentiles come out as 0.
        results["alloc_bytes_per_frame"] = allocated / Math.Max(1, frameTimes.Count);
    }

    /// <summary>A frame to each drawing, as in play at 60 drawings a second.</summary>
    private static void MeasureDrawing(SceneType scene, JsonObject results)
    {
        var input = new ScriptedInput();
        using var host = new GameHost(
            new WindowOptions(),
            new RuntimeOptions { InputSource = input, IsRealTime = true }
        );
        var faults = Faults.Watch(host.Runtime);
        HousecatGame.Start(host.Runtime, scene);
        for (var frame = 0; frame < WarmUpFrames; frame++)
            host.Step();

        // Made after the warm-up, unlike in the headless run, so the route starts with the first
        // measured drawing.
        var player = new RandomPlayer(input, RouteSeed);
        var (mostDraws, mostTriangles) = (0, 0);
        var (measured, times, scales) = (host.Runtime.Scene, new List<double>(DrawnFrames), new List<double>());
        // Each time runs from one stamp to the next, so it takes in the player's move and the
        // bookkeeping as well as the drawing. That makes the mean a true frame rate: 16 ms gives
        // 62.5 fps.
        for (var start = Stopwatch.GetTimestamp(); times.Count < DrawnFrames; )
        {
            Play(player, host.Runtime);
            host.Advance();
            if (host.Runtime.Scene != measured)
                break;

            var now = Stopwatch.GetTimestamp();
            times.Add(Stopwatch.GetElapsedTime(start, now).TotalMilliseconds);
            start = now;
            scales.Add(host.Runtime.Graphics.RenderScale);
            var (draws, triangles) = host.Runtime.Graphics.Statistics;
            (mostDraws, mostTriangles) = (Math.Max(mostDraws, draws), Math.Max(mostTriangles, triangles));
        }

        Faults.Refuse(faults, scene);
        results["fps"] = Math.Round(1000 / times.Average(), 1);
        results["drawing_ms_max"] = Percentile(times, 1);
        results["scale"] = Math.Round(scales.Average(), 2);
        results["draw_calls"] = mostDraws;
        results["triangles"] = mostTriangles;
        CompareToPlain(host, player, results);
    }

    private static void CompareToPlain(GameHost host, RandomPlayer player, JsonObject results)
    {
        // Listens to the graphics from here on, and is unhooked again when the method ends.
        using var plainPicture = new PlainPicture(host);
        for (var picture = 0; picture < ComparedPictures; picture++)
        {
            Play(player, host.Runtime);

            // As sharp as the plain one, whatever the host has come down to.
            host.Runtime.Graphics.RenderScale = 1f;
            // Compare must follow at once: it stops the clock that the first shown view of this
            // step has started, then draws that step's last shown view plainly.
            host.Step();
            plainPicture.Compare();
        }

        var (full, plain) = (Percentile(plainPicture.FullTimes, 0.5), Percentile(plainPicture.PlainTimes, 0.5));
        results["picture_ms_p50"] = full;
        results["plain_picture_ms_p50"] = plain;
        results["picture_to_plain"] = Math.Round(full / plain, 2);
    }

    /// <summary>In a menu a random click would end the scene.</summary>
    private static void Play(RandomPlayer player, Runtime runtime)
    {
        if (runtime.Scene.Name != SceneLoadingService.MainMenuSceneName)
            player.Act(runtime);
    }

    /// <summary>
    /// Sorts the times and takes one of them, cutting the index down to a whole number: with 1800
    /// times, a share of 0.99 gives 1799 × 0.99 = 1781.01, so index 1781. A share of 1 gives the
    /// longest, and an empty list gives 0.
    /// </summary>
    private static double Percentile(List<double> times, double share) =>
        Math.Round(times.Order().ElementAtOrDefault((int)((times.Count - 1) * share)), 2);
}
