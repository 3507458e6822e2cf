/*
 * Builds the looping face clips from jaw openings, moods and cheek shapes. Emotions gathers them
 * in one array, with Chewing among them, while Talking makes the three speaking clips from a mood
 * and a widest opening.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using static Housecat.Content.Characters.People.Motions.HumanPoses;

namespace Housecat.Content.Characters.People.Motions;

/// <summary>The emotions, and the mouth at work.</summary>
internal static class FaceClips
{
    /// <summary>
    /// The last number of a Talking clip bounds its mouth: for 10, the middle is 5 and the sways
    /// add 3.2 and 1.8, so it stays between 0 and 10.
    /// </summary>
    public static Clip[] Emotions() =>
        [
            ClipBuilder.Still("Angry", Mouth(2).Angry()),
            new ClipBuilder("Happy").Over(Mouth(3).Happy(0.92f)).Sway(Mouth(3).Happy(0.08f)).Loop(2.6f),
            ClipBuilder.Still("Sad", Mouth(0).Sad()),
            Talking("Talk", Pose.Rest, 10),
            Talking("TalkAngry", Pose.Rest.Angry(), 18),
            Talking("TalkHappy", Pose.Rest.Happy(), 12),
            Chewing(),
            ClipBuilder.Still("Puke", Mouth(24).Sad()),
        ];

    /// <summary>
    /// The sideways jaw turn lags behind the cheeks, so the chewing goes round instead of to and
    /// fro.
    /// </summary>
    public static Clip Chewing() =>
        new ClipBuilder("Chewing")
            .Over(Mouth(6).Shape(FaceShapes.Puffed, 60))
            .Sway(Mouth(6).Shape(FaceShapes.Puffed, -25))
            .Sway(Pose.Rest.Turn(HumanBone.Jaw, y: 5), lag: 0.25f)
            .Loop(0.36f);

    /// <summary>Two rhythms that don't agree pass for syllables.</summary>
    private static Clip Talking(string name, Pose mood, float widest) =>
        new ClipBuilder(name)
            .Over(mood + Mouth(widest / 2))
            .Sway(Mouth(widest * 0.32f), cycles: 7)
            .Sway(Mouth(widest * 0.18f), cycles: 3)
            .Loop(1.6f);
}
