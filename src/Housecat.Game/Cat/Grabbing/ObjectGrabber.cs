using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>Draws a prop from where it lay to its own transform, and keeps it there, colliding with nothing.</summary>
[ExecutionOrder(Order)]
public sealed partial class ObjectGrabber : Behaviour
{
    /// <summary>Among those that follow the paw.</summary>
    internal const int Order = 100;

    /// <summary>Progress a second: the move takes one over this.</summary>
    [SetByContent]
    internal float grabSpeed = 2f;

    /// <summary>Progress spent reaching, before the prop moves.</summary>
    internal float grabDelay;

    internal SkinnedMeshRenderer pawRenderer;

    private AudioEventSystem _audioEventSystem;
    private PlayerAnimator _playerAnimator;
    private float grabProgress;
    private Vector3 startGrabPos;
    private Quaternion startGrabRot;
    private bool needToLinkRightHand;

    public GrabbableObject? GrabbedObject { get; private set; }

    public bool IsGrabbing => GrabbedObject is not null;

    public SkinnedMeshRenderer PawRenderer => pawRenderer;

    /// <summary>How the paw is turned for what it holds.</summary>
    private Quaternion Hold => GrabbedObject is { _isClasped: true } ? _playerAnimator._clasp : Quaternion.Identity;

    public void Construct(AudioEventSystem audioEventSystem, PlayerAnimator playerAnimator) =>
        (_audioEventSystem, _playerAnimator) = (audioEventSystem, playerAnimator);

    public void Grab(GrabbableObject grabbable)
    {
        pawRenderer.SceneObject.Layer = grabbable.overlayLayerOnGrab ? GameLayers.Overlay : GameLayers.Dynamic;
        needToLinkRightHand = true;
        grabProgress = -grabDelay;
        (startGrabPos, startGrabRot) = (grabbable.Transform.Position, grabbable.Transform.Rotation);
        GrabbedObject = grabbable;
        SeizeBodies(grabbable);
        grabbable.RaiseGrabbed();
    }

    /// <summary>The prop falls from where it was held.</summary>
    public void Release()
    {
        if (GrabbedObject is not { } held)
            return;

        _audioEventSystem.PlayOnObject(_audioEventSystem.PawTouch, SceneObject);
        if (!held.IsDestroyed)
            FreeBodies(held);
        LinkRightHand();
        pawRenderer.SceneObject.Layer = GameLayers.Overlay;
        GrabbedObject = null;
        held.RaiseUngrabbed();
    }

    protected override void OnFrame()
    {
        if (!GrabbedObject.IsAlive() || !needToLinkRightHand)
            return;

        grabProgress = MathF.Min(grabProgress + Time.DeltaTime * grabSpeed, 1f);
        _playerAnimator.UpdateBoneGrabIK(grabProgress * grabProgress * grabProgress);

        // The paw's target follows the prop without becoming its child, or it would be destroyed with it.
        var grip = GrabbedObject.GrabPoint;
        if (grabProgress < 1f)
            _playerAnimator.RightHandTargetRigPoint.SetPose(
                PawReach.Shown(_playerAnimator.cameraCenter, grip.Position),
                grip.Rotation * Hold
            );
        else
            LinkRightHand();
    }

    /// <summary>
    /// A limb that stays free in the paw is pulled away by its joints, and a slow frame has several steps.
    /// </summary>
    protected override void OnPhysicsStep()
    {
        if (GrabbedObject.IsAlive() && GrabbedObject.SurfaceMarker.SurfaceRigidbodies is [{ IsKinematic: false }, ..])
            Follow();
    }

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (!GrabbedObject.IsAlive())
            return;

        var paw = grabProgress < 1f ? Transform.Position : _playerAnimator.RightHand.Position;
        GrabbedObject.Transform.AlignTransformByAnchor(
            GrabbedObject.GrabPoint,
            paw,
            Transform.Rotation,
            out var position,
            out var rotation
        );
        var progress = Scalar.Clamp01(grabProgress);
        Place(
            GrabbedObject,
            Vector3.Lerp(startGrabPos, position, progress),
            Quaternion.Lerp(startGrabRot, rotation, progress)
        );
    }

    private void LinkRightHand()
    {
        needToLinkRightHand = false;
        _playerAnimator.RightHandTargetRigPoint.SetParent(Transform);
        _playerAnimator.RightHandTargetRigPoint.SetLocalPose(Vector3.Zero, Hold);
    }
}
