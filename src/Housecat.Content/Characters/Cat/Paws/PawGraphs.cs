/*
 * Builds the three state machines that move the cat's front legs, toes and view. Each is built
 * once, when the class is first used, and kept for the animators that play it. The legs' graph
 * lays a layer for the right paw's swipes, holds and throws over the walking, climbing and flying
 * of both legs. The toes' graph is a set of still poses without transitions, told apart by name.
 * The bob follows the same WalkSpeed and Jump as the legs.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using static Housecat.Game.Cat.Paws.PawParameters;

namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>The state machines of the forelegs, of each paw's toes, and of the camera's bob.</summary>
internal static class PawGraphs
{
    private const float StrideSeconds = 0.5f;

    /// <summary>Climbing at a metre a second.</summary>
    private const float HaulSeconds = 1.1f;

    /// <summary>The speed that the movement reports at a full walk.</summary>
    private const float FullPace = 2f;

    /// <summary>
    /// Static initialisers run from the top down, and BuildLegs reads Left and Right. Below the
    /// graphs they would still be null when it ran.
    /// </summary>
    private static readonly PawPoses Left = new(PawSide.Left);
    private static readonly PawPoses Right = new(PawSide.Right);

    public static AnimatorGraph Legs { get; } = BuildLegs();

    public static AnimatorGraph Toes { get; } = BuildToes();

    public static AnimatorGraph CameraBob { get; } = BuildBob();

    private static AnimatorGraph BuildLegs()
    {
        var graph = new AnimatorGraph();
        AddMovement(graph.Layer("Base"));
        // Weight 0 keeps this layer out of sight until something raises it, and the mask keeps it
        // off the left leg.
        AddHand(graph.Layer("Hand", weight: 0, BoneMask.Of(PawSide.Right.Leg)));
        return graph;
    }

    private static void AddMovement(AnimatorLayer layer)
    {
        var idle = layer.State(Idling());
        var walk = layer.State("Walk", Walking());
        var jump = layer.State(Jumping());
        var fly = layer.State(
            new ClipBuilder("Fly").Over(Both(paw => paw.Airborne)).Sway(Both(paw => paw.Breath) * 2).Loop(0.7f)
        );
        var climb = layer.State(Climbing()).SpeedFrom(nameof(WalkSpeed));

        layer.AnyTo(jump, 0.05f).OnTrigger(Jump);
        layer.AnyTo(climb, 0.12f).When(Climb);
        // The gap between 0.1 and 0.05 keeps a speed that wavers around one limit from flicking
        // between the states: at 0.07 either one stays.
        idle.To(walk, 0.12f).WhenAbove(Speed, 0.1f);
        walk.To(idle, 0.2f).WhenBelow(Speed, 0.05f);
        idle.To(fly, 0.25f).When(Fly);
        walk.To(fly, 0.25f).When(Fly);
        // No condition: the jump runs out on Airborne after 0.09 + 0.2 s, and flight goes on from
        // that pose. Landing leads to idle, and from there to the walk if Speed is above 0.1.
        jump.To(fly, 0.1f);
        fly.To(idle, 0.1f).When(Fly, false);
        climb.To(idle, 0.15f).When(Climb, false);
    }

    /// <summary>Its empty state lets the right leg go on walking while the layer's weight lingers.</summary>
    private static void AddHand(AnimatorLayer layer)
    {
        var empty = layer.State("Empty");
        var hit = layer.State(Swiping());
        var grab = layer.State(Taking("Grab", Right.Holding));
        var clasp = layer.State(Taking("Clasp", Right.Clasping));
        var toss = layer.State(
            new ClipBuilder("Throw")
                .Key(0, Right.Holding)
                .Then(0.08f, Right.ThrowingBack)
                .Then(0.07f, Right.Thrown, Ease.InQuad)
                .Hold(0.03f)
                .Once()
        );

        layer.AnyTo(hit, 0.03f).OnTrigger(Hit);
        layer.AnyTo(toss, 0.04f).OnTrigger(Throw);
        // A swipe can turn into a hold without passing through Empty. Grab has to be false by the
        // time a throw is over, or Empty leads straight back into taking.
        empty.To(grab, 0.08f).When(Grab);
        hit.To(grab, 0.08f).When(Grab);
        grab.To(empty, 0.25f).When(Grab, false);
        empty.To(clasp, 0.08f).When(Clasp);
        hit.To(clasp, 0.08f).When(Clasp);
        clasp.To(empty, 0.25f).When(Clasp, false);
        hit.To(empty, 0.2f);
        toss.To(empty, 0.18f);
    }

    /// <summary>
    /// The first two keys are the same pose, so the 0.08 s blend into the state is over, and the
    /// paw fully out, when the Grab event comes at 0.12 s.
    /// </summary>
    private static Clip Taking(string name, Pose hold) =>
        new ClipBuilder(name).Key(0, Right.Reaching).Then(0.12f, Right.Reaching).Event("Grab").Then(0.2f, hold).Once();

    /// <summary>Breathing, a little kneading, and now and then a look at its own toes.</summary>
    private static Clip Idling()
    {
        var rest = Both(paw => paw.Idle);
        var (fanned, curled) = (Left.Admired + Left.Toes(-10, 18), Left.Admired + Left.Toes(24));
        // It starts and ends at rest and holds nine whole breaths, so the loop closes without a
        // jerk. The breaths are spread over the whole clip, so a longer wait slows them too.
        return new ClipBuilder("Idle")
            .Key(0, rest)
            .Then(4, rest, Ease.Linear)
            .Alternate(2, 0.45f, rest + Knead(Left), rest + Knead(Right))
            .Then(0.45f, rest)
            .Then(16, rest, Ease.Linear)
            .Then(0.6f, Right.Idle + curled, Ease.InOutSine)
            .Alternate(2, 0.45f, Right.Idle + fanned, Right.Idle + curled)
            .Then(0.7f, rest, Ease.InOutSine)
            .Then(1, rest, Ease.Linear)
            .Sway(Left.Breath, cycles: 9)
            .Sway(Right.Breath, cycles: 9, lag: 0.12f)
            .Loop();

        static Pose Knead(PawPoses paw) => paw.Breath * 4 + paw.Toes(-14, 16) + paw.Claws(0.5f);
    }

    /// <summary>
    /// The five clips last one stride each, with their steps at the same moments, so they mix
    /// without falling out of time. At a WalkSpeed of 1, halfway from Shuffle to Forward, the
    /// stride is about 0.65 of full size.
    /// </summary>
    private static BlendTree Walking() =>
        BlendTree.Across(
            SideSpeed,
            WalkSpeed,
            (0, 0, Striding("Shuffle", 0.3f)),
            (0, FullPace, Striding("Forward", 1)),
            (0, -FullPace, Striding("Backward", 0.7f, direction: -1)),
            (FullPace, 0, Striding("Right", 0.6f, lean: 1)),
            (-FullPace, 0, Striding("Left", 0.6f, lean: -1))
        );

    /// <summary>
    /// The paws are half a cycle apart. Backward runs the phase below zero: at 0.8 it asks the
    /// right paw for -0.8 and the left for -0.3, so Stride has to repeat with every whole number.
    /// </summary>
    private static Clip Striding(string name, float size, float direction = 1, float lean = 0) =>
        new ClipBuilder(name)
            .Over(Both(paw => paw.Idle + paw.Sidestep * lean))
            .Add(phase => (Left.Stride(phase * direction + 0.5f) + Right.Stride(phase * direction)) * size)
            .Event(StrideSeconds * 0.02f, "Step")
            .Event(StrideSeconds * 0.52f, "Step")
            .Loop(StrideSeconds);

    private static Clip Climbing() =>
        new ClipBuilder("Climb")
            .Add(phase => Left.Climbing(phase + 0.5f) + Right.Climbing(phase))
            .Event(HaulSeconds * 0.02f, "ClawsHit")
            .Event(HaulSeconds * 0.52f, "ClawsHit")
            .Loop(HaulSeconds);

    private static Clip Jumping() =>
        new ClipBuilder("Jump")
            .Key(0, Both(paw => paw.Idle))
            .Then(0.09f, Both(paw => paw.Tucked))
            .Then(0.2f, Both(paw => paw.Airborne))
            .Once();

    private static Clip Swiping() =>
        new ClipBuilder("Hit")
            .Key(0, Right.Idle)
            .Then(0.06f, Right.WoundUp, Ease.OutQuad)
            .Then(0.055f, Right.Striking, Ease.InQuad)
            .Then(0.1f, Right.FollowedThrough, Ease.OutQuad)
            .Once();

    private static AnimatorGraph BuildToes()
    {
        var graph = new AnimatorGraph();
        var layer = graph.Layer("Base");
        Add(PawStatePoser.IdleState, curl: 0, spread: 0, claws: 0);
        Add(PawStatePoser.TouchState, curl: -12, spread: 10, claws: 0);
        Add(PawStatePoser.ClawOpenState, curl: -16, spread: 20, claws: 1.1f);
        Add(PawStatePoser.TearState, curl: 14, spread: 15, claws: 1.1f);
        return graph;

        // The toes fan out from the middle: with a spread of 10 the four turn by -10, -3.3, 3.3
        // and 10.
        void Add(string name, float curl, float spread, float claws)
        {
            var pose = PawPoses.EachToe(
                (toes, i) =>
                    PawPoses.SlideOut(
                        toes.Turn(Foreleg.ToeTip(i), curl, Foreleg.Across(i) * spread),
                        Foreleg.ClawTip(i),
                        i,
                        claws
                    )
            );
            layer.State(ClipBuilder.Still(name, pose));
        }
    }

    /// <summary>Only millimetres, and no pitch, so that the centre of the view stays on what it aims at.</summary>
    private static AnimatorGraph BuildBob()
    {
        var graph = new AnimatorGraph();
        var layer = graph.Layer("Base");
        var still = new ClipBuilder("Still").Key(0, Pose.Rest.Move("")).Loop(StrideSeconds);
        // Two dips to a stride, one for each paw's step, but a single sway to the side.
        var bob = new ClipBuilder("Bob")
            .Sway(Pose.Rest.Move("", y: 0.003f), cycles: 2)
            .Sway(Pose.Rest.Move("", x: 0.002f).Turn("", z: 0.2f))
            .Loop(StrideSeconds);
        // Half pace gives about half the bob, 1.5 mm. A pure sidestep leaves WalkSpeed at 0, and
        // so the view still.
        var walk = layer.State("Walk", BlendTree.Along(WalkSpeed, (-FullPace, bob), (0, still), (FullPace, bob)));
        var jump = layer.State(
            new ClipBuilder("Jump")
                .Key(0, Pose.Rest)
                .Then(0.07f, Pose.Rest.Move("", y: -0.012f))
                .Then(0.2f, Pose.Rest)
                .Once()
        );
        layer.AnyTo(jump, 0.04f).OnTrigger(Jump);
        jump.To(walk, 0.15f);
        return graph;
    }

    private static Pose Both(Func<PawPoses, Pose> pose) => pose(Left) + pose(Right);
}
