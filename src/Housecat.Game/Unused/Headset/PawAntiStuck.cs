/*
 * Runs a routine in which the paw stops colliding, is steered to the reset point and then to the
 * hand, and turns solid again. The PID and the visual follower are redirected together at each
 * leg, so that the body and its picture head for the same place. Each leg ends by distance, not by
 * time. IsAntiStuckRoutineWorked is true from the start of the retreat until the paw is solid,
 * while the fade back in runs on after that.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>Frees a stuck paw: it turns into a ghost, flies to a safe point, and comes back from there.</summary>
public sealed class PawAntiStuck : Behaviour
{
    private const float RetreatFrequency = 10f;
    private const float ReturnFrequency = 5f;
    private const float FollowRate = 10f;
    private const float FadeOutSeconds = 0.05f;
    private const float FadeInSeconds = 0.5f;
    private const float NearResetPoint = 0.025f;
    private const float NearHand = 0.05f;

    private static readonly ShaderProperty Fade = "_Fade";

    public bool IsHandInFront;

    internal Collider[] _physColliders = [];
    internal Transform _resetPoint;
    internal Transform _hand;
    internal Transform _physTarget;
    internal Renderer[] _visualizes = [];
    internal VisualPawFollower _follower;

    private VisualHandPID _pid;
    private SurfaceDetector _surfaceDetector;
    /// <summary>
    /// The PID's usual target, noted in OnStart before the routine can redirect it, so that it can
    /// be put back at the end.
    /// </summary>
    private Transform _tempForHandTarget;

    public bool IsAntiStuckRoutineWorked { get; private set; }

    public bool IsAntiStuckEnabled => IsAntiStuckRoutineWorked;

    public void ForceResetHands() => StartRoutine(ResetStuckHandsRoutine());

    public IEnumerator<Wait> ResetStuckHandsRoutine(float time = 0f)
    {
        // A call during the ghost phase ends at once; otherwise it would save RetreatFrequency as
        // the value to restore.
        if (IsAntiStuckRoutineWorked)
            yield break;

        var frequency = _pid.MoveFrequency;
        _pid.MoveFrequency = RetreatFrequency;
        _surfaceDetector.Grabber.Release();
        SetGhost(true);
        Tweens.Value(1f, 0f, FadeOutSeconds, SetFade).For(this);
        // With a fixed step of 0.02 s the factor is 0.2.
        _follower.PositionLerpFactor = Time.FixedDeltaTime * FollowRate;
        _pid.HandController = _follower.FollowTarget = _resetPoint;
        yield return Wait.Until(() => IsNear(_resetPoint, NearResetPoint));

        _pid.HandController = _follower.FollowTarget = _hand;
        _pid.MoveFrequency = frequency;
        yield return Wait.Until(() => IsNear(_hand, NearHand));

        // Drops a fade-out that may still be running, so that it can't write opacity against the
        // fade-in.
        Tweens.Kill(this);
        Tweens.Progress(FadeInSeconds, progress => Reappear(progress, frequency)).For(this);
        (_pid.HandController, _follower.FollowTarget) = (_tempForHandTarget, _physTarget);
        SetGhost(false);
    }

    protected override void OnWake() =>
        (_pid, _surfaceDetector) = (Require<VisualHandPID>(), Require<SurfaceDetector>());

    protected override void OnStart() => _tempForHandTarget = _pid.HandController;

    private bool IsNear(Transform point, float metres) =>
        Vector3.Distance(Transform.Position, point.Position) <= metres;

    private void SetGhost(bool isGhost)
    {
        IsAntiStuckRoutineWorked = isGhost;
        // The detector and the colliders go off together, so the ghost can pass through what held
        // it without reporting touches.
        _surfaceDetector.IsEnabled = _follower.IsFollowRotation = !isGhost;
        foreach (var collider in _physColliders)
            collider.Enabled = !isGhost;
    }

    private void Reappear(float progress, float frequency)
    {
        SetFade(progress);
        // Strength returns with the opacity: for a saved frequency of 15, halfway gives 10,
        // between 5 and 15, so the paw doesn't snap to its target.
        _pid.MoveFrequency = Scalar.Lerp(ReturnFrequency, frequency, progress);
        _follower.PositionLerpFactor = progress;
    }

    /// <summary>On the renderer itself, since the two paws share their materials.</summary>
    private void SetFade(float opacity)
    {
        foreach (var renderer in _visualizes)
            renderer.Properties.SetFloat(Fade, opacity);
    }
}
