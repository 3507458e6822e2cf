/*
 * Checks what a scene load announces, which scene it ends up in and what it stops. Listeners write
 * down the service's state at the start and end of a load, and a sofa in the old scene tells
 * whether that scene still exists at each moment.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Updates;

namespace Housecat.Game.Tests.Application;

public sealed class SceneLoadingTests
{
    [Theory]
    [InlineData(SceneType.MainGrannyScene, SceneType.MainGrannyScene, "MainScene-Granny")]
    [InlineData(SceneType.VoidScene, SceneType.GrannyHouseScene, "GrannyHouseScene")]
    public void A_load_announces_its_start_in_the_old_scene_and_its_end_in_the_new(
        SceneType asked,
        SceneType loaded,
        string name
    )
    {
        using var game = new FixtureGame(scene => scene.Spawn(new SceneObject("Sofa")));
        game.Define(SceneType.MainGrannyScene, _ => { });
        var service = game.Service<SceneLoadingService>();
        var sofa = game.Scene.FindNamed("Sofa")!;
        var heard = new List<string>();
        // The text is built when the event fires, so the sofa's state is the one at that moment:
        // alive at the start, destroyed by the end.
        service.OnStartSceneLoading += () =>
            heard.Add($"{service.PreviousSceneType} to {service.CurrentSceneType}, {sofa.IsDestroyed}");
        service.OnEndSceneLoading += () => heard.Add($"{game.Scene.Name}, {sofa.IsDestroyed}");

        game.Load(asked);

        Assert.Equal([$"GrannyHouseScene to {loaded}, False", $"{name}, True"], heard);
    }

    [Theory]
    [InlineData(SceneType.None)]
    [InlineData(SceneType.Art_Butchery)]
    public void A_type_without_a_scene_changes_nothing(SceneType type)
    {
        using var game = new FixtureGame();
        var before = game.Scene;

        game.Service<SceneLoadingService>().LoadScene(type);
        game.RunFrames(5);

        Assert.Same(before, game.Scene);
        Assert.Equal(SceneType.GrannyHouseScene, game.Service<SceneLoadingService>().CurrentSceneType);
    }

    [Fact]
    public void A_load_stops_shared_routines_and_silences_the_diagnostic_log()
    {
        using var game = new FixtureGame();
        var diagnostic = game.Service<Diagnostic>();
        var routine = game.Service<RoutinesRunner>().After(60f, () => { });
        diagnostic.Activate();
        diagnostic.Log(new string('x', 9001));

        game.Reload();
        diagnostic.Log("unheard");

        Assert.True(routine.IsDone);
        // The first diagnostic message came before the long text and is skipped. 9001 characters
        // are split into 4000, 4000 and 1001; had "unheard" been logged, a fourth piece would
        // follow.
        var pieces = game.Messages.Where(text => text.StartsWith("D/Veskarn: ")).Skip(1);
        Assert.Equal([4000, 4000, 1001], pieces.Select(text => text.Length - "D/Veskarn: ".Length));
    }
}
