/*
 * Turns the events of an OctopusPart into animation and sound. OnWake subscribes; a grab starts
 * the loop silent, each held step sets its volume and the grab parameter, and a release winds the
 * parameter back to 0. When the part comes free, GoLimp changes the animation and hangs this
 * object under the part. ImmediateUnfreeze gets to the same parenting after a delay, without the
 * stretch or the event.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;
using static Housecat.Game.Props.Octopuses.OctopusAnimator;

namespace Housecat.Game.Props.Octopuses;

/// <summary>
/// The frozen octopus as a whole: it acts and squeaks as its body is stretched, and follows it once that is free.
/// </summary>
public sealed class Octopus : Behaviour
{
    /// <summary>Seconds for a restored octopus to take its pose.</summary>
    internal const float RestoreDelay = 0.1f;

    private const float SqueakPerStretch = 15f;
    private const float HumAtFullStretch = 0.04f;
    private const float FullWindBackTime = 0.3f;

    internal OctopusPart octopusPart;

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private OctopusAnimator octopusAnimator;
    private float lastGrabProgress;
    private Tween? _windBack;

    public event Action? OnUnfreezed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>Restores a saved state, and so raises nothing.</summary>
    public void ImmediateUnfreeze()
    {
        octopusAnimator.SetAnimationTrigger(AnimationTrigger.ImmediateUnfreeze);
        octopusPart.ImmediateUnfreeze();
        After(RestoreDelay, FollowPart);
    }

    /// <summary>Gives every object in its tree the local pose of its namesake in another.</summary>
    [Uncalled]
    public void CopyBonePoses(Transform copyTarget) => CopyPoses(copyTarget.SceneObject, Transform);

    protected override void OnWake()
    {
        octopusAnimator = Require<OctopusAnimator>();
        var colliders = GetAllInChildren<Collider>(includeInactive: true);
        Physics.IgnoreCollisions(colliders, colliders, true);
        octopusPart.OnGrabbed += StartStretch;
        octopusPart.OnHold += Stretch;
        octopusPart.OnUnGrabbed += WindBack;
        octopusPart.OnUnfreezed += GoLimp;
    }

    private static void CopyPoses(SceneObject source, Transform bone)
    {
        if (source.FindNamed(bone.SceneObject.Name)?.Transform is { } namesake)
            bone.SetLocalPose(namesake.LocalPosition, namesake.LocalRotation);
        foreach (var child in bone.Children)
            CopyPoses(source, child);
    }

    private void StartStretch()
    {
        // A wind-back left running would pull the grab value towards 0 during the new pull, and
        // then trigger the idle animation.
        _windBack?.Kill();
        audioLoop.Play(_audioEventSystem.OctopusStretchLoop, Transform, volume: 0f);
    }

    private void Stretch(float progress)
    {
        // Must come before ShowStretch overwrites lastGrabProgress. A change of 0.02 in a step
        // gives a volume of 0.3, and 1/15 or more gives 1; held still at full stretch, the hum of
        // 0.04 is what remains.
        var squeak = Scalar.Clamp01(MathF.Abs(progress - lastGrabProgress) * SqueakPerStretch);
        audioLoop.SetVolume(MathF.Max(squeak, progress * HumAtFullStretch));
        ShowStretch(progress);
    }

    private void ShowStretch(float progress) =>
        octopusAnimator.SetAnimationFloat(AnimationFloat.grab, lastGrabProgress = progress);

    private void WindBack()
    {
        audioLoop.FadeOut();
        // The time is in proportion to the stretch: from 0.5 it takes 0.15 seconds, from 1 the
        // full 0.3.
        _windBack = Tweens
            .Value(lastGrabProgress, 0f, lastGrabProgress * FullWindBackTime, ShowStretch)
            .OnComplete(octopusAnimator.DefaultAnimationTrigger)
            .For(this);
    }

    private void GoLimp()
    {
        ShowStretch(1f);
        octopusAnimator.SetAnimationBool(AnimationBool.freezed, true);
        FollowPart();
        OnUnfreezed?.Invoke();
        // The part raises no OnUnGrabbed once it is free, so WindBack will not end the loop for
        // this pull.
        audioLoop.FadeOut();
    }

    private void FollowPart()
    {
        // Detached first, as this object cannot become the child of something still beneath it.
        octopusPart.Transform.SetParent(null);
        Transform.SetParent(octopusPart.Transform);
    }
}
