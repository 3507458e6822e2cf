using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Ropes;

/// <summary>
/// A hook that swings on a chain, rattles as it moves, and drops what hangs on it when that is pulled.
/// </summary>
public sealed class ChainHook : Behaviour
{
    /// <summary>Degrees.</summary>
    private const float FullTwist = 160f;

    /// <summary>The share of that twist at which paws slip off.</summary>
    private const float SlipShare = 0.9f;

    private const float FreeAngularDrag = 0.05f;

    /// <summary>Seconds for the dropped body to fall clear of the hook.</summary>
    private const float ClearingTime = 0.5f;

    /// <summary>Metres in a frame.</summary>
    private const float SilentMove = 0.0001f;

    /// <summary>Newtons.</summary>
    [SetByContent]
    internal float breakForce = 0.01f;

    internal CollisionExcluder collisionExcluder;

    /// <summary>Holds the hanging body, until it breaks.</summary>
    internal SixAxisJoint? joint;

    internal Transform hook;
    internal float maxAngleSpring;

    /// <summary>The share of that spring, over the share of a full twist.</summary>
    internal Curve angleSpringCurve;

    internal SurfaceMarker? connectedSurface;
    internal SurfaceMarker hookMarker;

    /// <summary>Volume for each metre moved in a frame.</summary>
    internal float audioStrength = 10f;

    /// <summary>They brush past it without a swing, so that only the cat brings down what hangs there.</summary>
    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private SixAxisJoint hookJoint;
    private Collider[] colsInConnectedBody = [];
    private Vector3 savedHookPos;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake()
    {
        hookJoint = GetAll<SixAxisJoint>().First(own => own != joint);
        colsInConnectedBody = joint?.ConnectedBody?.GetAllInChildren<Collider>() ?? [];
        collisionExcluder.UpdateDynamicCollidersIgnore(colsInConnectedBody, true);
        hookMarker.Require<Rigidbody>().ExcludedLayers = GameLayers.Characters;
        joint?.ConnectedBody?.ExcludedLayers = GameLayers.Characters;
        savedHookPos = hook.Position;
    }

    protected override void OnDisable() => audioLoop.FadeOut();

    protected override void OnPhysicsStep()
    {
        var twist = MathF.Min(MathF.Abs(Scalar.DeltaAngle(0f, hook.LocalEulerAngles.Z)) / FullTwist, 1f);
        if (twist >= SlipShare)
            hookMarker.ReleaseFromPaws();

        if (joint is not null)
        {
            if (joint.CurrentForce.Length() >= breakForce)
                Break(joint);
            if (twist >= SlipShare)
                connectedSurface?.ReleaseFromPaws();
        }

        hookJoint.AngularYZDrive = hookJoint.AngularYZDrive with
        {
            Spring = maxAngleSpring * Scalar.Clamp01(angleSpringCurve.Evaluate(twist)),
        };
    }

    protected override void OnLateFrame()
    {
        var moved = Vector3.Distance(hook.Position, savedHookPos);
        savedHookPos = hook.Position;
        if (moved <= SilentMove)
        {
            audioLoop.FadeOut();
            return;
        }

        audioLoop.Play(_audioEventSystem.ChainMoveLoop, hook, volume: 0f);
        audioLoop.SetVolume(Scalar.Clamp01(moved * audioStrength));
    }

    private void Break(Joint holder)
    {
        if (holder.ConnectedBody is { } body)
        {
            (body.LinearDrag, body.AngularDrag, body.ExcludedLayers) = (0f, FreeAngularDrag, LayerMask.None);
            body.Transform.SetParent(null);
        }

        holder.Destroy();
        joint = null;
        After(ClearingTime, () => collisionExcluder.UpdateDynamicCollidersIgnore(colsInConnectedBody, false));
    }
}
