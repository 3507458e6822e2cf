/*
 * Extends the cat's test game with a shelf, a cube and recorders for the paw tests. WithCube
 * builds the scene, finds the spawned cube's marker and turns the cat towards it, so a test can
 * interact at once. Listen and Hear return lists that go on filling as the game runs, which is why
 * callers take them before acting.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Audio;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Cat.Paws;

/// <summary>
/// The real cat, with a shelf at eye level in front of it, and a record of what props and ears are told.
/// </summary>
internal sealed class PawGame(Action<Scene>? build = null) : CatGame(build)
{
    public const float ShelfHeight = 0.3f;

    /// <summary>
    /// The height equals the shelf's, so a prop placed here starts on the top face of the block.
    /// </summary>
    public static readonly Vector3 OnShelf = new(0, ShelfHeight, 0.5f);

    /// <summary>
    /// Looked up on each call, so it follows a reloaded scene. Single throws unless exactly one
    /// right paw exists.
    /// </summary>
    public SurfaceDetector Sensor => Scene.FindAll<SurfaceDetector>().Single(paw => paw.IsRightPaw);

    public Grabber Paw => Sensor.Grabber;

    public Mouth Mouth => Scene.Require<Mouth>();

    public AudioEventSystem Sounds => Service<AudioEventSystem>();

    public static Prop Cube(InteractionObject kind = InteractionObject.Book) =>
        Prop.Named("Cube")
            .Looks(new Model().Solid(Shapes.Block(0.1f, 0.1f, 0.1f), Palette.Coral))
            .Body(0.4f, kind)
            .Grabbable();

    /// <summary>With the cat looking at a cube on the shelf.</summary>
    public static PawGame WithCube(out SurfaceMarker cube, Action<Prop>? wire = null)
    {
        // The cube is made inside the callback because the scene is built again at a reload, and
        // each build needs its own prop with the same wiring.
        var game = new PawGame(scene =>
        {
            Block(scene, OnShelf with { Y = 0 }, new(0.6f, ShelfHeight, 0.16f));
            var prop = Cube();
            wire?.Invoke(prop);
            scene.Spawn(prop, OnShelf, Quaternion.Identity);
        });
        // The marker belongs to the scene as first built. After a reload the cube must be looked
        // up again.
        cube = game.Scene.FindNamed("Cube")!.Require<SurfaceMarker>();
        game.Player.LookAt(cube).Wait(0.2f);
        return game;
    }

    /// <summary>
    /// Words are added in the order the events are raised, so the list can be compared as a whole
    /// sequence.
    /// </summary>
    public static List<string> Listen(SurfaceMarker marker)
    {
        var heard = new List<string>();
        marker.OnSurfaceTouch += (_, _) => heard.Add("touch");
        marker.OnSurfaceDeTouch += (_, _) => heard.Add("detouch");
        marker.OnSurfaceGrab += (_, _) => heard.Add("grab");
        marker.OnSurfaceRelease += (_, _) => heard.Add("release");
        marker.OnSurfaceMouthGrab += (_, _) => heard.Add("bite");
        marker.OnSurfaceMouthRelease += (_, _) => heard.Add("spit");
        return heard;
    }

    public List<SoundEvent> Hear()
    {
        var heard = new List<SoundEvent>();
        Runtime.Audio.Started += sound => heard.Add(sound.Event);
        return heard;
    }

    /// <summary>
    /// Leaves the button down on return. A test that needs it up must call ReleaseRightButton.
    /// </summary>
    public void PressRightButton(float forSeconds = 0.6f)
    {
        Input.Press(MouseButton.Right);
        RunSeconds(forSeconds);
    }

    public void ReleaseRightButton()
    {
        Input.Release(MouseButton.Right);
        RunFrames(4);
    }
}
