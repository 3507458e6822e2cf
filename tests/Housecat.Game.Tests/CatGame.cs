/*
 * Builds the shared stage for tests that need the real cat: a floor, a screen fader with its scene
 * controller, the cat, and whatever the caller adds. The constructor hands the staging to the base
 * class as a callback, then creates the player and waits for the cat to be ready and on the
 * ground. Tests steer through Player, which stays the same object across reloads.
 */
using Housecat.Content.Characters.Cat;
using Housecat.Content.Hud;
using Housecat.Engine;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Surfaces;
using Housecat.Testing.Game;

namespace Housecat.Game.Tests;

/// <summary>The real cat at the origin of a wide floor, facing +Z, with physics running.</summary>
public class CatGame : FixtureGame
{
    /// <param name="build">Adds to the scene, again at every reload.</param>
    public CatGame(
        Action<Scene>? build = null,
        SceneType type = SceneType.GrannyHouseScene,
        RuntimeOptions? options = null,
        Func<IEnumerable<QuestContainer>>? quests = null
    )
        : base(scene => Stage(scene, type, build), type, options, quests)
    {
        // Runs after the base constructor, so a build callback must not expect Player to be set
        // the first time.
        Player = new TestPlayer(this).Ready().Land();
    }

    public TestPlayer Player { get; }

    /// <summary>A fixed box that stands on that point.</summary>
    public static SceneObject Block(Scene scene, Vector3 at, Vector3 size, int layer = GameLayers.Default)
    {
        var block = new SceneObject("Block") { Layer = layer };
        // The collider is lifted by half its height so that the given point is the middle of its
        // base. A box 0.3 high gets its centre at 0.15.
        block.Add(new BoxCollider { Size = size, Centre = Vector3.Up * (size.Y / 2f) });
        return scene.Spawn(block, at, Quaternion.Identity);
    }

    private static void Stage(Scene scene, SceneType type, Action<Scene>? build)
    {
        // A block 1 high placed at y = -1 has its top at y = 0, the level on which everything else
        // stands.
        var floor = Block(scene, Vector3.Down, new(60f, 1f, 60f));
        floor.Name = "Floor";
        floor.Add(new SurfaceMarker { SurfaceType = SurfaceType.Ground });

        var fader = ScreenOverlays.CreateFader();
        // The controller shares the fader's object and is added before the spawn. With no wait
        // before fading out, tests do not spend time in the dark.
        var controller = fader.SceneObject.Add(new SceneController { ThisSceneType = type, _waitBeforeFadeOut = 0f });
        scene.Spawn(fader.SceneObject);
        PlayerCat.Spawn(scene, controller, fader);
        // Comes last, so the callback finds the floor and the cat already in the scene.
        build?.Invoke(scene);
    }
}
