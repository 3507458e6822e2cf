/*
 * Tests a PID controller and a component that copies the pose of a target. The controller keeps
 * its integral between calls, so the order of the calls in its test matters.
 */
using Housecat.Engine.Scenes;
using Housecat.Testing;
using Housecat.Toolkit.Motion;
using Housecat.Toolkit.Unused;

namespace Housecat.Toolkit.Tests.Motion;

public class MotionTests
{
    [Fact]
    public void Only_the_vector_controller_is_limited_and_it_does_not_wind_up()
    {
        var pid = new PID
        {
            Kp = 2,
            Ki = 1,
            Kd = 0.5f,
            MaxOutput = 5,
        };
        // The terms are 20 + 5 + 10 = 35. That is well above MaxOutput, so the scalar overload
        // does not apply the limit.
        Assert.Equal(2 * 10 + 5 + 0.5f * 10 / 0.5f, pid.Control(10, 0, 0.5f));

        pid.Kd = 0;
        for (var i = 0; i < 10; i++)
            Near.Equal(new Vector3(5, 0, 0), pid.Control(new Vector3(100, 0, 0), Vector3.Zero, 0.5f));
        // After ten saturated steps a stored integral would still push the output. Kd was cleared
        // first because the error falling from 100 to 0 would add a derivative term.
        Near.Equal(Vector3.Zero, pid.Control(Vector3.Zero, Vector3.Zero, 0.5f));

        (pid.Kp, pid.MaxIntegratorError) = (0, 0.25f);
        // The error integrates to 1 × 0.5 = 0.5 and is capped at 0.25, which Ki = 1 passes on
        // unchanged.
        Near.Equal(new Vector3(0, 0.25f, 0), pid.Control(Vector3.UnitY, Vector3.Zero, 0.5f));
    }

    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(true, false, 11)]
    [InlineData(true, true, 1)]
    public void A_repeater_copies_the_world_or_local_pose_when_asked(bool isOn, bool isLocal, float x)
    {
        using var test = new TestRuntime();
        // The parent stands at X = 10 and the target at 1 within it, so the world copy gives 11
        // and the local copy 1. The parent has a repeater without a target, which must leave it in
        // place.
        var target = new SceneObject(
            "Target",
            test.Spawn(new TransformRepeater(), new Vector3(10, 0, 0)).SceneObject
        ).Transform;
        target.LocalPosition = Vector3.UnitX;
        var repeater = test.Spawn(
            new TransformRepeater
            {
                Target = target,
                UseLateUpdate = isOn,
                UseLocalSpace = isLocal,
            }
        );

        test.RunFrames();

        Assert.Equal(x, repeater.Transform.Position.X);
    }
}
