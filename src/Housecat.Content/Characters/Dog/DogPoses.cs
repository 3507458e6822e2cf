/*
 * Supplies the postures and small gestures from which clips for the dog are put together. Every
 * member builds a new pose, starting from Pose.Rest or from another member, and poses can be
 * added: Sitting and Lying are a body posture plus a tail, and Lying adds ears. Bearing differs in
 * that it moves nothing visible but writes flags to the Loads bone.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Skeletons;
using static Housecat.Content.Characters.Dog.DogFigure;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Dog;

/// <summary>What the dog's clips are made of. Angles are degrees.</summary>
internal static class DogPoses
{
    /// <summary>
    /// The height at which Sitting and Lying set all four feet, so that the paws rest on the ground
    /// while the hips sink.
    /// </summary>
    private const float Ankle = 0.036f;

    public static Pose Perky => Tail(lift: 52, curl: 16);
    public static Pose Wag => Tail(sweep: 17);

    /// <summary>Every paw is pinned where it stands.</summary>
    public static Pose Planted => Bearing(_ => true);

    public static Pose Panting => Mouth(17).Move(Tongue, y: 0.012f, z: 0.075f).Turn(Tongue, x: 24);

    /// <summary>
    /// Neck and head together turn back 30 of the 33 degrees by which the hips rear up, so the dog
    /// still looks ahead.
    /// </summary>
    public static Pose Sitting =>
        Pose.Rest.Move(Hips, y: -0.19f, z: 0.05f)
            .Turn(Hips, x: -33)
            .Turn(Neck, x: 6)
            .Turn(Head, x: 24)
            .ReachBoth(RightHand, 0.085f, Ankle, 0.22f)
            .ReachBoth(RightFoot, 0.16f, Ankle, 0.02f) + Tail(lift: 40, curl: 14);

    public static Pose Lying =>
        Pose.Rest.Move(Hips, y: -0.185f)
            .Turn(Neck, x: 38)
            .Turn(Head, x: -32, z: 9)
            .ReachBoth(RightHand, 0.15f, Ankle, 0.44f)
            .ReachBoth(RightFoot, 0.2f, Ankle, -0.08f)
        + Tail(lift: -24, sweep: 28)
        + Ears(flare: 18);

    /// <summary>Chest down and rump up, ready to spring.</summary>
    public static Pose Crouch => Pose.Rest.Move(Hips, y: -0.015f, z: -0.05f).Turn(Hips, x: 9).Turn(Head, x: -12);

    /// <summary>
    /// The head tips back by a third of the opening, so the mouth parts upwards as well: 17 degrees
    /// of jaw give about 5.7 of head.
    /// </summary>
    public static Pose Mouth(float open) => Pose.Rest.Turn(Jaw, x: open).Turn(Head, x: -open / 3);

    public static Pose Ears(float flare = 0, float back = 0) => Pose.Rest.TurnBoth(RightEar, x: back, z: flare);

    /// <param name="frown">Negative worries.</param>
    /// <param name="lift">Metres.</param>
    public static Pose Brows(float frown, float lift = 0) =>
        Pose
            .Rest.TurnBoth(RightBrow, z: frown)
            .Move(RightBrow, y: lift, z: -lift)
            .Move(Opposite(RightBrow), y: lift, z: -lift);

    /// <summary>
    /// Only the first bone takes the lift and the others take the curl, while each takes the sweep.
    /// As each bone carries the next, the turns add up: Perky's 52 and twice 16 bring the tip to 84
    /// degrees.
    /// </summary>
    public static Pose Tail(float lift = 0, float curl = 0, float sweep = 0) =>
        Enumerable
            .Range(1, TailBones)
            .Aggregate(
                Pose.Rest,
                (pose, bone) => pose.Turn(AnimalProportions.Tail(bone), bone == 1 ? lift : curl, sweep)
            );

    /// <summary>Tells the footing which paws to pin.</summary>
    public static Pose Bearing(Func<LimbGoal, bool> isPlanted)
    {
        // Four flags in one bone: the move's X and Y hold the left and right forepaw, the turn's X
        // and Y the left and right hind paw. One means pinned and zero lifted. Whatever reads
        // Loads relies on this order.
        return Pose
            .Rest.Move(Loads, Load(LimbGoal.LeftHand), Load(LimbGoal.RightHand))
            .Turn(Loads, Load(LimbGoal.LeftFoot), Load(LimbGoal.RightFoot));

        float Load(LimbGoal paw) => isPlanted(paw) ? 1 : 0;
    }
}
