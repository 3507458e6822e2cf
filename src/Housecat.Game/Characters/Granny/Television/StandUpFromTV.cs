using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Granny.Television;

/// <summary>Gets up from the sofa.</summary>
public class StandUpFromTV : CharacterAction
{
    /// <summary>Metres before the seat, and to either side, over which the skirt comes down as she rises.</summary>
    private static readonly Vector2 StandingRoom = new(1f, 0.4f);

    /// <summary>Metres a second, away from the seat and up.</summary>
    private static readonly Vector2 Hop = new(2f, 1f);

    /// <summary>Seconds.</summary>
    private const float HopTime = 0.35f;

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

        yield return Wait.For(SendCatOffLap());
        if (IsCatAtFeet())
        {
            Module<PlayerMovement>().Throw(Body.Forward * Hop.X + Vector3.Up * Hop.Y);
            yield return Pause(HopTime);
        }

        Play(GrannyAnimations.TVSitToStay);
        for (var t = 0f; t < 1f; t += Time.FixedDeltaTime / standUpDuration)
        {
            Look.BodyWeightMultiplier = rootMovingCurve.Evaluate(t) * SitToWatchTV.StandingBodyLookWeight;
            yield return Wait.PhysicsStep;
        }
    }

    private bool IsCatAtFeet()
    {
        var way = Cat.Transform.Position - Body.Position;
        return Vector3.Dot(way, Body.Forward) is var ahead
            && ahead > 0f
            && ahead < StandingRoom.X
            && MathF.Abs(Vector3.Dot(way, Body.Right)) < StandingRoom.Y
            && way.Y < Ragdoll.Rig.Pelvis.Position.Y - Body.Position.Y;
    }

    protected override void OnCompleteAction(bool success)
    {
        Mover.SetMode(ActorMotionMode.Controlled);
        Blackboard.SetValue(blackboardState, false);
        Mover.CanMove = true;
        Look.BodyWeightMultiplier = 0f;
    }
}
