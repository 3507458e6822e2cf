/*
 * Shows the right paw's hits, throws and grabs through the weight of the hand layer, the
 * animator's parameters and the arm's rig. GrabAnimation and UnGrabAnimation set isGrabbing, on
 * which hits and throws then branch. Timers that end later read isGrabbing afresh, so they settle
 * on what the paw holds by then. BlendRig moves the weights a step with each call, towards targets
 * that the other methods only set.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Cat.Paws;

// The right paw: hitting, taking, holding and throwing.
public sealed partial class PlayerAnimator
{
    private const int HandLayer = 1;
    private const float ThrowTurnSeconds = 0.4f;

    internal Rig rig;
    internal TwoBoneConstraint boneIK;
    internal Transform rightHand;
    internal Transform rightHandTargetRigPoint;

    /// <summary>How the paw is turned that holds a thing by its near side, and not on its pads.</summary>
    internal Quaternion _clasp = Quaternion.Identity;

    internal float layerDurationOnHit = 0.5f;
    internal float layerDurationOnUngrab = 0.5f;

    /// <summary>The rig's weight during a throw, and for how many seconds.</summary>
    [SetByContent]
    internal float hitTargetRigOnGrab = 0.5f;

    internal float hitDurationTargetRigOnGrab = 0.25f;

    /// <summary>Weight a second.</summary>
    [SetByContent]
    internal float rigSpeed = 3f;

    internal ParticleSystem hitFx;
    internal float hitFxDelay;

    private bool isGrabbing;
    private float targetRigWeight;
    private bool updateBoneIkRot;
    private float targetBoneIkRot;
    private Routine? _handLayerRoutine;
    private Routine? _rigRoutine;
    private Routine? _turnRoutine;

    /// <summary>Where a held thing sits.</summary>
    public Transform RightHand => rightHand;

    /// <summary>What the paw reaches for while it takes or holds something.</summary>
    public Transform RightHandTargetRigPoint => rightHandTargetRigPoint;

    public void HitAnimation()
    {
        // A held object's own hit goes first, and leaves the layer and rig timers alone.
        if (_uniqueHit is not null)
        {
            PlayUniqueHit(_uniqueHit.AnimationType);
            return;
        }

        RestartHandLayer();
        if (isGrabbing)
        {
            Swing(grabbedHitPoints, hitGrabbedDurations);
            return;
        }

        After(hitFxDelay, () => hitFx.Play());
        Pulse(_animator, PawParameters.Hit);
    }

    public void ThrowAnimation()
    {
        // Forgets the held object's own hit, so that a swipe before the next grab takes one of the
        // ordinary paths.
        _uniqueHit = null;
        _animator.SetFloat(PawParameters.HitState, 0f);
        RestartHandLayer();
        if (isGrabbing)
        {
            _turnRoutine = StartRoutine(LoosenWrist());
            targetRigWeight = hitTargetRigOnGrab;
            // If the paw still holds something when time is up, the rig returns to full weight. If
            // not, the 0 that SetGrabbing set meanwhile must stand.
            _rigRoutine = After(hitDurationTargetRigOnGrab, () => targetRigWeight = isGrabbing ? 1f : targetRigWeight);
        }

        Pulse(_animator, PawParameters.Throw);
    }

    public void GrabAnimation()
    {
        SetGrabbing(true);
        // Needs no timer: one that still runs from an earlier hit will find isGrabbing true and
        // keep the layer at 1.
        _animator.SetLayerWeight(HandLayer, 1f);
    }

    public void UnGrabAnimation()
    {
        _animator.SetFloat(PawParameters.HitState, 0f);
        SetGrabbing(false);
        ShowHandLayer(layerDurationOnUngrab);
    }

    public void UpdateBoneGrabIK(float progress) => boneIK.RotationWeight = Scalar.Clamp01(progress);

    private void SetGrabbing(bool holdsSomething)
    {
        isGrabbing = holdsSomething;
        // The grabber must already have its GrabbedObject when a grab is shown, since both the
        // special hit and the choice between Clasp and Grab are read from it.
        _uniqueHit = holdsSomething ? _objectGrabber?.GrabbedObject?.Get<UniqueHitAnimation>() : null;
        targetRigWeight = holdsSomething ? 1f : 0f;
        var isClasping = holdsSomething && _objectGrabber?.GrabbedObject is { _isClasped: true };
        _animator.SetBool(PawParameters.Clasp, isClasping);
        _animator.SetBool(PawParameters.Grab, holdsSomething && !isClasping);
    }

    private void BlendRig()
    {
        // At a rigSpeed of 3, a frame of 0.02 seconds moves a weight by 0.06, and never past its
        // target.
        var step = rigSpeed * Time.DeltaTime;
        rig.Weight = Scalar.MoveTowards(rig.Weight, targetRigWeight, step);
        if (updateBoneIkRot)
            boneIK.RotationWeight = Scalar.MoveTowards(boneIK.RotationWeight, targetBoneIkRot, step);
    }

    private void RestartHandLayer()
    {
        _rigRoutine?.Stop();
        _turnRoutine?.Stop();
        // A stopped LoosenWrist does not reach its own last line, so the flag is cleared here.
        updateBoneIkRot = false;
        ShowHandLayer(layerDurationOnHit);
    }

    private void ShowHandLayer(float seconds)
    {
        // Otherwise the earlier timer could take the layer away before the new movement is over.
        _handLayerRoutine?.Stop();
        _animator.SetLayerWeight(HandLayer, 1f);
        _handLayerRoutine = After(seconds, () => _animator.SetLayerWeight(HandLayer, isGrabbing ? 1f : 0f));
    }

    /// <summary>
    /// Lets the wrist go for 0.2 seconds and takes it back for 0.2. At a rigSpeed of 3 the weight
    /// can move 0.6 in each half, so from 1 it falls to about 0.4 and returns.
    /// </summary>
    private IEnumerator<Wait> LoosenWrist()
    {
        (updateBoneIkRot, targetBoneIkRot) = (true, 0f);
        yield return Wait.Seconds(ThrowTurnSeconds / 2f);

        targetBoneIkRot = 1f;
        yield return Wait.Seconds(ThrowTurnSeconds / 2f);

        updateBoneIkRot = false;
    }
}
