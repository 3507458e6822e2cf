/*
 * Checks that generated gaits move a figure as far as they claim without sliding its feet. One
 * test steers a walker only through "speed" and "turn", one plays single cycles at a set velocity
 * and turn rate, and one counts step events while the blend changes. FootSlide watches the feet
 * and must look after each frame, so Steer calls it as part of its own work.
 */
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Animation;

public sealed class GaitTests
{
    [Theory]
    [InlineData(false, 0.5f, 3, 2)]
    [InlineData(false, 1f, -4, -5)]
    [InlineData(false, 0.5f, 0.5f, -0.3f)]
    [InlineData(true, 0.5f, -2, 3)]
    [InlineData(true, 1f, 4, -4)]
    public void Steered_by_parameters_alone_it_walks_to_a_point_turns_on_the_spot_and_stops(
        bool isDog,
        float pace,
        float x,
        float z
    )
    {
        using var test = new TestRuntime();
        var skeleton = isDog ? Figures.Dog : Figures.Person;
        var figure = Figures.Walker(skeleton);
        figure.SceneObject.Add(new FootPlanter { IsFourLegged = isDog });
        test.Spawn(figure.SceneObject);
        test.RunFrames();
        var (body, goal, slide) = (figure.Transform, new Vector3(x, 0, z), new FootSlide(figure, skeleton));

        // Steer returns at most 179, so "< 180" is always true and only makes it run on each
        // check. The speed drops near the goal: at a pace of 0.5 it is twice the distance left
        // once that is under 0.25.
        test.RunUntil(
            () => Steer(goal - body.Position, pace * Scalar.Clamp01(Left() * 2 / pace)) < 180 && Left() < 0.1f,
            15
        );
        // Steering along its own forward direction asks for no turn. The wait ends when the eased
        // speed has settled at exactly 0.
        test.RunUntil(() => Steer(body.Forward, 0) < 180 && figure.GetFloat("speed") == 0, 3);
        Assert.InRange(Left(), 0, 0.15f);

        // Taken before the turn, so the later check on the spot covers the turning as well as the
        // standing still.
        var (spot, behind) = (body.Position, -body.Forward);
        test.RunUntil(() => Steer(behind, 0) < 2, 3);
        // The eased "turn" takes a moment to die away, so the body swings on a little; that is why
        // the facing is allowed 6 degrees below.
        test.RunUntil(() => Steer(body.Forward, 0) < 180 && figure.GetFloat("turn") == 0, 3);
        var facing = body.Rotation;
        test.RunSeconds(2);

        Assert.InRange(Vector3.Distance(spot, body.Position), 0, 0.001f);
        Assert.InRange(Quaternion.Angle(facing, body.Rotation), 0, 0.1f);
        Assert.InRange(Vector3.Angle(behind, body.Forward), 0, 6);
        Assert.InRange(slide.Steps, 4, 100);
        Assert.InRange(slide.Worst, 0, 0.02f);
        Assert.InRange(slide.Deepest, 0, 0.02f);

        float Left() => Vector3.Distance(goal, body.Position);

        float Steer(Vector3 direction, float speed)
        {
            slide.Look();
            var toTheLeft = -Vector3.SignedAngle(body.Forward, direction, Vector3.Up);
            // A positive "turn" goes left. 30 degrees to the left gives 0.5, and from 48 degrees
            // on the clamp holds it at 0.8.
            figure.SetFloat("turn", Scalar.Clamp(toTheLeft / 60, -0.8f, 0.8f), 0.1f, 1 / 60f);
            // With the goal 60 degrees or more to one side it turns on the spot first, and walks
            // only when roughly facing it.
            figure.SetFloat("speed", MathF.Abs(toTheLeft) < 60 ? speed : 0, 0.1f, 1 / 60f);
            return MathF.Min(MathF.Abs(toTheLeft), 179);
        }
    }

    [Theory]
    [InlineData(false, "walk", 0, 0.9f, 0)]
    [InlineData(false, "walk", 0, 0.6f, 90)]
    [InlineData(false, "walk", 0, 0, -150)]
    [InlineData(false, "walk", 0.3f, -0.4f, 0)]
    [InlineData(false, "run", 0, 2.5f, 0)]
    [InlineData(true, "walk", 0, 0.7f, 40)]
    public void A_cycle_travels_at_its_speed_with_its_feet_still_on_the_floor(
        bool isDog,
        string kind,
        float x,
        float z,
        float turnRate
    )
    {
        using var test = new TestRuntime();
        var (skeleton, velocity) = (isDog ? Figures.Dog : Figures.Person, new Vector3(x, 0, z));
        Func<Skeleton, float, Gait> make = kind == "walk" ? Gait.Walk : Gait.Run;
        // The gait is made for the speed alone; the direction and the turn rate are set on the
        // copy.
        var gait = make(skeleton, velocity.Length()) with { Velocity = velocity, TurnRate = turnRate };
        var figure = Figures.Walker(skeleton);
        var graph = new AnimatorGraph();
        graph.Layer("Base").State(gait.ToClip(kind));
        figure.Graph = graph;
        test.Spawn(figure.SceneObject);

        var (slide, travelled) = (new FootSlide(figure, skeleton), 0f);
        for (var frame = 0; frame < 180; frame++)
        {
            var before = figure.Transform.Position;
            test.RunFrames();
            slide.Look();
            // Summed frame by frame, because a turning figure walks an arc whose ends lie closer
            // together than its length.
            travelled += Vector3.Distance(before, figure.Transform.Position);
        }

        // 180 frames are 3 seconds, so (0.3, -0.4), a speed of 0.5, must cover 1.5.
        Assert.Equal(velocity.Length() * 3, travelled, 0.01f);
        // DeltaAngle ignores full turns: -150 * 3 = -450 degrees is the same heading as 270.
        Assert.Equal(0, Scalar.DeltaAngle(turnRate * 3, figure.Transform.EulerAngles.Y), 0.5f);
        Assert.InRange(slide.Steps, 5, 60);
        Assert.InRange(slide.Worst, 0, 0.01f);
    }

    [Fact]
    public void A_blend_of_gaits_sounds_each_step_once_while_its_weights_change()
    {
        using var test = new TestRuntime();
        var figure = Figures.Walker(Figures.Person);
        var steps = 0;
        figure.OnClipEvent += _ => steps++;
        test.Spawn(figure.SceneObject);

        for (var frame = 0; figure.CurrentState().NormalisedTime < 9.9f; frame++)
        {
            // The speed swings between 0.5 and 1, across the walk's 0.85, about once in nine
            // frames.
            figure.SetFloat("speed", 0.75f + 0.25f * MathF.Sin(frame * 0.7f));
            test.RunFrames();
        }

        // Two steps a cycle over ten cycles. Sounding the same step from both walk and run would
        // give more.
        Assert.Equal(20, steps);
    }
}
