using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Showcases;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Locks;

/// <summary>
/// A lock in which a seated <see cref="ShowcaseKey"/> turns by itself, and which then stays open for good.
/// </summary>
public sealed class KeyLock : LockListener<ArticulationAttacher>
{
    private const float AlignTime = 0.05f;
    private const float TurnDelay = 0.2f;

    /// <summary>The dot product above which two rotations count as one.</summary>
    private const float SameRotation = 0.999999f;

    /// <summary>Degrees: the local rotation of the key's moveable part when open.</summary>
    internal Vector3 openAngle;

    /// <summary>Degrees.</summary>
    internal Vector3 visualLockOpenAngle;

    /// <summary>Seconds.</summary>
    internal float openDuration;

    /// <summary>The part of the lock that turns with the key.</summary>
    internal Transform visualLock;

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Tween? openTweener;

    [Uncalled]
    public event Action<ArticulationAttacher>? OnKeyEntered;

    [Uncalled]
    public event Action<ArticulationAttacher>? OnKeyExit;
    public event Action? OnLockOpened;

    public bool IsOpen { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnKeySeating(ArticulationAttacher key)
    {
        if (
            key.Get<ShowcaseKey>()?.MoveablePart is not { } part
            || Quaternion.Dot(part.LocalRotation, Quaternion.Euler(openAngle)) > SameRotation
        )
            return;

        Tweens.Progress(AlignTime, t => Turn(part, openAngle, IsOpen ? t : 0f)).For(this);
    }

    protected override void OnKeySeated(ArticulationAttacher key)
    {
        if (IsOpen || key.Get<ShowcaseKey>()?.MoveablePart is not { } part)
            return;

        Lock.IsKeyCanBeActioned = false;
        OnKeyEntered?.Invoke(key);
        audioLoop.Play(_audioEventSystem.RadioRollLoop, Transform, volume: 0f);
        openTweener?.Kill();
        openTweener = Tweens
            .Progress(openDuration, t => ShowOpening(part, t))
            .Delayed(TurnDelay)
            .For(this)
            .OnComplete(FinishOpening);
    }

    protected override void OnKeyReleased(ArticulationAttacher key)
    {
        openTweener?.Kill();
        audioLoop.FadeOut();
        OnKeyExit?.Invoke(key);
    }

    private static void Turn(Transform part, Vector3 open, float share) =>
        part.LocalRotation = Quaternion.LerpClamped(Quaternion.Identity, Quaternion.Euler(open), share);

    private void ShowOpening(Transform keyPart, float share)
    {
        audioLoop.SetVolume(Scalar.Clamp01(MathF.Sin(share * MathF.PI)));
        Turn(keyPart, openAngle, share);
        Turn(visualLock, visualLockOpenAngle, share);

        // The attacher's own block runs out part of the way through.
        Lock.IsKeyCanBeActioned = false;
    }

    private void FinishOpening()
    {
        IsOpen = true;
        OnLockOpened?.Invoke();
        audioLoop.FadeOut();
        _audioEventSystem.PlayOnObject(_audioEventSystem.MoleGameButtonPush, SceneObject);
        Lock.IsKeyCanBeActioned = true;
    }
}
