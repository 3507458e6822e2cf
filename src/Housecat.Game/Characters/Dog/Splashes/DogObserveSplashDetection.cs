/*
 * Throws tinted drops, plays the shaking animation and lowers the coat's weight at each physics
 * step, then turns angry and blames the cat. The shaking sound comes separately, from an animation
 * event that is listened for from waking until destruction.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.Dog.Splashes;

/// <summary>Shakes its coat out, then looks for someone to bite.</summary>
public sealed class DogObserveSplashDetection : DogAction
{
    /// <summary>Seconds of shaking.</summary>
    internal float _waitBeforePunish = 4f;

    /// <summary>Holds the drops, which play when it is activated.</summary>
    internal Transform? _waterRemoveParticles;
    internal ParticleSystem[] _particles = [];
    internal Colour _waterColor;
    internal Colour _jamColor;

    private DogSplashModule Coat => field ??= Module<DogSplashModule>();

    protected override void OnWake() => Animator.OnReceivedEvent += OnAnimationEvent;

    protected override void OnDestroy() => Animator.OnReceivedEvent -= OnAnimationEvent;

    protected override void OnActionBegin() => IK.SetGlobalWeight(0f);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        ThrowDrops();
        StopFeeling(Emotions.Angry);
        Play(DogAnimations.ShakingOff);
        for (var timer = 0f; timer < _waitBeforePunish; timer += Time.FixedDeltaTime)
        {
            yield return Wait.PhysicsStep;
            // Takes the whole duration, not the time left, so a full coat of water reaches about 0
            // over the loop. Pure jam with a multiplier of 3 loses only a third, leaving about
            // 0.67.
            Coat.RemoveSplash(_waitBeforePunish);
        }
        // Weight is clamped at 0, so this holds only for a coat that came out fully dry.
        if (Coat.Weight <= 0f)
            Module<DogSplashSensor>().ResetSensor();
        Feel(Emotions.Angry, SulkTime);
        BlameTheCat();
    }

    protected override void OnCompleteAction(bool success) => RestoreIK();

    private void ThrowDrops()
    {
        if (_waterRemoveParticles?.SceneObject is not { } drops)
            return;
        // The tint follows the coat's share of jam, and _jamColor serves until a water gun has set
        // JamColour.
        foreach (var system in _particles)
            system.StartColour = Colour.Lerp(_waterColor, Coat.JamColour ?? _jamColor, Coat.SplashOrJam);
        // Still active from the last shake, they would not play again.
        drops.SetActive(false);
        drops.SetActive(true);
    }

    private void OnAnimationEvent(string name)
    {
        if (name == DogAnimationEvents.OnShaking)
            Say(Voice.SecondActionSound);
    }
}
