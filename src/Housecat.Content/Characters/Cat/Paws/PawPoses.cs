using Housecat.Engine.Animation.Authoring;

namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>The poses of one foreleg, in the eye's space. X and yaw count outwards, so they suit either side.</summary>
internal sealed class PawPoses(PawSide side)
{
    /// <summary>Metres that a claw slides out.</summary>
    private const float ClawTravel = 0.0125f;

    public Pose Idle => At(0.085f, -0.112f, 0.18f, lift: 30, yaw: -8, roll: 12) + Wrist(-4) + Toes(curl: 2, spread: 3);

    public Pose Breath => Pose.Rest.Move(side.Leg, y: 0.0022f).Turn(side.Paw, x: -1.5f);

    /// <summary>Turned over, to be admired.</summary>
    public Pose Admired => At(0.07f, -0.085f, 0.19f, lift: 52, yaw: -24, roll: -160) + Wrist(4);

    public Pose Airborne => At(0.115f, -0.085f, 0.21f, lift: 26, yaw: 2, roll: -22) + Wrist(-22) + Toes(-8, spread: 16);

    public Pose Tucked => At(0.075f, -0.125f, 0.18f, lift: 42, yaw: -14) + Wrist(55) + Toes(curl: 20);

    public Pose WoundUp =>
        At(0.15f, -0.015f, 0.18f, lift: 55, yaw: -8, roll: -85) + Wrist(-25) + Toes(-10, 18) + Claws(1);

    public Pose Striking =>
        At(0.03f, -0.03f, 0.25f, lift: 30, yaw: -24, roll: -30) + Wrist(-32) + Toes(0, 20) + Claws(1);

    public Pose FollowedThrough =>
        At(-0.015f, -0.06f, 0.24f, lift: 24, yaw: -38, roll: -30) + Wrist(18) + Toes(28, 6) + Claws(0.6f);

    /// <summary>Out for a thing, with the toes up to close on it.</summary>
    public Pose Reaching =>
        At(0.06f, -0.045f, 0.27f, lift: 28, yaw: -12, roll: -10) + Wrist(-38) + Toes(-12, spread: 22);

    public Pose Holding => At(0.12f, -0.122f, 0.235f, lift: 30, yaw: -18, roll: -150) + Toes(curl: 26, spread: 10);

    /// <summary>Pads against the near side of a large thing.</summary>
    public Pose Clasping => At(0.12f, -0.122f, 0.235f, lift: 30, yaw: -14, roll: -8) + Toes(curl: 12, spread: 14);

    public Pose ThrowingBack => At(0.13f, 0.05f, 0.15f, lift: 60, yaw: -5, roll: -90) + Wrist(-30) + Toes(curl: 26);

    /// <summary>At the eye, or what leaves it here would hit the edge that the eye sees over.</summary>
    public Pose Thrown => At(0.025f, 0.015f, 0.28f, lift: 50, yaw: -20, roll: -25) + Wrist(30) + Toes(-12, spread: 20);

    /// <summary>Swung out and lagging, as the cat steps to the right.</summary>
    public Pose Sidestep => Pose.Rest.Move(side.Leg, x: -0.012f).Turn(side.Paw, z: -10);

    /// <summary>
    /// What a stride adds to <see cref="Idle"/>: the paw curls, swings forward, spreads and lands at phase 0.
    /// </summary>
    public Pose Stride(float phase)
    {
        var (sin, cos) = float.SinCosPi(2 * phase);
        var raised = MathF.Max(-sin, 0);
        return Pose.Rest.Move(side.Leg, y: 0.008f * cos - 0.014f * sin, z: 0.026f * cos)
            + Wrist(28 * raised * (1 - cos) / 1.3f - 6 * cos)
            + Toes(curl: 14 * raised, spread: 7 * MathF.Max(cos, 0));
    }

    /// <summary>Paw over paw: it bites at the top at phase 0, hauls down, and swings back up.</summary>
    public Pose Climbing(float phase)
    {
        var (sin, cos) = float.SinCosPi(2 * phase);
        var free = MathF.Max(-sin, 0);
        return At(0.105f + 0.012f * free, -0.035f + 0.052f * cos, 0.215f - 0.03f * free, lift: 58, yaw: -8, roll: 14)
            + Wrist(-4 - 14 * free)
            + Toes(curl: 12 - 26 * free, spread: 16)
            + Claws(1);
    }

    public Pose Toes(float curl, float spread = 0) =>
        EachToe((pose, i) => pose.Turn(side.Toe(i), curl, Foreleg.Across(i) * spread));

    public Pose Claws(float share) => EachToe((pose, i) => SlideOut(pose, side.Claw(i), i, share));

    public static Pose SlideOut(Pose pose, string claw, int toe, float share) =>
        pose.Move(claw, x: Foreleg.Across(toe) * 0.003f * share, y: 0.001f * share, z: ClawTravel * share);

    public static Pose EachToe(Func<Pose, int, Pose> add) =>
        Enumerable.Range(0, Foreleg.ToeCount).Aggregate(Pose.Rest, add);

    /// <param name="roll">Negative turns the pads inwards, then up.</param>
    private Pose At(float x, float y, float z, float lift, float yaw, float roll = 0) =>
        Pose
            .Rest.Move(side.Leg, x * side.Outwards, y, z)
            .Turn(side.Leg, -lift, yaw * side.Outwards, roll * side.Outwards);

    /// <param name="bend">Positive droops the paw.</param>
    private Pose Wrist(float bend) => Pose.Rest.Turn(side.Paw, x: bend);
}
