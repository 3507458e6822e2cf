/*
 * Directs a short film by playing the game through a FilmedGame. The objects it needs are looked
 * up on construction, so the scene must be loaded by then. Play sets the stage before Roll, since
 * pictures are kept only from Roll on, and then runs the acts in order, each starting where the
 * last one left the cat. Watch both aims the eyes and lets time pass, so its durations are the
 * film's timing.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Breaking;
using Housecat.Testing.Game;

namespace Housecat.Dev.Films;

/// <summary>
/// The game in ten seconds. The cat looks Granny in the eye, swipes her teapot off the table, and gets away up the
/// bookcase, where there is a vase. Places are given as in the living room's own file.
/// </summary>
internal sealed class TeapotFilm(FilmedGame game)
{
    private const string Room = "Living room";

    private readonly Transform _granny = game.Scene.Require<ActorRagdoll>().Rig.Head;
    private readonly SceneObject _teapot = game.Scene.FindNamed("Teapot")!;
    /// <summary>
    /// Several vases may stand directly in the room; the one highest up is taken.
    /// </summary>
    private readonly SceneObject _vase = game
        .Scene.FindAll<Breakable>()
        .Select(thing => thing.SceneObject)
        .Where(thing => thing is { Name: "Vase", Parent.Name: Room })
        .MaxBy(vase => vase.Transform.Position.Y)!;

    private TestPlayer Player => game.Player;

    public void Play()
    {
        SetTheStage();
        game.Roll();
        BreakTheTeapot();
        WaitForTrouble();
        RunUpTheBookcase();
        DoItAgain();
    }

    /// <summary>Both victims stand where they fall into the picture.</summary>
    private void SetTheStage()
    {
        const float UntilGrannyIsSeated = 7;
        Player.Ready().Wait(UntilGrannyIsSeated);
        _teapot.Require<Rigidbody>().Position = At(2.5f, 5.04f, y: 0.46f);
        _vase.Require<Rigidbody>().Position = At(5.4f, 6.69f, y: 1.79f);
        Player.StandAt(At(2.5f, 5.5f, y: 0.47f)).LookAt(At(2.5f, 4.5f, y: 0.7f)).Wait(0.5f);
    }

    private void BreakTheTeapot()
    {
        game.Watch(At(2.5f, 4.5f, y: 0.7f), seconds: 0.7f);
        game.Input.Tap(MouseButton.Left);
        game.Watch(At(2.5f, 4.5f, y: 0.7f), seconds: 0.25f);

        var rug = At(2.5f, 4.6f, y: 0.2f);
        // The cat starts at 5.5 and walks towards smaller Z, so W is let go after about 0.4, just
        // past 5.1.
        Player.Holding(Key.W, () => game.Watch(rug, until: () => Player.Position.Z < At(0, 5.1f).Z));
        game.Watch(rug, seconds: 0.55f);
    }

    private void WaitForTrouble()
    {
        var mind = game.Scene.Require<ActorAI>();
        // Her AI decides how long this takes. Watch throws a TimeoutException if the chase hasn't
        // begun within ten seconds.
        game.Watch(_granny, until: () => mind.RunningRow("Day") == "Chase");
    }

    private void RunUpTheBookcase()
    {
        // W stays down until the release at the end, through the jump as well, so the points
        // watched meanwhile also set the way the cat runs.
        game.Input.Press(Key.W);
        game.Watch(At(5.05f, 6.4f, y: 0.9f), seconds: 0.8f);
        game.Input.Tap(Key.Space);
        game.Watch(At(5.1f, 6.9f, y: 1.3f), seconds: 1);
        // Waits for a height instead of a time: 1.75 is just below the 1.79 at which the vase was
        // placed.
        game.Watch(At(5.1f, 6.9f, y: 2), until: () => Player.Position.Y > At(0, 0, y: 1.75f).Y);
        game.Watch(At(5.1f, 6.9f, y: 2), seconds: 0.2f);
        game.Input.Release(Key.W);
    }

    private void DoItAgain()
    {
        game.Watch(_vase, seconds: 0.25f);
        game.Watch(_granny, seconds: 1.4f);
        game.Watch(_vase, seconds: 0.5f);
        game.Input.Tap(MouseButton.Left);
        game.Watch(_vase, seconds: 0.2f);
        game.Watch(_granny, seconds: 0.7f);
    }

    /// <summary>
    /// Adds the room's position and nothing else, so its rotation and scale don't count. Callers
    /// that need one coordinate leave the others at zero and read that axis.
    /// </summary>
    private Vector3 At(float x, float z, float y = 0) =>
        game.Scene.FindNamed(Room)!.Transform.Position + new Vector3(x, y, z);
}
