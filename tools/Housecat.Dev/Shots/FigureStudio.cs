/*
 * Builds a bare scene around one figure and films its clips and gaits. The constructor registers
 * Build as a scene, loads it and runs one frame, after which the body and the camera exist. For
 * each clip or gait TakeAll calls Rest, starts the motion and hands over to Film, which lets time
 * pass with Play and takes pictures through TakeFrom or TakeCloseUp. They all advance the same
 * runtime, so a picture depends on the steps that came before it.
 */
using Housecat.Content;
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Butcher;
using Housecat.Content.Characters.Cat;
using Housecat.Content.Characters.Dog;
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Mechanic;
using Housecat.Content.Characters.People;
using Housecat.Content.Characters.StreetPeople;
using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Rooms;
using Housecat.Engine;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.World.Surfaces;

namespace Housecat.Dev.Shots;

/// <summary>
/// Somebody without a mind on a plain floor, who plays each clip for pictures from where a cat looks.
/// </summary>
internal sealed class FigureStudio
{
    /// <summary>What the gaits are called here. They are no clips of their own.</summary>
    private const string Walk = nameof(Walk);
    private const string Run = nameof(Run);

    /// <summary>
    /// The bare scene is registered under this scene's name, and its SceneController is given the
    /// same type, so the two stay in agreement.
    /// </summary>
    private const SceneType Stage = SceneType.GrannyHouseScene;

    /// <summary>Seconds from one clip to the next, for limbs and clothes to settle.</summary>
    private const float Pause = 0.7f;

    /// <summary>Seconds until a scene that has loaded is no longer dark.</summary>
    private const float Opening = 4;

    /// <summary>Degrees from the front, and metres: two steps from the skin, and across a room.</summary>
    private static readonly (float Yaw, float Distance)[] Views =
    [
        (0, 0.5f),
        (90, 0.5f),
        (180, 0.5f),
        (20, 1.5f),
        (-110, 1.5f),
    ];

    /// <summary>Where a paw's length from a bone is, seen from it.</summary>
    private static readonly Vector3[] CloseViews =
    [
        new(0.05f, 0.06f, 0.3f),
        new(0.3f, 0.05f, 0),
        new(-0.3f, 0.05f, 0.05f),
        new(0.08f, -0.28f, 0.08f),
        new(0.05f, 0.28f, 0.1f),
    ];

    private readonly Runtime _runtime;
    private readonly string[] _held;
    private readonly string? _closeTo;
    private readonly ActorBody _body;
    private readonly Camera _camera;
    /// <summary>
    /// True only while a gait is filmed. Play then moves the figure along its path in each frame.
    /// </summary>
    private bool _isWalking;

    /// <param name="held">The names of props to show in the hands.</param>
    /// <param name="closeTo">A bone to look at from all sides, and not the whole of the figure.</param>
    public FigureStudio(Runtime runtime, string name, string[] held, string? closeTo = null)
    {
        (_runtime, _held, _closeTo) = (runtime, held, closeTo);
        (ActorBody, Camera)? built = null;
        HousecatGame.Prepare(runtime, quests: () => []);
        // The name is looked up inside the callback, so an unknown figure fails while the scene is
        // being built, not here.
        runtime.Scenes.Register(SceneLoadingService.NameOf(Stage)!, scene => built = Build(scene, Figures[name]));
        runtime.Scenes.Load(SceneLoadingService.NameOf(Stage)!);
        // Build has to run within this one frame, or nothing has been built and the next line
        // throws.
        runtime.RunFrame(1f / runtime.Time.TargetFrameRate, draw: false);
        (_body, _camera) = built ?? throw new InvalidOperationException($"{name} could not be built.");
        // The cat that Build spawns brings the other camera. Its renderer and layers are copied so
        // that the figure looks as it does in play, less the overlay layers.
        var player = runtime.Scene.FindAll<Camera>().First(other => other != _camera);
        (_camera.RendererIndex, _camera.CullingMask) = (
            player.RendererIndex,
            player.CullingMask & ~player.OverlayLayers
        );
    }

    public static IReadOnlyDictionary<string, Func<SceneObject, ActorBody>> Figures { get; } =
        new Dictionary<string, Func<SceneObject, ActorBody>>(StringComparer.OrdinalIgnoreCase)
        {
            ["Granny"] = root => new GrannyBody(root),
            ["Mechanic"] = root => new MechanicBody(root),
            ["Butcher"] = root => new ButcherBody(root),
            ["Girl"] = root => new HumanBody(root, GirlActor.Design),
            ["Teaman"] = root => new HumanBody(root, TeamanActor.Design),
            ["Smoker"] = root => new HumanBody(root, SmokerActor.Design),
            ["Dog"] = root => new DogBody(root, root.Add(new Animator { Enabled = false }), default, 0),
        };

    /// <summary>Four moments of each clip, in as many views as a sheet has columns.</summary>
    public IEnumerable<(string Clip, ImageTexture[] Pictures)> TakeAll(string nameFilter)
    {
        // This is an iterator: nothing plays until the caller enumerates, and each clip starts
        // only when the one before has been taken.
        Play(Opening);
        var animator = _body.Animator.Animator;
        foreach (var layer in animator.Graph!.Layers)
        foreach (var state in layer.States)
        {
            // Only states that play a single clip are filmed. An empty filter lets every name
            // through.
            if (state.Motion is not Engine.Animation.Clips.Clip clip || !IsWanted(state.Name))
                continue;

            Rest();
            _body.Animator.ChangeTo(Animator.Hash(state.Name), layer.Name, 1, 0);
            animator.SetLayerWeight(animator.GetLayerIndex(layer.Name), 1);
            yield return (state.Name, Film(clip.Length / 4, state.TimeParameter));
            // Rest puts only the base layer back to idle, so a clip on another layer has to be
            // ended here or it could show in the next pictures.
            if (layer.Name != SharedAnimatorLayers.Base)
                _body.Animator.ChangeTo(0, layer.Name, 0, 0);
        }

        foreach (var gait in new[] { Walk, Run }.Where(IsWanted))
        {
            Rest();
            _body.Mover.SetMovementSpeed(isRunning: gait == Run);
            // The goal is set six metres ahead because the figure has to keep going for about 1.8
            // s: 1.2 s to get into its stride and 0.6 s of filming.
            _body.Locator.SetTargetPosition(_body.Mover.RootPosition, Vector3.Forward * 6, force: true);
            _isWalking = true;
            Play(1.2f);
            yield return (gait, Film(0.17f, scrubbedBy: null));
            _isWalking = false;
            _body.Mover.StopMoving();
        }

        bool IsWanted(string clip) => clip.Contains(nameFilter, StringComparison.OrdinalIgnoreCase);
    }

    private static (ActorBody, Camera) Build(Scene scene, Func<SceneObject, ActorBody> make)
    {
        var floor = new SceneObject("Floor");
        // The box is one metre thick and its centre half a metre down, which puts its top at
        // height 0, where Rest places the figure.
        floor.Add(new BoxCollider { Size = new(60, 1, 60), Centre = Vector3.Down / 2 });
        floor.Add(new SurfaceMarker { SurfaceType = SurfaceType.Ground });
        floor.Add(Daylight.Homely());
        new Model().Floating().Add(Shapes.Patch(60, 60), Palette.Linen.Darker(0.1f)).ToObject("Boards", floor);
        scene.Spawn(floor);

        // Much of a body asks for the cat.
        var fader = ScreenOverlays.CreateFader();
        var controller = fader.SceneObject.Add(new SceneController { ThisSceneType = Stage });
        scene.Spawn(fader.SceneObject);
        // About 11 m from the figure at the origin, to keep the cat away from what is filmed.
        PlayerCat.Spawn(scene, controller, fader, new(-8, 0, -8));

        var root = new SceneObject("Figure's root");
        root.Add<InjectionScope>();
        root.Add<ActorAI>();
        root.Add<ActorInitializer>();
        root.Add<ActorTimersManager>();
        root.Add(
            new GridGraph { Area = new Bounds(Vector3.Forward * 3, new(9, 0.4f, 12)), Layers = GameLayers.Scenery }
        );
        // The root has its components before the body is made on it, and is spawned only when the
        // figure is complete.
        var body = make(root);
        scene.Spawn(root);
        return (
            body,
            scene.Spawn(new SceneObject("Eye")).Add(new Camera { FieldOfView = 68, Priority = int.MaxValue })
        );
    }

    private void Rest()
    {
        // Each clip starts from the same idle pose and place, whatever the last one did. Both the
        // transform and the mover go back to the origin, since a gait has carried them away.
        _body.Animator.ChangeTo(Animator.Hash("Idle"), SharedAnimatorLayers.Base, 1, 0);
        _body.MovingBody.Transform.SetPose(Vector3.Zero, Quaternion.Identity);
        _body.Mover.PlaceAt(Vector3.Zero);
        foreach (var prop in _body.Root.GetAllInChildren<BaseWeapon>())
        {
            // Checked before every clip, as an earlier one may have put the prop away. Names must
            // match in case here, unlike those of figures and clips.
            if (_held.Contains(prop._renderer.SceneObject.Name) && !prop.IsShowed)
                prop.Show();
        }
        Play(Pause);
    }

    /// <param name="scrubbedBy">What the clip takes its time from, if not from the clock.</param>
    private ImageTexture[] Film(float step, NameHash? scrubbedBy)
    {
        var pictures = new List<ImageTexture>();
        // Pictures fall in the middle of each quarter. A clip of 2 s has a step of 0.5 s: the
        // first wait is 0.25 s and the others 0.5 s, giving 0.25, 0.75, 1.25 and 1.75 s. A
        // scrubbed clip gets 0.125, 0.375, 0.625 and 0.875 instead.
        for (var moment = 0.5f; moment < 4; moment++)
        {
            if (scrubbedBy is { } parameter)
                _body.Animator.Animator.SetFloat(parameter, moment / 4);
            Play(moment == 0.5f ? step / 2 : step);
            // Every picture runs a frame of the game, so time stands still to show one pose from
            // all views. AddRange takes them all before time starts again.
            _runtime.Time.TimeScale = 0;
            pictures.AddRange(
                _closeTo is { } bone
                    ? CloseViews.Select(from => TakeCloseUp(_body.Bone(bone), from))
                    : Views.Select(view => TakeFrom(view.Yaw, view.Distance))
            );
            _runtime.Time.TimeScale = 1;
        }
        return [.. pictures];
    }

    private void Play(float seconds)
    {
        // Part of a frame counts as a whole one: at 60 frames a second, 0.085 s is 5.1 frames and
        // so 6 are run.
        for (var frame = 0; frame < seconds * _runtime.Time.TargetFrameRate; frame++)
        {
            if (_isWalking && !_body.Locator.IsPathPending())
                _body.Mover.MoveByPath();
            _runtime.RunFrame(1f / _runtime.Time.TargetFrameRate, draw: false);
        }
    }

    private ImageTexture TakeCloseUp(Transform bone, Vector3 from)
    {
        // The offset turns with the body and not with the bone, so a view from the front stays one
        // however the limb is twisted.
        _camera.Transform.Position = bone.Position + _body.MovingBody.Transform.Rotation * from;
        _camera.Transform.LookAt(bone.Position);
        return Take();
    }

    private ImageTexture TakeFrom(float yaw, float distance)
    {
        var feet = _body.Bone(HumanBone.Hips).Position.WithY(0);
        var way = Quaternion.Euler(0, yaw, 0) * _body.MovingBody.Transform.Forward;
        // Keeps the camera clear of a head that juts out towards it. With the head 0.4 m ahead of
        // the hips, the front view at 0.5 m stands 0.65 + 0.5 = 1.15 m away; from behind the
        // negative reach counts as 0, which leaves 0.75 m.
        var girth = 0.25f + MathF.Max(Vector3.Dot(way, _body.Head.Position - feet), 0);
        _camera.Transform.Position = feet + way * (girth + distance) + Vector3.Up * PlayerCat.EyeHeight;
        _camera.Transform.LookAt(feet + Vector3.Up * (_body.Head.Position.Y * 0.6f));
        return Take();
    }

    private ImageTexture Take() =>
        new Shutter(_runtime.Graphics, _camera).Take(() => _runtime.RunFrame(1f / _runtime.Time.TargetFrameRate));
}
