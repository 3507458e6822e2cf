/*
 * Builds the dog's animator graph from poses written in code. Graph fills a base layer with
 * whole-body clips, a scrubbed bite and two walking states, then adds a hand layer and a face
 * layer that start without weight. The small methods below each author one clip, adding keys or
 * sways to a base pose. State names are the contract with the game code, so most come from nameof
 * on its own types. Loop lengths are matched by durations in DogActions.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.Dog;
using static Housecat.Content.Characters.Dog.DogFigure;
using static Housecat.Content.Characters.Dog.DogPoses;
using static Housecat.Engine.Animation.Skeletons.HumanBone;
using Clip = Housecat.Engine.Animation.Clips.Clip;

namespace Housecat.Content.Characters.Dog;

/// <summary>Everything that the dog's animator can play.</summary>
internal static class DogClips
{
    /// <summary>
    /// These three name both the clips here and the states that DogActions asks for, so nap and
    /// waking depend on them staying the same in both places.
    /// </summary>
    public const string LieDown = nameof(LieDown);
    public const string Sleep = nameof(Sleep);
    public const string WakeUp = nameof(WakeUp);

    // Metres a second. A running cat just keeps ahead.
    private const float WalkingSpeed = 0.65f;
    /// <summary>
    /// The run is 2.2 times the walking speed, and the step blend moves between the two.
    /// </summary>
    private const float RunningSpeed = 1.43f;

    /// <summary>
    /// Shared by the barking and biting bodies and by the angry faces, so a change here shows in
    /// all of them.
    /// </summary>
    private static Pose Angry => Brows(frown: 26, lift: -0.016f);
    private static Pose Tucked => Tail(lift: -55, curl: -22);

    public static AnimatorGraph Graph()
    {
        var graph = new AnimatorGraph();
        var body = graph.Layer(SharedAnimatorLayers.Base, hasIkPass: true);
        // Each settling clip is also played backwards below, for getting up. The way up therefore
        // starts in exactly the pose where the way down ended.
        var (sitDown, lieDown) = (Settling(nameof(DogAnimations.StayToSit), Sitting), Settling(LieDown, Lying));
        Clip[] clips =
        [
            Pant(nameof(DogAnimations.Idle), Standing + Planted + Perky),
            Pant(nameof(DogAnimations.Sit), Sitting),
            sitDown,
            sitDown.Reversed(nameof(DogAnimations.SitToStay)),
            lieDown,
            lieDown.Reversed(WakeUp),
            Sleeping(),
            Sniff(),
            Barking(),
            ShakingOff(),
            Stung(),
            ClipBuilder.Still(nameof(SharedAnimations.Knockout), Panting),
        ];
        foreach (var clip in clips)
            body.State(clip);
        // Kept out of the list because its playhead follows a parameter and not the clock: the
        // attack code decides which moment of the bite is shown.
        body.State(Bite()).ScrubbedBy(nameof(SharedAnimations.AttackMotionTime));

        var steps = Steps();
        body.State(MovementAnimator.LeftLegState, steps);
        // Both states play the same steps, this one half a cycle on, so that the dog can set off
        // with either side leading.
        body.State(MovementAnimator.RightLegState, steps).OffsetBy(0.5f);

        // Its weapon is its temper, which shows in a stiff tail.
        graph.Layer(SharedAnimatorLayers.RightHand, weight: 0).State(ClipBuilder.Still("CanInHand", Tail(lift: 85)));

        // At weight zero this layer changes nothing until the game raises it. Its clips also move
        // ears and tail, so raising it affects more than the head.
        var face = graph.Layer(SharedAnimatorLayers.Face, weight: 0);
        foreach (var clip in Faces())
            face.State(clip);
        return graph;
    }

    /// <summary>
    /// Starts from the rest pose and pins each leg's end to where that bone rests. When another
    /// pose lowers the hips, as Bite does by up to 0.08, the legs bend and the paws stay on the
    /// ground.
    /// </summary>
    private static Pose Standing => Bones.Legs.Aggregate(Pose.Rest, (pose, leg) => pose.Reach(leg.End, Bones[leg.End]));

    private static BlendTree Steps()
    {
        // Speed picks the mix of walk and run: 1.04 metres a second lies midway between 0.65 and
        // 1.43. Posture, lean and flourish belong to each gait, so the ears go back and the tail
        // lifts as the run takes over.
        return GaitTree.Steered(
            MovementAnimator.SpeedParameter,
            MovementAnimator.DirectionParameter,
            Gait.Walk(Bones, WalkingSpeed) with
            {
                Posture = Perky,
                Lean = 0,
                Flourish = moment => Jog(moment, 7),
            },
            Gait.Run(Bones, RunningSpeed) with
            {
                Posture = Tail(lift: 25) + Ears(flare: 30, back: 35) + Panting,
                Lean = 3,
                Flourish = moment => Jog(moment, 20),
            },
            turnRate: 210
        );

        // Adds to each moment of a stride: the bearing of the planted feet, a wag in time with the
        // left foot, and ears and head that bob twice a stride, slightly late. The head nods by a
        // sixth of the flap, about 1.2 degrees walking and 3.3 running.
        static Pose Jog(GaitMoment moment, float flap) =>
            Bearing(moment.IsPlanted)
            + Wag * moment.Wave(LimbGoal.LeftFoot)
            + Ears(flare: flap).Turn(Head, x: flap / 6) * moment.Wave(LimbGoal.LeftHand, cycles: 2, lag: 0.2f);
    }

    /// <summary>
    /// Over the 4 second loop, 12 cycles give three pants a second and 8 give two wags. Keep the
    /// cycles whole, or the end of the loop won't meet its start.
    /// </summary>
    private static Clip Pant(string name, Pose posture) =>
        new ClipBuilder(name, Bones)
            .Over(posture + Panting)
            .Sway(Pose.Rest.Turn(Jaw, x: 3).Turn(Tongue, x: 6).Turn(Neck, x: 1.2f), cycles: 12)
            .Sway(Wag, cycles: 8)
            .Sway(Pose.Rest.Turn(Head, z: 8))
            .Loop(4);

    /// <summary>
    /// The holds at both ends count towards the 0.9 seconds that DogActions waits, and they are
    /// equal, so the reversed clip has the same timing.
    /// </summary>
    private static Clip Settling(string name, Pose down) =>
        new ClipBuilder(name, Bones)
            .Key(0, Standing + Perky)
            .Hold(0.15f)
            .Then(0.6f, down, Ease.InOutSine)
            .Hold(0.15f)
            .Once();

    /// <summary>
    /// The bubble swings by 45 round 55, so it stays between 10 and 100 and doesn't vanish between
    /// breaths.
    /// </summary>
    private static Clip Sleeping() =>
        new ClipBuilder(Sleep, Bones)
            .Over(Lying.Shape(Blink).Shape(Bubble, 55) + Brows(frown: -8))
            .Sway(Pose.Rest.Move(Hips, y: 0.007f).Turn(Jaw, x: 2).Shape(Bubble, 45))
            .Loop(3);

    /// <summary>
    /// 14 cycles in 2.8 seconds make five quick sniffs a second, while the neck sweeps slowly from
    /// side to side.
    /// </summary>
    private static Clip Sniff() =>
        new ClipBuilder(nameof(DogAnimations.Sniff), Bones)
            .Over(Standing + Planted + Perky + Ears(back: -35).Turn(Hips, x: 9).Turn(Neck, x: 42).Turn(Head, x: -14))
            .Sway(Pose.Rest.Turn(Neck, y: 20))
            .Sway(Pose.Rest.Turn(Head, x: 2.5f), cycles: 14)
            .Sway(Wag, cycles: 8)
            .Loop(2.8f);

    /// <summary>
    /// The bark event comes at 0.06, while the mouth is still opening towards its widest at 0.13.
    /// The mouth is nearly shut at 0.35, and the other half of the loop returns to the crouch.
    /// </summary>
    private static Clip Barking() =>
        new ClipBuilder(nameof(DogAnimations.Barking), Bones)
            .Over(Standing + Planted + Angry + Perky)
            .Key(0, Crouch)
            .Event(0.06f, DogAnimationEvents.OnBark)
            .Then(0.13f, Mouth(42).Move(Hips, z: 0.06f).Turn(Neck, x: -10) + Ears(flare: 55), Ease.OutQuad)
            .Then(0.22f, Mouth(4) + Ears(flare: -6))
            .Loop(0.7f);

    /// <summary>
    /// It pulls up close to the cat, so it rears back and snaps downwards. The jaws shut as the bite counts.
    /// </summary>
    private static Clip Bite() =>
        new ClipBuilder("Attack", Bones)
            .Over(Standing + Angry + Perky)
            .Key(0, Crouch)
            .Then(0.25f, Mouth(40).Move(Hips, y: -0.06f, z: -0.16f) + Ears(flare: 30))
            .Then(0.22f, Mouth(55).Move(Hips, y: -0.08f, z: -0.08f).Turn(Neck, x: 6) + Ears(flare: 60))
            .Then(0.1f, Pose.Rest.Move(Hips, y: -0.07f, z: 0.04f).Turn(Neck, x: 12))
            .Then(0.43f, Pose.Rest)
            .Once();

    /// <summary>A twist that runs from the nose to the tail.</summary>
    private static Clip ShakingOff() =>
        new ClipBuilder(nameof(DogAnimations.ShakingOff), Bones)
            .Over(Standing + Planted + Perky + Ears(flare: 60).Shape(Blink).Move(Hips, y: -0.025f))
            .Sway(Pose.Rest.Turn(Head, z: 36).Turn(Neck, y: 10), cycles: 6)
            .Sway(Pose.Rest.Turn(RightEar, z: 45).Turn(Opposite(RightEar), z: 45), cycles: 6, lag: 0.2f)
            .Sway(Pose.Rest.Turn(Chest, z: 16), cycles: 6, lag: 0.15f)
            .Sway(Pose.Rest.Turn(Hips, y: 5, z: 11), cycles: 6, lag: 0.35f)
            .Sway(Wag * 1.6f, cycles: 6, lag: 0.5f)
            .Event(0.55f, DogAnimationEvents.OnShaking)
            .Loop(1.3f);

    /// <summary>It hops from side to side and howls.</summary>
    private static Clip Stung()
    {
        // Leaves out Standing, so the paws aren't held to the ground in the air. The landings in
        // the clip add it back.
        var hop =
            Pose.Rest.Move(Hips, y: 0.16f)
                .Turn(Hips, x: -16, y: 22)
                .Turn(Neck, y: 30)
                .TurnBoth(RightUpperArm, x: -30, z: 20)
                .TurnBoth(RightUpperLeg, x: 25, z: 20) + Ears(flare: 90);
        // Hops peak at 0.2 and 0.6 with landings between, and the second is mirrored so that the
        // dog goes to the other side. The last 0.2 seconds lead back to the first crouch.
        return new ClipBuilder(nameof(DogAnimations.BeesAttack), Bones)
            .Over(Tucked + Mouth(30))
            .Key(0, Standing + Crouch)
            .Then(0.2f, hop, Ease.OutQuad)
            .Then(0.2f, Standing + Crouch, Ease.InQuad)
            .Then(0.2f, hop.Mirrored(), Ease.OutQuad)
            .Loop(0.8f);
    }

    /// <summary>
    /// Clip names must match the emotion names that the game plays. Talking swings the jaw by 18
    /// round 20, from 2 to 38, so it comes near to shutting without passing the closed position.
    /// </summary>
    private static Clip[] Faces() =>
        [
            ClipBuilder.Still(nameof(Emotions.Angry), Angry),
            new ClipBuilder(nameof(Emotions.TalkAngry))
                .Over(Angry.Turn(Jaw, x: 20))
                .Sway(Pose.Rest.Turn(Jaw, x: 18))
                .Loop(0.35f),
            new ClipBuilder(nameof(Emotions.Happy))
                .Over(
                    Brows(frown: -8, lift: 0.012f)
                        .Turn(Jaw, x: 17)
                        .Move(Tongue, y: 0.012f, z: 0.075f)
                        .Turn(Tongue, x: 24) + Perky
                )
                .Sway(Wag * 1.4f)
                .Loop(0.25f),
            new ClipBuilder(nameof(DogEmotions.Scary))
                .Over(Brows(frown: -26, lift: 0.008f) + Ears(back: 40) + Tucked)
                .Sway(Pose.Rest.Turn(Jaw, x: 2))
                .Loop(0.14f),
            ClipBuilder.Still(nameof(DogEmotions.Pain), Brows(frown: -24).Shape(Blink, 25) + Tucked),
        ];
}
