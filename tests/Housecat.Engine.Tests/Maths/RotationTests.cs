/*
 * Tests quaternions, and the vector and angle helpers that go with them, against the engine's
 * conventions. Fixed examples settle axes, signs and order, while seeded random rotations and
 * directions are sent through the conversions and must come back the same. Awkward cases such as
 * straight up, half turns and zero vectors are added by hand, as random values would hardly hit
 * them.
 */
using Housecat.Engine.Maths;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Maths;

public sealed class RotationTests
{
    [Fact]
    public void Euler_angles_are_left_handed_and_applied_Z_X_Y()
    {
        Near.Equal(Vector3.Right, Quaternion.Euler(0, 90, 0) * Vector3.Forward);
        Near.Equal(Vector3.Down, Quaternion.Euler(90, 0, 0) * Vector3.Forward);
        Near.Equal(Vector3.Up, Quaternion.Euler(0, 0, 90) * Vector3.Right);
        // In a product the right-hand rotation acts first, so this reads as Z, then X, then Y.
        Near.Equal(
            Quaternion.Euler(0, 20, 0) * Quaternion.Euler(10, 0, 0) * Quaternion.Euler(0, 0, 30),
            Quaternion.Euler(10, 20, 30)
        );
        // Angles come back between 0 and 360: -10 as 350 and -160 as 200.
        Near.Equal(new Vector3(350, 200, 0), Quaternion.Euler(-10, -160, 0).EulerAngles, 0.01f);
    }

    [Fact]
    public void Any_rotation_survives_each_of_its_other_forms()
    {
        var random = new SeededRandom(1);
        // At a pitch of 90 or -90, yaw and roll turn about the same axis, so many angles describe
        // one rotation. That is why rotations are compared below and not their angles.
        Quaternion[] awkward =
        [
            Quaternion.Identity,
            Quaternion.Euler(90, 40, 10),
            Quaternion.Euler(-90, 40, 10),
            Quaternion.Euler(89.9f, 5, 70),
            Quaternion.Euler(0, 180, 0),
        ];
        foreach (
            var rotation in awkward.Concat(
                Enumerable
                    .Range(0, 500)
                    .Select(_ =>
                        Quaternion.Euler(random.Range(0f, 360f), random.Range(0f, 360f), random.Range(0f, 360f))
                    )
            )
        )
        {
            rotation.ToAngleAxis(out var degrees, out var axis);
            Near.Equal(rotation, Quaternion.AngleAxis(degrees, axis));
            Near.Equal(rotation, Quaternion.Euler(rotation.EulerAngles));
            Near.Equal(rotation, Quaternion.LookRotation(rotation * Vector3.Forward, rotation * Vector3.Up));
            // The uneven scale must be taken out of the matrix before its rotation can be read.
            Near.Equal(rotation, Matrix4x4.TRS(Vector3.One, rotation, new Vector3(1, 2, 3)).Rotation);
        }
    }

    [Fact]
    public void Zero_parallel_and_opposite_directions_give_usable_results()
    {
        Assert.Equal(Quaternion.Identity, Quaternion.LookRotation(Vector3.Zero));
        Assert.Equal(Quaternion.Identity, Quaternion.AngleAxis(30, Vector3.Zero));
        Assert.Equal(Vector3.Zero, Vector3.Zero.Normalized);
        // Looking straight up runs parallel to the usual up direction, which then cannot settle
        // the roll.
        Near.Equal(Vector3.Up, Quaternion.LookRotation(Vector3.Up) * Vector3.Forward);

        var random = new SeededRandom(2);
        for (var i = 0; i < 500; i++)
        {
            var from = random.OnUnitSphere;
            foreach (
                var to in new[] { from, -from, (random.OnUnitSphere * 1e-4f - from).Normalized, random.OnUnitSphere }
            )
            {
                // Tripling the length of the first direction must not change the turn.
                Near.Equal(to, Quaternion.FromTo(from * 3f, to) * from);
                // At 1 the blend must arrive at the target's length of 2 as well as its direction.
                Near.Equal(to * 2f, Vector3.Slerp(from, to * 2f, 1f), 0.01f);
            }
        }
        // The half turn from forward to back is expected to stay level and not pass over the top.
        Assert.Equal(0, Vector3.Slerp(Vector3.Forward, Vector3.Back, 0.4f).Y, 0.001f);
    }

    [Fact]
    public void Turning_towards_takes_the_short_way_and_stops_there()
    {
        // From 10 to 300 is 290 one way and 70 the other. Fifteen degrees along the shorter way
        // leads through 0 to 355.
        Near.Equal(
            Quaternion.Euler(0, 355, 0),
            Quaternion.RotateTowards(Quaternion.Euler(0, 10, 0), Quaternion.Euler(0, 300, 0), 15)
        );
        Assert.Equal(-90f, Vector3.SignedAngle(Vector3.Forward, Vector3.Left, Vector3.Up), 0.01f);
        Assert.Equal(20f, Scalar.DeltaAngle(350, 10));
    }
}
