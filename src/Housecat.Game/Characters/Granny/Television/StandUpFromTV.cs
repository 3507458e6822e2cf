using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Granny.Television;

/// <summary>Gets up from the sofa.</summary>
public class StandUpFromTV : CharacterAction
{
    /// <summary>The flag that says she is sitting; it is lowered.</summary>
    internal int blackboardState;
    internal float standUpDuration;

    /// <summary>How far her body follows her gaze again as she rises.</summary>
    internal Curve rootMovingCurve;

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Mover.StopMoving();

        // Knocked off the sofa between two actions, she is on her feet already.
        if (Animator.IsState(SharedAnimations.Idle, SharedAnimatorLayers.Base))
            yield break;

        Play(GrannyAnimations.TVSitToStay);
        for (var t = 0f; t < 1f; t += Time.FixedDeltaTime / standUpDuration)
        {
            Look.BodyWeightMultiplier = rootMovingCurve.Evaluate(t) * SitToWatchTV.StandingBodyLookWeight;
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Mover.SetMode(ActorMotionMode.Controlled);
        Blackboard.SetValue(blackboardState, false);
        Mover.CanMove = true;
        Look.BodyWeightMultiplier = 0f;
    }
}
