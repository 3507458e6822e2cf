/*
 * Builds one foreleg as two halves that meet at the controller. The seen half is a chain of bones
 * with a skin, moved by animation; the unseen half is a small sphere body under the cat's own
 * body, driven after the controller. Sensor, grabber, sounds and claws sit on that body, not on
 * the bones, and share the poser on the palm. The constructor does all the wiring except for
 * joining the two grabbers, which CatPaws does once both paws exist.
 */
using Housecat.Content.Props;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.World.Speed;

namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>
/// One front paw: the leg that is seen, and the unseen body that follows it and does the feeling and hooking.
/// </summary>
public sealed class CatPaw
{
    private const float Radius = 0.018f;
    /// <summary>
    /// Further than Radius, so a side probe ends 0.04 - 0.018 = 0.022 outside the sphere.
    /// </summary>
    private const float SideReach = 0.04f;

    /// <summary>
    /// One mask serves the body's collisions, the sensor, the sounds and the claw lines, so a layer
    /// changed here changes for all four. LocomotionBody has to stay out: the paw bodies are on it,
    /// and would feel themselves.
    /// </summary>
    private static readonly LayerMask Touchable = LayerMask.All.Without(
        GameLayers.Player,
        GameLayers.Interface,
        GameLayers.LocomotionBody,
        GameLayers.Overlay,
        GameLayers.Trim,
        GameLayers.Walker
    );

    internal CatPaw(PawSide side, SceneObject legs, Rigidbody catBody, Material[] materials)
    {
        Leg = new Foreleg(side, legs);
        Renderer = ForelegModel.Skin(
            Leg,
            materials,
            side == PawSide.Left ? Outfits.Of(StuffObject.BaseWatch).Look : null
        );

        // It points a little below the toes, which is along the view when the paw reaches.
        Controller = Foreleg.Bone("Controller", Leg.Paw, new(0, 0, 0.035f));
        // At full reach the paw is pitched by -42 and this by +42, so the two cancel.
        Controller.LocalRotation = Quaternion.Euler(-CatPaws.ReachPitch, 0, 0);

        var paw = new SceneObject($"{side.Name} paw body", catBody.SceneObject) { Layer = GameLayers.LocomotionBody };
        Body = paw.Add(
            new Rigidbody
            {
                Mass = 0.5f,
                UsesGravity = false,
                DetectsCollisions = false,
                ExcludedLayers = ~Touchable,
            }
        );
        Collider = paw.Add(new SphereCollider { Radius = Radius });
        paw.Add(new SixAxisJoint { LinearMotion = AxisMotion.Free, AngularMotion = AxisMotion.Free });
        paw.Add<Speedometer>();
        Drive = paw.Add(new VisualHandPID { PlayerRigidbody = catBody, HandController = Controller });

        var isRight = side == PawSide.Right;
        Leg.Palm.SceneObject.Add(new Animator { Graph = PawGraphs.Toes });
        Poser = Leg.Palm.SceneObject.Add(
            new PawStatePoser { Controller = isRight ? VRController.Right : VRController.Left }
        );
        // NewSensor reads Poser, so the poser must exist before this line; the poser then gets the
        // sensor back, and each knows the other.
        Sensor = Poser.SurfaceDetector = paw.Add(NewSensor(paw.Transform, isRight));
        paw.Add(new AquariumPawsBridge { Renderers = [Renderer] });
        Grabber = paw.Add(new Grabber { PawStatePoser = Poser, _pawColliders = [Collider] });
        // Only the right paw gets claws here. Claws.AddTo also hangs the scar drawer on the
        // sensor's object, so skipping the call leaves the left paw without lines and scars alike.
        paw.Add(
            new AudioPawLogic
            {
                _pawStatePoser = Poser,
                _grabber = Grabber,
                _speedometer = Sensor.Speedometer,
                _startDetectPoint = Sensor.StartDetectPoint,
                _endDetectPoint = Sensor.EndDetectPoint,
                _audioSurfaceLayer = Touchable,
                _claws = isRight ? [.. Claws.AddTo(Sensor, Touchable)] : [],
            }
        );
    }

    public SkinnedMeshRenderer Renderer { get; }

    /// <summary>On the visible paw; the body chases it.</summary>
    public Transform Controller { get; }

    public Rigidbody Body { get; }

    public SphereCollider Collider { get; }

    public VisualHandPID Drive { get; }

    public PawStatePoser Poser { get; }

    public SurfaceDetector Sensor { get; }

    public Grabber Grabber { get; }

    internal Foreleg Leg { get; }

    private SurfaceDetector NewSensor(Transform body, bool isRight)
    {
        Vector3[] sides = [Vector3.Down, Vector3.Left, Vector3.Right, Vector3.Forward];
        return new SurfaceDetector
        {
            IsRightPaw = isRight,
            PawStatePoser = Poser,
            StartDetectPoint = Foreleg.Bone("Touch start", body, new(0, 0, 0.008f)),
            EndDetectPoint = Foreleg.Bone("Touch end", body, new(0, 0, 0.05f)),
            _detectSurfaceLayers = Touchable,
            _dynamicOnlyLayers = LayerMask.Of(GameLayers.Dynamic),
            _checkSideTouch = true,
            sideDetectPoints =
            [
                .. sides.Select(way => new LineSegment(body, Foreleg.Bone("Side", body, way * SideReach))),
            ],
        };
    }
}
