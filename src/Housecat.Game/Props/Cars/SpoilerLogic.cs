/*
 * Turns the strokes of a saw in its slide into a cut, and drops the spoiler when the cut is
 * through. OnSawSeated notes where the slide stands when the saw arrives. From then on OnFrame has
 * HandleSawing compare the slide with its last position and add forward movement to Progress, and
 * DeepenCut poses the saw and the spoiler to match. At 1, HandleSawingCompleted ends the work for
 * good; being public, it can also be called without any sawing.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cars;

/// <summary>The broken spoiler. Each forward stroke of the saw in its slide cuts deeper, until it falls off.</summary>
public sealed class SpoilerLogic : Behaviour
{
    private const float FallSeconds = 0.5f;

    /// <summary>Metres in a frame. A slide at rest trembles by less.</summary>
    private const float LeastStroke = 1e-5f;

    /// <summary>
    /// It is moved by local pose alone, so it and the three pose transforms below need parents that
    /// stand alike, or it will not land where they show.
    /// </summary>
    internal Transform _removablePartVisual;

    /// <summary>Its local poses: uncut, all but through, and fallen.</summary>
    internal Transform _removablePartInitialTransform;
    internal Transform _removablePartTargetTransform;
    internal Transform _removablePartFallTargetTransform;
    internal ParticleSystem _sawingFX;
    internal ArticulationAttacher _sawAttacher;

    /// <summary>Its Y drive sinks the saw into the cut.</summary>
    internal ArticulationBody _sawLinearBody;

    /// <summary>The slide.</summary>
    internal ArticulationBody _sawSocketBody;
    internal AttacherHologram _sawHologram;

    /// <summary>Progress for each metre forward.</summary>
    [SetByContent]
    internal float _sawingSpeedMultiplier = 1f;

    private AudioEventSystem _audioEventSystem;
    private float _lastSawSocketBodyPos;
    private bool _isCompleted;
    private bool _effectsWerePlayed;

    public event Action? OnSpoilerSawedOff;

    /// <summary>0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>
    /// The joint's first free axis. Strokes are in metres only if that axis slides.
    /// </summary>
    private float SlidePosition => _sawSocketBody.JointPosition[0];

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void HandleSawingCompleted()
    {
        if (_isCompleted)
            return;
        // Both are set before the event and the detaching, so a handler that calls back in here
        // returns at once and one that reads Progress sees 1.
        _sawingFX.Stop();
        (_isCompleted, Progress) = (true, 1f);
        OnSpoilerSawedOff?.Invoke();
        _sawAttacher.DetachKey(isPermanent: true);

        var (spoiler, fallen) = (_removablePartVisual, _removablePartFallTargetTransform);
        Tweens
            .Sequence()
            .Append(spoiler.TweenLocalPosition(fallen.LocalPosition, FallSeconds))
            .Join(spoiler.TweenLocalRotation(fallen.LocalRotation, FallSeconds))
            .OnComplete(() => spoiler.SetParent(null))
            .For(this);
    }

    protected override void OnEnable() => _sawAttacher.OnChildAttached += OnSawSeated;

    protected override void OnDisable() => _sawAttacher.OnChildAttached -= OnSawSeated;

    protected override void OnFrame()
    {
        if (_sawAttacher.IsKeyAttached && !_isCompleted)
            HandleSawing();
    }

    private void OnSawSeated(ArticulationAttacher saw)
    {
        // What the slide did while it was empty cuts nothing.
        _lastSawSocketBodyPos = SlidePosition;
        _sawHologram.CanBeActivated = false;
        _sawHologram.Deactivate();
    }

    private void HandleSawing()
    {
        var stroke = SlidePosition - _lastSawSocketBodyPos;
        // Stored on the way back too, so the next push counts from where the pull ended.
        _lastSawSocketBodyPos = SlidePosition;
        // A pull gives a negative stroke and ends up here as well. Clearing the flag lets the next
        // push play the sawing effects once more, so they start once for each push and not in each
        // frame.
        if (stroke < LeastStroke)
        {
            _effectsWerePlayed = false;
            return;
        }

        if (!_effectsWerePlayed)
        {
            _effectsWerePlayed = true;
            _sawingFX.Play();
            _audioEventSystem.PlayOnObject(_audioEventSystem.HandSaw, _sawSocketBody.SceneObject);
        }

        // With a multiplier of 2, a push of 0.05 metres adds 0.1, and ten such pushes cut through.
        Progress += stroke * _sawingSpeedMultiplier;
        if (Progress >= 1f)
            HandleSawingCompleted();
        else
            DeepenCut();
    }

    private void DeepenCut()
    {
        var drive = _sawLinearBody.YDrive;
        // The saw starts at the upper limit and sinks to the lower: with limits of 0 and -0.04, a
        // Progress of 0.25 aims at -0.01.
        _sawLinearBody.SetDriveTarget(Axis.Y, Scalar.Lerp(drive.UpperLimit, drive.LowerLimit, Progress));
        _removablePartVisual.LerpLocalPose(_removablePartInitialTransform, _removablePartTargetTransform, Progress);
    }
}
