using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

// Getting up, which happens out of the player's sight.
public sealed partial class ActorRagdoll
{
    // Seconds.
    private const float LeastTimeDown = 5;
    private const float CheckInterval = 0.25f;

    /// <summary>Metres.</summary>
    private const float FarthestFloor = 1.2f;

    /// <summary>The part of the screen's size round it that still counts as in view.</summary>
    private const float ViewMargin = 0.15f;

    internal Transform pelvisBone;
    internal Transform spineBone;
    internal Transform leftLegBone;
    internal Transform rightLegBone;

    /// <summary>Metres that the cat must keep from every part of the body.</summary>
    internal float minDistanceToGrannyPart = 2;

    /// <summary>Real seconds.</summary>
    internal float postStandUpImmortalDuration = 1;

    internal bool _teleportRootToClosesetPoint = true;

    private Routine? _standingUp;
    private bool _isPostStandUpImmortal;

    /// <summary>Where it gets up when it lies there.</summary>
    public Vector3 StandingPointBy(Vector3 position) =>
        _locator.GetClosestSafePoint(position.WithY(Rig.MovingBody.Position.Y));

    /// <summary>
    /// A free bit of floor by somebody who lies there. Street folk leave the places where actors walk.
    /// </summary>
    public Vector3 OpenFloorBy(Vector3 position)
    {
        var spot = StandingPointBy(position);
        return Ground.Distance(spot, position) < FarthestFloor ? spot : position.WithY(Rig.MovingBody.Position.Y);
    }

    public void StandUp()
    {
        OnStoodUp(SharedAnimationEvents.StoodUp);
        _actorFace.BlinkController.IsForceClosed = false;
    }

    public void OnStoodUp(string eventName)
    {
        _actorIK.SetGlobalWeight(1);
        if (eventName != SharedAnimationEvents.StoodUp)
            return;

        IsFallen = false;
        _standingUp?.Stop();
        _limpBody.FinishLaying();
        ragdollMixer.TransitionTo(RagdollState.Default.Name);
        ragdollMixer.ResetPose();
        Log.Info("OnStoodUp");

        _isPostStandUpImmortal = true;
        Tweens.After(postStandUpImmortalDuration, () => _isPostStandUpImmortal = false).Unscaled().For(this);
        Dress(isFallen: false);
        OnStandUp?.Invoke();
    }

    private IEnumerator<Wait> StandUpUnseen()
    {
        yield return Wait.Seconds(LeastTimeDown);
        do yield return Wait.Seconds(CheckInterval);
        while (IsWatched());

        yield return Wait.Frame;
        if (_teleportRootToClosesetPoint)
            PlaceRoot();

        yield return Wait.PhysicsStep;
        StandUp();
    }

    private bool IsWatched()
    {
        var cat = _catLocomotion.Rig;
        foreach (var sensor in sensors)
        {
            var (part, position) = (sensor.SceneObject, sensor.Transform.Position);
            if (
                cat.LeftSurfaceDetector.Grabber.GrabbedObject == part
                || cat.RightSurfaceDetector.Grabber.GrabbedObject == part
            )
                return true;
            if (Vector3.Distance(position, cat.Head.Position) < minDistanceToGrannyPart || IsInView(position))
                return true;
        }
        return false;
    }

    private static bool IsInView(Vector3 point) => Utilities.IsVisibleInCamera(point, ViewMargin);

    /// <summary>One who lies on the back gets up facing the feet; one who lies face down, facing the head.</summary>
    private void PlaceRoot()
    {
        var towardsHead = (spineBone.Position - (leftLegBone.Position + rightLegBone.Position) / 2).ToXZPlane();
        var isOnBack = ragdollMixer.Bones.Sum(bone => bone.Transform.Forward.Y) > 0;

        var body = Rig.MovingBody;
        body.Position = StandingPointBy(pelvisBone.Position);
        if (towardsHead.Normalized != Vector3.Zero)
            body.Rotation = Quaternion.LookRotation(isOnBack ? -towardsHead : towardsHead);
    }
}
