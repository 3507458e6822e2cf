using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Characters.Anatomy.Brain;

/// <summary>
/// Stops an actor's brain, animation and ragdoll while it sleeps, and keeps it awake while it is down or busy.
/// </summary>
public sealed class ActorActivityController : Component, IActivationHandler, IDeactivationBlocker
{
    /// <summary>The blackboard flag that is up while the actor may be put to sleep.</summary>
    internal int _isCanBeDeactivated;

    private ActorAI _actorAI;
    private ActorAnimator _actorAnimator;
    private ActorRagdoll _actorRagdoll;
    private ActorBlackboard _actorBlackboard;
    private string? _previousRagdollMixerState;

    public void Construct(ActorAI actorAI, ActorAnimator animator, ActorRagdoll ragdoll, ActorBlackboard blackboard) =>
        (_actorAI, _actorAnimator, _actorRagdoll, _actorBlackboard) = (actorAI, animator, ragdoll, blackboard);

    public bool IsCanBeDeactivated() => !_actorRagdoll.IsFallen && _actorBlackboard.GetValue(_isCanBeDeactivated);

    public void OnDeactivateObject()
    {
        SetRunning(false);
        _previousRagdollMixerState ??= _actorRagdoll.RagdollMixer.State.Name;
        _actorRagdoll.RagdollMixer.SwitchTo(RagdollState.Deactivated.Name);
    }

    public void OnActivateObject()
    {
        SetRunning(true);

        // A stone from afar can fell somebody asleep.
        if (_previousRagdollMixerState is { } state && _actorRagdoll.RagdollMixer.State.IsParked)
            _actorRagdoll.RagdollMixer.SwitchTo(state);
        _previousRagdollMixerState = null;
    }

    private void SetRunning(bool isRunning)
    {
        _actorAI.IsActive = isRunning;
        _actorAnimator.Animator.Enabled = isRunning;
        foreach (var solver in _actorAI.GetAllInChildren<PoseSolver>())
            if (solver is not RagdollMixer)
                solver.Enabled = isRunning;
    }
}
