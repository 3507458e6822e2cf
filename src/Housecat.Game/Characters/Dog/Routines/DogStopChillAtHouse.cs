/*
 * Plays the rise from sitting and closes the rest that DogChillAtHouse opened, giving back
 * movement, foot glue and the blackboard flag through EndRest.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.Dog.Routines;

/// <summary>Gets up from a rest.</summary>
public sealed class DogStopChillAtHouse : DogRestAction
{
    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float _sitToStayDuration = 1f;

    /// <summary>Glares at the cat as it rises.</summary>
    internal bool _changeToAngry;
    internal string _sitToStayStateName = nameof(DogAnimations.SitToStay);

    protected override void OnActionBegin()
    {
        RestoreIK();
        if (_changeToAngry)
            Feel(Emotions.Angry);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Voice.StopCharacterSound();
        // A dog that isn't in the sit state has nothing to rise from, so the action finishes
        // without the animation.
        if (!IsSeated)
            yield break;
        Play(Hash(_sitToStayStateName));
        for (var timer = 0f; timer < _sitToStayDuration; timer += Time.FixedDeltaTime)
        {
            if (_changeToAngry)
                LookLowAt(CatHead);
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        if (_changeToAngry)
            StopFeeling(Emotions.Angry);
        // Doesn't depend on success, so a rise that is cut short still lets the dog move again.
        EndRest();
    }
}
