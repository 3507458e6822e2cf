/*
 * Handles what enters an actor's mouth. The trigger set in _eaterTrigger calls OnSomethingInMouth,
 * which starts the chewing animation and sound and sets a timer that later ends the animation and
 * raises OnEat. UpdateMouth only passes an extra angle to CopyBonePhysics, which applies it to the
 * jaw the next time it mixes. Construct must run before OnEnable, because subscribing there
 * already reads the ragdoll.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Voices;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Props.Pranks.Mouths;

/// <summary>A character's mouth: it eats what is put in it, opens for props, and is sick.</summary>
public sealed class ActorMouthOpener : ActorModule
{
    /// <summary>Set by a prop while it is lodged in the mouth.</summary>
    [Uncalled]
    public bool ForceOpen;

    internal CopyBonePhysics _jaw;
    internal ArticulationBody _jawRoot;
    internal TriggerEnterListener _eaterTrigger;
    internal ParticleSystem _pukeParticles;

    // Degrees.
    internal float _closeValue;
    /// <summary>
    /// With the defaults, UpdateMouth(0.5) gives the jaw 0 + (20 - 0) * 0.5 = 10 degrees on top of
    /// its animation.
    /// </summary>
    internal float _openValue = 20;

    /// <summary>Real seconds.</summary>
    internal float _chewingDuration = 1;

    private ActorRagdoll _ragdoll;
    private ActorAnimator _animator;
    private AudioPlayerCharacter _audio;

    /// <summary>When the chewing is over.</summary>
    public event Action<Edible>? OnEat;

    public void Construct(ActorRagdoll ragdoll, ActorAnimator animator, AudioPlayerCharacter audio) =>
        (_ragdoll, _animator, _audio) = (ragdoll, animator, audio);

    public void PlayPukeParticles()
    {
        _pukeParticles.SceneObject.SetActive(true);
        _pukeParticles.Play();
    }

    /// <param name="state">0 is shut and 1 wide open.</param>
    [Uncalled]
    public void UpdateMouth(float state) => _jaw.DriveXTarget = Scalar.Lerp(_closeValue, _openValue, state);

    /// <summary>
    /// Puts the jaw's articulation root at the pose its transform already has, each time the
    /// ragdoll mixer resets.
    /// </summary>
    public void ResetPhysics() => _jawRoot.TeleportRoot(_jawRoot.Transform.Position, _jawRoot.Transform.Rotation);

    protected override void OnEnable()
    {
        _eaterTrigger.TriggerEntered += OnSomethingInMouth;
        _ragdoll.RagdollMixer.OnReset += ResetPhysics;
    }

    protected override void OnDisable()
    {
        _eaterTrigger.TriggerEntered -= OnSomethingInMouth;
        _ragdoll.RagdollMixer.OnReset -= ResetPhysics;
    }

    private void OnSomethingInMouth(Collider other)
    {
        // A refusal here is final for this entry: the event comes on entering, so the food must
        // leave the trigger and come in again to be tried anew.
        if (_ragdoll.IsFallen || !_animator.HasTag(SharedAnimations.FreeForInteractionTag, SharedAnimatorLayers.Base))
            return;
        // Eat comes after the checks on the actor, so food is not asked to be eaten by one who
        // cannot chew, and a false answer leaves animation and sound alone.
        if (other.GetInParent<Edible>() is not { } edible || !edible.Eat(Transform))
            return;

        Log.Info("Actor Eat");
        SetChewing(weight: 1);
        _audio.PlayOneShotCharacterSound(_audio.ChewingSound, _ragdoll.Rig.Head);
        // Counted in real time, so slowed game time does not lengthen the wait.
        After(
            Wait.RealSeconds(_chewingDuration),
            () =>
            {
                SetChewing(weight: 0);
                OnEat?.Invoke(edible);
            }
        );
    }

    private void SetChewing(float weight) =>
        _animator.ChangeTo(SharedAnimations.Chewing, SharedAnimatorLayers.Head, weight, ActorAnimator.UsualFade);
}
