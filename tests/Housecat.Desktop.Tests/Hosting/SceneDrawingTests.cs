/*
 * Opens each scene in a real window, photographs its views and holds them to limits on draws,
 * triangles and late shaders. Errors from the log join the same list of faults, which is asserted
 * once at the end. Two running values, worst and compiled, are brought up to date after each view,
 * so that a fault is put down to the view that caused it.
 */
using Housecat.Content;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.OpenGL;
using Housecat.Desktop.Windowing;
using Housecat.Dev.Shots;
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Logging;
using Housecat.Engine.Timing;
using Housecat.Game.Application.Scenes;

namespace Housecat.Desktop.Tests.Hosting;

public sealed class SceneDrawingTests
{
    private const int MostDraws = 300;
    private const int MostTriangles = 120_000;

    public static TheoryData<SceneType> Scenes => [.. SceneCatalogue.Types];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Every_view_shows_a_picture_within_budget_and_waits_for_no_shader(SceneType scene)
    {
        using var host = new GameHost(new WindowOptions(), new RuntimeOptions { InputSource = new ScriptedInput() });
        var (graphics, faults) = (host.Runtime.Graphics, new List<string>());
        // Attached before the game starts, so that errors during the load count too.
        host.Runtime.Log.OnEntry += entry =>
        {
            if (entry.Level == LogLevel.Error || entry.Exception is not null)
                faults.Add($"{entry.Text} {entry.Exception}");
        };
        HousecatGame.Start(host.Runtime, scene);
        host.Step(frames: 2);
        host.Step(frames: 150);
        var device = (GlDevice)graphics.Device;
        var compiled = device.ProgramCount;
        var worst = graphics.Statistics;
        // Keeps the highest draws and the highest triangles apart, so the two may come from
        // different frames.
        host.Runtime.Loop.On(
            FramePhase.Finish,
            () =>
                worst = new(
                    Math.Max(worst.Draws, graphics.Statistics.Draws),
                    Math.Max(worst.Triangles, graphics.Statistics.Triangles)
                )
        );

        foreach (var (view, picture) in Photographer.TakeAll(host.Runtime, nameFilter: ""))
        {
            // Counting stops at 100 different colours, which is enough to call a picture not
            // blank.
            if (picture.Pixels.ToArray().Distinct().Take(100).Count() < 100)
                faults.Add($"{view} is blank.");
            // Also while its shadows were being drawn.
            var (draws, triangles) = worst;
            // Starts again from zero, so that a costly view is not held against the next one.
            worst = default;
            if (draws > MostDraws || triangles > MostTriangles)
                faults.Add($"{view} takes {draws} draws and {triangles} triangles.");
            if (device.ProgramCount > compiled && !graphics.WarmsUpGradually)
                faults.Add($"{view} waited for a shader.");
            // A shader that came late is reported for one view only.
            compiled = device.ProgramCount;
        }

        // The same scene is loaded again, and the programs compiled on the first visit must do for
        // the second.
        host.Runtime.Scenes.Load(host.Runtime.Scene.Name);
        host.Step(frames: 2);
        if (device.ProgramCount > compiled && !graphics.WarmsUpGradually)
            faults.Add("A second visit compiled shaders again.");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
