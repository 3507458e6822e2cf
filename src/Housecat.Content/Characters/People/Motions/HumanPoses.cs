using Housecat.Content.Characters.People.Figures;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Motions;

/// <summary>Small poses that people's clips are put together from.</summary>
public static class HumanPoses
{
    /// <summary>
    /// An object under the jaw whose position is the feeling shown, so that the face's weight can fade it.
    /// </summary>
    internal const string Mood = nameof(Mood);

    public static Pose RightFist { get; } = Pose.Rest.Curl(RightHand, 1);

    public static Pose LeftFist { get; } = RightFist.Mirrored();

    public static Pose LooseArms { get; } = Pose.Rest.TurnBoth(RightLowerArm, -22).CurlBoth(0.22f);

    /// <summary>The right arm raised before the shoulder, ready to strike.</summary>
    public static Pose Brandish { get; } = RightArm(-55, 22, -85).Turn(RightHand, 25) + RightFist;

    public static Pose LeftOnHip { get; } = LeftArm(28, 26, -92, -48) + LeftFist;

    public static Pose Akimbo { get; } = LeftOnHip + LeftOnHip.Mirrored();

    /// <summary>
    /// The right fist at a point of the figure's space. What it grips is raised, turned to the right and rolled by so
    /// many degrees; a roll of 90 has the palm down.
    /// </summary>
    public static Pose RightGrip(float x, float y, float z, float raised = 90, float yaw = 0, float roll = 0)
    {
        var turn = new Vector3(-raised, yaw, roll);
        return RightFist.Place(RightHand, new Vector3(x, y, z) - Quaternion.Euler(turn) * HumanParts.Fist, turn);
    }

    /// <summary>The mirror image of <see cref="RightGrip"/>: X and the yaw count to the left.</summary>
    public static Pose LeftGrip(float x, float y, float z, float raised = 90, float yaw = 0, float roll = 0) =>
        RightGrip(x, y, z, raised, yaw, roll).Mirrored();

    /// <summary>Degrees: the shoulder back and outward, and the elbow, which bends towards negative.</summary>
    public static Pose RightArm(float back, float outward, float elbow, float twist = 0) =>
        Pose.Rest.Turn(RightUpperArm, back, twist, outward).Turn(RightLowerArm, elbow);

    /// <inheritdoc cref="RightArm"/>
    public static Pose LeftArm(float back, float outward, float elbow, float twist = 0) =>
        RightArm(back, outward, elbow, twist).Mirrored();

    /// <summary>Degrees forward and to the right, shared along the back.</summary>
    public static Pose Bow(float forward, float twist = 0) =>
        Pose.Rest.Turn(Spine, forward / 2, twist / 2).Turn(Chest, forward / 2, twist / 2);

    /// <summary>Closes a hand: 0 is flat, 1 a fist with the thumb across the fingers.</summary>
    /// <param name="thumb">The same for the thumb, which otherwise goes with the fingers.</param>
    public static Pose Curl(this Pose pose, string hand, float amount, float? thumb = null)
    {
        var (side, across) = (hand == RightHand ? 1 : -1, thumb ?? amount);
        return pose.Turn(Of(RightFingers), z: -80 * side * amount)
            .Turn(Of(RightFingertips), z: -108 * side * amount)
            .Turn(Of(RightThumb), -13 * across, -21 * side * across, -30 * side * across)
            .Turn(Of(RightThumbtip), 12 * across, -77 * side * across, -20 * side * across);

        string Of(string bone) => hand == RightHand ? bone : Opposite(bone);
    }

    public static Pose CurlBoth(this Pose pose, float amount) => pose.Curl(RightHand, amount).Curl(LeftHand, amount);

    public static Pose Mouth(float degrees) => Pose.Rest.Turn(Jaw, degrees);

    public static Pose Angry(this Pose pose, float amount = 1) => pose.Move(Mood, x: amount);

    public static Pose Happy(this Pose pose, float amount = 1) => pose.Move(Mood, y: amount);

    public static Pose Sad(this Pose pose, float amount = 1) => pose.Move(Mood, z: amount);
}
