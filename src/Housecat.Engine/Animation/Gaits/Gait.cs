using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Animation.Gaits;

/// <summary>
/// A way of moving on two or four legs. Its clip's root motion and footprints come from one path, so the feet don't
/// slide. Start from <see cref="Walk"/> or <see cref="Run"/> and change it with <c>with</c>.
/// </summary>
public sealed record Gait(Skeleton Skeleton)
{
    private const float Gravity = 9.81f;

    /// <summary>Metres a second in the figure's own space, forward being +Z.</summary>
    public Vector3 Velocity { get; init; }

    /// <summary>Degrees a second to the right.</summary>
    public float TurnRate { get; init; }

    /// <summary>Seconds in which every foot steps once.</summary>
    public float CycleTime { get; init; } = 1;

    /// <summary>The part of the cycle that a foot spends on the ground.</summary>
    public float Stance { get; init; } = 0.6f;

    /// <summary>
    /// When in the cycle each foot is in the middle of its stance, in the order of the skeleton's legs.
    /// </summary>
    public IReadOnlyList<float> Footfalls { get; init; } = [0.25f, 0.75f];

    /// <summary>Metres.</summary>
    public float StepHeight { get; init; }

    /// <summary>Degrees that a foot tips as it leaves the ground.</summary>
    public float FootRoll { get; init; }

    /// <summary>Metres that the hips rise over a planted foot; negative sinks on it, as in a run.</summary>
    public float Bob { get; init; }

    /// <summary>Metres that the hips shift over a planted foot.</summary>
    public float Sway { get; init; }

    /// <summary>Degrees that the hips turn with the legs, and the chest against them.</summary>
    public float Twist { get; init; }

    /// <summary>Degrees.</summary>
    public float ArmSwing { get; init; }

    /// <summary>Degrees.</summary>
    public float ElbowBend { get; init; }

    /// <summary>Degrees forward.</summary>
    public float Lean { get; init; }

    /// <summary>Added throughout: a stoop, a swagger, a tray in one hand.</summary>
    public Pose Posture { get; init; } = Pose.Rest;

    /// <summary>Added from moment to moment: a wagging tail, or channels that tell which feet are down.</summary>
    public Func<GaitMoment, Pose>? Flourish { get; init; }

    /// <summary>The event raised as each foot lands, if any.</summary>
    public string? StepEvent { get; init; }

    /// <summary>
    /// A walk, or a trot on four legs, at the cadence that suits the legs and the speed in metres a second.
    /// </summary>
    public static Gait Walk(Skeleton skeleton, float speed)
    {
        var leg = skeleton[HumanBone.LeftUpperLeg].Y;
        return new Gait(skeleton)
        {
            Velocity = Vector3.Forward * speed,
            CycleTime = NaturalCycle(leg, speed, strideInLegs: 1.15f),
            Stance = skeleton.IsFourLegged ? 0.55f : 0.58f,
            Footfalls = skeleton.IsFourLegged ? [0.25f, 0.75f, 0.7f, 0.2f] : [0.25f, 0.75f],
            StepHeight = leg * (skeleton.IsFourLegged ? 0.16f : 0.11f),
            FootRoll = 28,
            Bob = leg * 0.02f,
            Sway = skeleton.IsFourLegged ? 0 : leg * 0.025f,
            Twist = skeleton.IsFourLegged ? 3 : 6,
            ArmSwing = 20,
            ElbowBend = 18,
            Lean = 3,
        };
    }

    /// <summary>A run, in step with <see cref="Walk"/> so that the two blend.</summary>
    public static Gait Run(Skeleton skeleton, float speed)
    {
        var leg = skeleton[HumanBone.LeftUpperLeg].Y;
        return Walk(skeleton, speed) with
        {
            CycleTime = NaturalCycle(leg, speed, strideInLegs: 2),
            Stance = 0.38f,
            StepHeight = leg * 0.26f,
            FootRoll = 45,
            Bob = leg * -0.025f,
            Sway = skeleton.IsFourLegged ? 0 : leg * 0.012f,
            Twist = skeleton.IsFourLegged ? 3 : 9,
            ArmSwing = 38,
            ElbowBend = 75,
            Lean = 11,
        };
    }

    /// <summary>The same stepping without going anywhere, to be given a turn rate.</summary>
    public Gait OnTheSpot() =>
        this with
        {
            Velocity = Vector3.Zero,
            StepHeight = StepHeight * 0.6f,
            FootRoll = FootRoll * 0.3f,
            Bob = 0,
            Twist = 0,
            ArmSwing = ArmSwing * 0.2f,
            Lean = 0,
        };

    /// <summary>Standing in this gait's posture for one cycle, to blend down to.</summary>
    public Gait Standing() => OnTheSpot() with { TurnRate = 0, Stance = 1, Sway = 0, ArmSwing = 0, StepEvent = null };

    /// <param name="travels">False leaves the root motion out, for a figure that something else moves.</param>
    public Clip ToClip(string name, bool travels = true) => new GaitCycle(this).Bake(name, travels);

    /// <summary>Legs swing like pendulums, until the stride would grow too long for them.</summary>
    private static float NaturalCycle(float leg, float speed, float strideInLegs) =>
        MathF.Min(3.8f * MathF.Sqrt(leg / Gravity), strideInLegs * leg / MathF.Abs(speed));
}
