using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Engine.Animation.Gaits;

/// <summary>Works out the poses of one cycle of a gait.</summary>
internal sealed class GaitCycle(Gait gait)
{
    /// <summary>The part of its length that a planted leg may stretch to; a locked knee pops.</summary>
    private const float MostStretch = 0.992f;
    private const int CrouchSamples = 48;

    /// <summary>Degrees that the head leads a turn by, for each degree a second.</summary>
    private const float LookAhead = 0.12f;

    private readonly Skeleton _skeleton = gait.Skeleton;
    private readonly IReadOnlyList<Limb> _legs = gait.Skeleton.Legs;

    public Clip Bake(string name, bool travels)
    {
        var crouch = Pose.Rest.Move(
            Hips,
            y: -Enumerable.Range(0, CrouchSamples).Max(i => DropNeeded((float)i / CrouchSamples))
        );
        return ClipBaker.Bake(name, gait.CycleTime, loops: true, _skeleton, PoseAt, Landings());

        Pose PoseAt(float phase)
        {
            var root = travels ? RootAt(phase) : default;
            var pose = Body(new GaitMoment(gait, phase)) + crouch;
            for (var leg = 0; leg < _legs.Count; leg++)
            {
                var (place, pitch) = Foot(leg, phase);
                pose += Pose
                    .Rest.Reach(_legs[leg].End, root.Then(place).Travel)
                    .Turn(_legs[leg].End, pitch, place.Yaw)
                    .Turn(_legs[leg].Upper, y: place.Yaw / 2);
            }
            return travels ? pose.Travel(root.Travel.X, root.Travel.Y, root.Travel.Z, root.Yaw) : pose;
        }
    }

    /// <summary>The root moves on an arc.</summary>
    private RootStep RootAt(float phase)
    {
        var seconds = phase * gait.CycleTime;
        var half = gait.TurnRate * seconds * Scalar.DegToRad / 2;
        var chord = gait.Velocity * seconds * (half == 0 ? 1 : MathF.Sin(half) / half);
        return new RootStep(Quaternion.CreateFromAxisAngle(Vector3.Up, half) * chord, gait.TurnRate * seconds);
    }

    /// <summary>
    /// An ankle as seen from the root, and its pitch. A footprint is where the foot would rest in mid-stance.
    /// </summary>
    private (RootStep Place, float Pitch) Foot(int leg, float phase)
    {
        var moment = new GaitMoment(gait, phase);
        var swing = moment.Swing(leg);
        var printedAt = phase - moment.SinceLanding(leg) + gait.Stance / 2 + Scalar.SmoothStep(0, 1, swing);

        // The heel comes up early, and the toes rise a little before the foot lands.
        var arc = MathF.Sin(MathF.PI * MathF.Pow(swing, 0.8f));
        var pitch = gait.FootRoll * arc * (1 - 1.7f * Scalar.SmoothStep(0, 1, swing)) * 1.5f;
        var ankle = new RootStep(_skeleton[_legs[leg].End] + Vector3.Up * arc * gait.StepHeight, 0);
        return (RootAt(phase).To(RootAt(printedAt).Then(ankle)), pitch);
    }

    private Pose Body(GaitMoment moment)
    {
        var overLeft = moment.Wave(LimbGoal.LeftFoot);
        var leftBack = moment.Wave(LimbGoal.LeftFoot, lag: 0.25f);
        var bob = gait.Bob * moment.Wave(LimbGoal.LeftFoot, cycles: 2);
        var twist = -gait.Twist * leftBack;
        var pose = Pose
            .Rest.Move(Hips, -gait.Sway * overLeft, bob)
            .Turn(Hips, y: twist)
            .Turn(Head, y: gait.TurnRate * LookAhead);
        pose += _skeleton.IsFourLegged ? AnimalTrunk(moment, twist) : HumanTrunk(moment, twist);
        return pose + gait.Posture + (gait.Flourish?.Invoke(moment) ?? Pose.Rest);
    }

    private Pose HumanTrunk(GaitMoment moment, float twist) =>
        Pose.Rest.Turn(Spine, gait.Lean, -twist).Turn(Chest, y: -twist).Turn(Neck, -gait.Lean * 0.7f, twist)
        + LeftArm(moment, LimbGoal.LeftFoot)
        + LeftArm(moment, LimbGoal.RightFoot).Mirrored();

    /// <summary>An arm goes forward as the leg on its side goes back, and the forearm trails it.</summary>
    private Pose LeftArm(GaitMoment moment, LimbGoal foot) =>
        Pose
            .Rest.Turn(LeftUpperArm, gait.ElbowBend * 0.1f - gait.ArmSwing * moment.Wave(foot, lag: 0.25f))
            .Turn(LeftLowerArm, -gait.ElbowBend - gait.ArmSwing * 0.5f * moment.Wave(foot, lag: 0.32f));

    /// <summary>
    /// The back arches as far as the hind legs move together, so it does in a gallop and not in a trot.
    /// </summary>
    private Pose AnimalTrunk(GaitMoment moment, float twist)
    {
        var arch =
            gait.Lean
            * 0.3f
            * (moment.Wave(LimbGoal.LeftFoot, lag: -0.2f) + moment.Wave(LimbGoal.RightFoot, lag: -0.2f));
        var nod = gait.Lean * (1 + 0.4f * moment.Wave(LimbGoal.LeftHand, cycles: 2));
        return Pose
            .Rest.Turn(Hips, -arch)
            .Turn(Spine, arch, -twist)
            .Turn(Chest, arch, -twist)
            .Turn(Neck, nod - arch, twist)
            .Turn(Head, -gait.Lean);
    }

    /// <summary>How far the hips must sink for the planted feet to be in reach.</summary>
    private float DropNeeded(float phase)
    {
        var moment = new GaitMoment(gait, phase);
        var frame = new PosedFrame(Body(moment));
        var drop = 0f;
        for (var leg = 0; leg < _legs.Count; leg++)
        {
            if (moment.Swing(leg) > 0)
                continue;
            var (upper, lower, end) = (
                _skeleton[_legs[leg].Upper],
                _skeleton[_legs[leg].Lower],
                _skeleton[_legs[leg].End]
            );
            var reach = (Vector3.Distance(upper, lower) + Vector3.Distance(lower, end)) * MostStretch;
            var span =
                frame.Place(_skeleton, _skeleton.IndexOf(_legs[leg].Upper)).Position - Foot(leg, phase).Place.Travel;
            drop = MathF.Max(drop, span.Y - MathF.Sqrt(MathF.Max(reach * reach - span.XZ.LengthSquared(), 0)));
        }
        return drop;
    }

    /// <summary>
    /// Timed from mid-stance whatever the gait, so that the heaviest clip of a blend can change without a step being
    /// lost.
    /// </summary>
    private ClipEvent[] Landings() =>
        gait.StepEvent is { } name
            ? [.. gait.Footfalls.Select(footfall => new ClipEvent(name, Scalar.Repeat(footfall - 0.24f, 1)))]
            : [];
}
