/*
 * Takes a wanted velocity and turn from ChangeMoving and eases towards them on each physics step.
 * The step first moves the figure through the base's Advance, then blends the current footing
 * towards the preset that TargetLegsState picks, and writes the result to the foot planter. _legs
 * must be set before the first step.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Walks a figure from a velocity rather than by root motion, blending its footing between three presets.
/// </summary>
public sealed class ProceduralLegsWrapper : ProceduralLegsDriver
{
    /// <summary>Per second.</summary>
    private const float BlendRate = 10;

    private const float Overstretch = 1.1f;

    internal ProceduralLegsState walking = new();
    internal ProceduralLegsState running = new();
    /// <summary>
    /// The blend starts from this preset, as no current state exists before the first physics step.
    /// </summary>
    internal ProceduralLegsState inPlace = new();

    /// <summary>Metres a second from which it runs.</summary>
    internal float runningSpeedMagnitude;

    private ProceduralLegsState? _currentState;
    private Vector3 _targetLinearVelocity;
    private float _targetAngularVelocity;
    private float _targetMovementState;
    private Vector3 currentLinearVelocity;
    private float currentAngularVelocity;
    private float currentMovementState;

    /// <summary>
    /// Changes at once in ChangeMoving, while speed and footing catch up over later steps. Only a
    /// velocity of exactly zero gives InPlace, even if the figure is turning.
    /// </summary>
    public CurrentLegsState TargetLegsState { get; private set; } = CurrentLegsState.InPlace;

    /// <param name="velocity">Metres a second in its own space; it moves the opposite way.</param>
    /// <param name="turning">Degrees a second.</param>
    public void ChangeMoving(Vector3 velocity, float turning)
    {
        (_targetLinearVelocity, _targetAngularVelocity) = (velocity, turning);
        (TargetLegsState, _targetMovementState) =
            velocity == Vector3.Zero ? (CurrentLegsState.InPlace, 0)
            : velocity.Length() >= runningSpeedMagnitude ? (CurrentLegsState.Running, 1)
            : (CurrentLegsState.Walking, 0.5f);
    }

    /// <summary>For setting a figure up.</summary>
    public void CreateDefaultProceduralLegs() =>
        _legs = SceneObject.Add(
            new FootPlanter
            {
                UnglueAngle = 90,
                PelvisOffset = new Vector3(0, 0, -0.025f),
                GluesOnlyWhenIdle = true,
            }
        );

    protected override void OnPhysicsStep()
    {
        // The part of the remaining gap closed in this step: a step of 0.02 s gives 0.2, so 80% of
        // the gap is left after one step and 64% after two. The clamp keeps a long step from
        // overshooting.
        var share = Scalar.Clamp01(Time.FixedDeltaTime * BlendRate);
        currentAngularVelocity = Scalar.Lerp(currentAngularVelocity, _targetAngularVelocity, share);
        // The sign is flipped here, so _targetLinearVelocity keeps the caller's direction and
        // currentLinearVelocity has the direction of travel.
        currentLinearVelocity = Vector3.Lerp(currentLinearVelocity, -_targetLinearVelocity, share);
        currentMovementState = Scalar.Lerp(currentMovementState, _targetMovementState, share);
        Advance(currentLinearVelocity, currentAngularVelocity, currentMovementState);

        var state = _currentState = BlendPreset(_currentState ?? inPlace, share);
        TimeSteps(layer: 0, state.stepDurationMultiplier);
        (_legs.GlueRange, _legs.FootYawCurve) = (state.glueRangeThreshold, state.footYawCurve);
        // A limit of 2 per cent gives 0.98. Zero is a special case that gives 1.1, so a blend that
        // nears zero approaches 1 and then jumps.
        _legs.StretchLimit = state.limitStretchLeg == 0 ? Overstretch : 1 - state.limitStretchLeg / 100;
    }

    private ProceduralLegsState BlendPreset(ProceduralLegsState current, float share)
    {
        var target = TargetLegsState switch
        {
            CurrentLegsState.Walking => walking,
            CurrentLegsState.Running => running,
            _ => inPlace,
        };
        // Compares references: once a blend has ended, the preset itself is the current state, and
        // no new object is made until the target changes.
        if (current == target)
            return target;

        var blend = ProceduralLegsState.ContiniousLerp(current, target, share, out var isClose);
        return isClose ? target : blend;
    }
}
