using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Paws;

namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>
/// Everything of the cat that is seen or felt from its own eyes: two front paws, the camera's bob, a mouth and a voice.
/// </summary>
public sealed partial class CatPaws
{
    /// <summary>Degrees; the toes point up while the paw reaches, so that the claws show.</summary>
    internal const float ReachPitch = -42;

    /// <summary>A foreleg's length, less a little so that it is never quite straight.</summary>
    private const float EasyReach = -Foreleg.ShoulderZ * 0.99f;

    private CatPaws(SceneObject head, Rigidbody body)
    {
        var bob = new SceneObject("Camera bob", head);
        CameraCentre = new SceneObject("Camera centre", bob);
        GrabPoint = Point("Grab point", bob.Transform, new(0.12f, -0.122f, 0.235f));

        var legs = new SceneObject("Forelegs", CameraCentre);
        var materials = ForelegModel.NewMaterials();
        Left = new CatPaw(PawSide.Left, legs, body, materials);
        Right = new CatPaw(PawSide.Right, legs, body, materials);
        (Left.Grabber._oppositeGrabber, Right.Grabber._oppositeGrabber) = (Right.Grabber, Left.Grabber);
        legs.Add(new Animator { Graph = PawGraphs.Legs });
        legs.Add<CatAnimationHandler>();
        Visuals = legs.Add(new CatVisualController { leftPaw = Left.Renderer, rightPaw = Right.Renderer });

        // At the cat's feet: things are put down at a height above it.
        var firstPerson = new SceneObject("First person", body.SceneObject);
        Animator = firstPerson.Add(NewAnimator(legs, bob));
        Mouth = AddMouth();
        Claws.AddLinePool(firstPerson);
        Voice = firstPerson.Add(new CatVoice { _leftPawStatePoser = Left.Poser, _rightPawStatePoser = Right.Poser });
        firstPerson.Add(
            new PawControls
            {
                _paw = Right.Grabber,
                _reach = firstPerson.Add(NewReach(legs)),
                _mouth = Mouth,
                _animator = Animator,
            }
        );
    }

    /// <summary>Where the camera goes. It must draw <see cref="GameLayers.Overlay"/> as an overlay.</summary>
    public SceneObject CameraCentre { get; }

    /// <summary>Where the grabber of picked-up things goes.</summary>
    public SceneObject GrabPoint { get; }

    public CatPaw Left { get; }

    public CatPaw Right { get; }

    public PlayerAnimator Animator { get; }

    public CatVisualController Visuals { get; }

    public Mouth Mouth { get; }

    public CatVoice Voice { get; }

    /// <param name="head">At the eyes, and turned as the player looks.</param>
    /// <param name="body">The cat's body, with its origin at the feet.</param>
    public static CatPaws Attach(SceneObject head, Rigidbody body) => new(head, body);

    private static SceneObject Point(string name, Transform parent, Vector3 position, Vector3 angles = default)
    {
        var point = Foreleg.Bone(name, parent, position);
        point.LocalEulerAngles = angles;
        return point.SceneObject;
    }

    /// <summary>It takes what the cat puts its nose to, down to the floor when it looks there.</summary>
    private Mouth AddMouth()
    {
        var mouth = Point("Mouth", CameraCentre.Transform, new(0, -0.1f, 0.17f));
        mouth.Layer = GameLayers.Player;
        mouth.Add(
            new CapsuleCollider
            {
                IsTrigger = true,
                Direction = Axis.Z,
                Centre = new(0, 0.065f, 0),
                Radius = 0.06f,
                Height = 0.32f,
            }
        );
        return mouth.Add<Mouth>();
    }

    private PawReach NewReach(SceneObject legs)
    {
        var target = new SceneObject("Reach target", legs).Transform;
        target.LocalRotation = Quaternion.Euler(ReachPitch, 0, 0) * Quaternion.Inverse(Foreleg.Offering);
        var arm = AddArmConstraint(new SceneObject("Reach", legs), target, Vector3.Down);
        arm.Weight = 0;
        return new PawReach
        {
            _sensor = Right.Sensor,
            _eye = legs.Transform,
            _arm = arm,
            _wristOffset = new(0, -0.032f, -0.046f),
        };
    }

    /// <summary>Brings the right wrist to a target, and takes the shoulder along if it has to.</summary>
    /// <param name="bend">Where the elbow goes: the side of the leg that is lowest in that pose.</param>
    private TwoBoneConstraint AddArmConstraint(SceneObject holder, Transform target, Vector3 bend)
    {
        var leg = Right.Leg;

        holder.Add(
            new ArmIKLenghtCorrector
            {
                _handTarget = target,
                _shoulderTarget = leg.Socket,
                _blendBorder = EasyReach,
                shortPawLength = 1,
                _lengthCorrection = 1 / EasyReach,
            }
        );
        return holder.Add(
            new TwoBoneConstraint
            {
                Upper = leg.Shoulder,
                Lower = leg.Elbow,
                Tip = leg.Wrist,
                Target = target,
                IsRigid = true,
                Bend = bend,
            }
        );
    }
}
