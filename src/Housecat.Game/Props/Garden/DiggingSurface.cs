/*
 * Adds up the claw scratches reported for one collider until they reach RequiredProgress, and then
 * completes the dig. Dig, called through the collector's OnClawDrawing while this is enabled, adds
 * to _progress and sets isClawDrawing; OnLateFrame turns both into sound and animation. _progress
 * is the true amount, and _shownShare trails behind it for the animator.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Events;
using Housecat.Game.Props.Claws;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Garden;

/// <summary>A patch of earth that claws scratch away until the box in it opens.</summary>
public sealed class DiggingSurface : Behaviour
{
    /// <summary>
    /// Higher values catch up faster. With frames of 0.02 seconds, each one closes 0.08 of the gap
    /// that is left.
    /// </summary>
    private const float Smoothing = 4f;

    /// <summary>The last frames of the animation belong to the completion.</summary>
    private const float MostShown = 0.999f;

    public Collider Surface;

    /// <summary>Metres of scratches.</summary>
    [SetByContent]
    public float RequiredProgress = 100f;
    public Animator? Animator;
    public ParticleSystem? Particles;

    internal Transform treasureCap;

    private readonly LoopingSound audioLoop = new();
    private EnvironmentEventCollector _eventCollector;
    private AudioEventSystem _audioEventSystem;
    private float _progress;
    private float _shownShare;
    private bool isClawDrawing;

    public event Action<DiggingSurface>? OnDiggingComplete;

    /// <summary>From 0 to 1.</summary>
    public float Share => _progress / RequiredProgress;

    public void Construct(EnvironmentEventCollector eventCollector, AudioEventSystem audioEventSystem) =>
        (_eventCollector, _audioEventSystem) = (eventCollector, audioEventSystem);

    protected override void OnEnable() => _eventCollector.OnClawDrawing += Dig;

    protected override void OnDisable()
    {
        _eventCollector.OnClawDrawing -= Dig;
        audioLoop.FadeOut();
    }

    protected override void OnLateFrame()
    {
        if (isClawDrawing)
        {
            // The hit marks the start of a stretch of digging, so this has to be asked before Play
            // sets the loop going.
            if (!audioLoop.IsPlaying)
                _audioEventSystem.PlayOnObject(_audioEventSystem.DigHit, SceneObject);
            audioLoop.Play(_audioEventSystem.DigLoop, Transform);
        }
        else
            audioLoop.FadeOut();
        // Dig has to set it again before the next late frame, or the loop fades out.
        isClawDrawing = false;

        // Between scratches too, or the box would come up long after the earth that was dug away.
        _shownShare = Scalar.Lerp(_shownShare, Share, Scalar.Clamp01(Time.DeltaTime * Smoothing));
        Animator?.SetFloat("Progress", MathF.Min(_shownShare, MostShown));
    }

    private void Dig(Collider scratched, float amount)
    {
        // Once full, _progress no longer changes, so the completion below runs only once.
        if (scratched != Surface || _progress >= RequiredProgress)
            return;
        isClawDrawing = true;
        // A scratch of 2 at 99.5 out of 100 ends at exactly 100, which keeps Share from passing 1.
        _progress = Scalar.Clamp(_progress + amount, 0f, RequiredProgress);
        Particles?.Play();
        if (_progress < RequiredProgress)
            return;
        Animator?.SetTrigger("Complete");
        Scene.Find<ClawDrawLineObjectPool>()?.EraseWithin(Surface.Bounds);
        OnDiggingComplete?.Invoke(this);
        _audioEventSystem.PlayOnObject(_audioEventSystem.RefregiratorDoorOpen, treasureCap.SceneObject);
    }
}
