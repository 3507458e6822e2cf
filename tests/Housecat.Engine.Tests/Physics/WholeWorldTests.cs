/*
 * Tests the physics world as a whole: random play from a seed, equal results in two processes, and
 * frames that allocate no memory. The first two rest on Jumble.Play, which returns text for a
 * seed. The second process enters through Program.Main, which recognises the name Jumble and
 * prints the text of the same call.
 */
using System.Diagnostics;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Tests.Physics;

public class WholeWorldTests
{
    [Fact]
    public void No_order_of_changes_upsets_the_world()
    {
        for (var seed = 0; seed < 10; seed++)
            Jumble.Play(seed);
    }

    [Fact]
    public void The_same_seed_gives_the_same_poses_in_two_processes()
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, nameof(Jumble), "42"])
        {
            RedirectStandardOutput = true,
        };
        using var other = Process.Start(start)!;

        // ReadToEnd returns once the other process closes its output. Main prints without a line
        // break, so the texts can be compared as they are.
        Assert.Equal(Jumble.Play(42), other.StandardOutput.ReadToEnd());
    }

    [Fact]
    public void Steps_events_and_queries_allocate_nothing()
    {
        using var yard = new Yard();
        var (button, cat, found) = (yard.Button(500f), yard.Cat(new(2f, 0f, 0f)), new Collider[4]);
        // A trigger around the cat keeps trigger events coming during the measurement.
        yard.Block(cat.Position, Vector3.One).IsTrigger = true;
        // Full bounciness keeps the ball striking the floor, so that impacts are measured too.
        var ball = yard.Ball(
            new(4f, 0.5f, 0f),
            0.05f,
            0.1f,
            new() { Bounciness = 1f, BounceCombine = MaterialCombine.Maximum }
        );
        yard.Runtime.Loop.On(
            FramePhase.Input,
            () =>
            {
                // The upper limit runs from 0 down to -0.0045 and starts again every ten frames,
                // which keeps the joint moving.
                button.SetDriveLimits(Axis.Y, -0.005f, yard.Runtime.Time.FrameCount % 10 * -0.0005f);
                cat.Transform.Rotate(Vector3.Up);
                cat.AddForce(Vector3.Down);
                yard.Physics.OverlapSphere(cat.Position, 0.2f, found);
                yard.Physics.Raycast(ball.Position, Vector3.Down);
                yard.Physics.SphereCast(ball.Position, 0.1f, Vector3.Down, out _);
            }
        );

        Assert.Equal(0, yard.AllocatedIn(200));
    }
}
