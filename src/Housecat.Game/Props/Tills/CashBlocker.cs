/*
 * Waits for an attacher to report a key that is a banknote, then plays the whole payment once.
 * Accept freezes the note, switches off the bodies and the obstacle, and starts two tweens side by
 * side: DrawIn pulls the note to its target, RunOff sends the keeper along the path. The isOpened
 * flag lets only the first note do this. Open is the short way, which hides everything without a
 * payment.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Doors;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Tills;

/// <summary>
/// A cash slot. The first banknote is drawn in, the way is cleared, and the keeper runs off along a path.
/// </summary>
public sealed class CashBlocker : Behaviour, IOpenable
{
    private const float DrawInTime = 0.2f;

    internal ArticulationAttacher attacher;
    internal Transform moveObject;

    /// <summary>In the local space of the blocker's object, as that stands when the run begins.</summary>
    internal BezierPath bezierPath;

    /// <summary>Seconds.</summary>
    internal float moveObjectDuration = 2f;

    internal Ease moveEase = Ease.InOutSine;
    internal Transform cashTargetPoint;

    /// <summary>What stands in the way until the note is paid.</summary>
    internal SceneObject collider;

    /// <summary>Volume for each metre moved in a frame.</summary>
    [SetByContent]
    internal float audioStrength = 1f;

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private bool isOpened;

    public event Action<CashBlocker>? OnAccessed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// Raises no OnAccessed and leaves isOpened as it was; the object simply goes, path and sounds
    /// unplayed.
    /// </summary>
    public void Open() => SceneObject.SetActive(false);

    protected override void OnEnable() => attacher.OnChildAttached += Accept;

    protected override void OnDisable() => attacher.OnChildAttached -= Accept;

    private void Accept(ArticulationAttacher key)
    {
        if (key.Get<Cash>() is null)
            return;

        // Done ahead of the isOpened check, so a later note is also made static and loses its
        // mouth attachment, though it pays for nothing.
        key.Marker.SurfaceType = SurfaceType.Static;
        key.GetInChildren<MouthAttach>()?.SceneObject.SetActive(false);
        if (isOpened)
            return;

        // An enabled articulation body takes its pose from the physics, and would contend with a
        // tween that moves the same transform.
        foreach (var link in GetAllInChildren<ArticulationBody>())
            link.Enabled = false;
        DrawIn(key.Transform);
        _audioEventSystem.PlayOnObject(_audioEventSystem.OctopusMoneyTake, SceneObject);
        isOpened = true;
        collider.SetActive(false);
        attacher.Get<AttacherInteractable>()?.Enabled = false;
        RunOff();
        // Raised as the run starts, not when it ends: with the default duration the keeper is
        // still in sight for two seconds.
        OnAccessed?.Invoke(this);
    }

    /// <summary>
    /// Each step starts from where the note is now, not from where it began, so it closes in faster
    /// than t alone suggests: a step at t = 0.5 covers half of what is left. At t = 1 it lands
    /// exactly, and only then is it parented.
    /// </summary>
    private void DrawIn(Transform note) =>
        Tweens
            .Progress(
                DrawInTime,
                t =>
                    note.SetPose(
                        Vector3.LerpClamped(note.Position, cashTargetPoint.Position, t),
                        Quaternion.LerpClamped(
                            note.Rotation,
                            cashTargetPoint.Rotation * Quaternion.Euler(90f, 0f, 0f),
                            t
                        )
                    )
            )
            .For(this)
            .OnComplete(() => note.SetParent(cashTargetPoint));

    private void RunOff()
    {
        // Taken once, so that the path stays put in the world even if this object moves during the
        // run.
        var pathToWorld = Transform.LocalToWorld;
        audioLoop.Play(_audioEventSystem.OctopusRunLoop, Transform, volume: 0f);
        Tweens
            .Progress(moveObjectDuration, t => StepTo(pathToWorld.MultiplyPoint(bezierPath.PointAt(Scalar.Clamp01(t)))))
            .Eased(moveEase)
            .For(this)
            .OnComplete(() =>
            {
                moveObject.SceneObject.SetActive(false);
                audioLoop.FadeOut();
            });
    }

    private void StepTo(Vector3 point)
    {
        // The distance must be measured before the position is overwritten, or it would be zero.
        // At strength 1, a step of 0.05 m gives volume 0.05, and a keeper at rest is silent.
        audioLoop.SetVolume(Scalar.Clamp01(Vector3.Distance(moveObject.Position, point) * audioStrength));
        moveObject.Position = point;
    }
}
