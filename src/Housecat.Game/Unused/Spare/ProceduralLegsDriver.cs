using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;

namespace Housecat.Game.Unused.Spare;

/// <summary>Moves its own object, and keeps a foot planter and its animator in step with the motion.</summary>
public abstract class ProceduralLegsDriver : Behaviour
{
    /// <summary>Metres a second: a gait that is played slower than this freezes.</summary>
    private const float SlowestPace = 0.1f;

    /// <summary>Per second.</summary>
    private const float RelaxRate = 5;

    internal FootPlanter _legs;

    /// <summary>Lets one foot stay longer and slide in a turn, which widens the step.</summary>
    internal bool useWideStepRotationCorrection;

    internal float rotatingThresholdMultiplier;

    /// <summary>Degrees a second at which the correction is full.</summary>
    internal float maxRotatingSpeed = 15;

    private Vector3? _positionPrev;

    protected Animator Animator => field ??= _legs.Require<Animator>();

    /// <param name="velocity">Metres a second in its own space.</param>
    /// <param name="turning">Degrees a second.</param>
    protected void Advance(Vector3 velocity, float turning, float movementState)
    {
        var seconds = Time.DeltaTime;
        if (seconds == 0)
            return;

        var from = _positionPrev ?? Transform.Position;
        _positionPrev = Transform.Position += Transform.TransformDirection(velocity) * seconds;
        Transform.Rotate(Vector3.Up * (turning * seconds));

        (_legs.DesiredMovement, _legs.IsGrounded) = ((Transform.Position - from) / seconds, true);
        Animator.SetFloat(SharedAnimations.MovementSpeed, MathF.Max(_legs.DesiredMovement.Length(), SlowestPace));
        Animator.SetFloat(SharedAnimations.MovementState, movementState);
        CorrectTurn(turning, seconds);
    }

    /// <summary>A cycle has two steps.</summary>
    protected void TimeSteps(int layer, float multiplier) =>
        _legs.StepDuration = Animator.CurrentState(layer).Length / 2 * multiplier;

    private void CorrectTurn(float turning, float seconds)
    {
        if (useWideStepRotationCorrection && turning != 0)
        {
            var (leg, share) = (_legs.Legs[turning > 0 ? 0 : 1], Scalar.Clamp01(MathF.Abs(turning) / maxRotatingSpeed));
            (leg.GlueRangeMultiplier, leg.GlueDrag) = (1 + share * rotatingThresholdMultiplier, share);
            return;
        }

        for (var i = 0; i < _legs.Legs.Count; i++)
        {
            var leg = _legs.Legs[i];
            leg.GlueRangeMultiplier = Scalar.Lerp(leg.GlueRangeMultiplier, 1, seconds * RelaxRate);
            leg.GlueDrag = Scalar.Lerp(leg.GlueDrag, _legs.GlueDrag, seconds * RelaxRate);
        }
    }
}
