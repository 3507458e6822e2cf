using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.Anatomy.Voices;

/// <summary>Sounds a step when the trigger under a foot meets something.</summary>
public sealed class FootstepPlayer : Behaviour
{
    /// <summary>Seconds. A foot that comes down where two floors meet enters both of them.</summary>
    private const float ShortestStep = 0.25f;

    private ActorRagdoll _ragdoll;
    private AudioPlayerCharacter _audioPlayerCharacter;

    /// <summary>The foot that is set down on getting up is not a step.</summary>
    private bool _skipNextSound;

    private float _nextStepAt;

    public void Construct(ActorRagdoll ragdoll, AudioPlayerCharacter audioPlayerCharacter) =>
        (_ragdoll, _audioPlayerCharacter) = (ragdoll, audioPlayerCharacter);

    protected override void OnTriggerEnter(Collider other)
    {
        if (!_ragdoll.IsFallen && !_skipNextSound && Time.Now >= _nextStepAt)
        {
            _nextStepAt = Time.Now + ShortestStep;
            _audioPlayerCharacter.PlayFootstepSound(Transform);
        }
        _skipNextSound = _ragdoll.IsFallen;
    }
}
