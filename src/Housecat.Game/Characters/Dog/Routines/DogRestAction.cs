using Housecat.Game.Characters.Anatomy.Animations;

namespace Housecat.Game.Characters.Dog.Routines;

/// <summary>One half of a rest by the dog house: settling down, or getting up.</summary>
public abstract class DogRestAction : DogAction
{
    /// <summary>Up from settling down until the dog is on its feet again.</summary>
    internal int _chillingAtHouseBlackboardState;
    internal bool _forceOpenEyes;
    internal string _sitStateName = nameof(DogAnimations.Sit);

    protected bool IsSeated => Animator.IsState(Hash(_sitStateName), SharedAnimatorLayers.Base);

    protected static int Hash(string state) => Engine.Animation.StateMachines.Animator.Hash(state);

    protected void EndRest()
    {
        Legs.TargetGlueBlend = 1f;
        Blackboard.SetValue(_chillingAtHouseBlackboardState, false);
        Mover.CanMove = true;
        if (_forceOpenEyes)
            Face.BlinkController.IsForceOpen = false;
    }
}
