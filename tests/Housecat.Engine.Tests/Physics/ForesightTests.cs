/*
 * Checks a quick prediction, Foresight.MayTouch, against Jitter's exact sweep for thousands of
 * random pairs of moving shapes. Toss gives both shapes of a pair a new pose and motion, MayTouch
 * predicts, and Touch runs the sweep with extents from ReachOf. The two kinds of error are judged
 * differently: a touch that was not foreseen fails at once, while a needless warning merely counts
 * against the share of misses ruled out.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Contacts;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Housecat.Engine.Tests.Physics;

public class ForesightTests
{
    private const float Seconds = 1f / 240f;

    [Fact]
    public void It_foresees_every_touch_and_rules_out_most_misses()
    {
        using var yard = new Yard();
        var random = new SeededRandom(1);
        RigidBodyShape[] shapes =
        [
            ShapeOf(new BoxCollider { Size = new(0.3f, 0.1f, 0.05f), Centre = new(0.1f, 0f, 0f) }),
            ShapeOf(new BoxCollider { Size = new(0.1f) }),
            ShapeOf(new SphereCollider { Radius = 0.06f }),
            ShapeOf(new CapsuleCollider { Radius = 0.03f, Height = 0.3f }),
            ShapeOf(
                new CapsuleCollider
                {
                    Radius = 0.1f,
                    Height = 0.25f,
                    HasFlatTop = true,
                }
            ),
            ShapeOf(new MeshCollider { Mesh = Yard.Plate(0.03f) }),
            ShapeOf(new MeshCollider { Mesh = Yard.Sheet(0.3f) }, isKinematic: true),
        ];

        var (touches, misses, ruledOut) = (0, 0, 0);
        for (var i = 0; i < 20000; i++)
        {
            // The upper bound is exclusive, so a is one of the first three shapes and b one of the
            // last four. A shape is thus never paired with itself, which would make the second
            // Toss overwrite the first.
            var (a, b) = (shapes[random.Range(0, 3)], shapes[random.Range(3, shapes.Length)]);
            Toss(a);
            Toss(b);
            var mayTouch = Foresight.MayTouch(a, b, Seconds);
            // The answer must not depend on which shape is passed first.
            Assert.Equal(mayTouch, Foresight.MayTouch(b, a, Seconds));
            if (Touch(a, b))
            {
                touches++;
                Assert.True(mayTouch);
            }
            else
            {
                misses++;
                ruledOut += mayTouch ? 0 : 1;
            }
        }

        // Guards against an empty success: with hardly any touches, the check inside the loop
        // would prove nothing.
        Assert.True(touches > 1000);
        Assert.True(ruledOut > misses / 2);

        RigidBodyShape ShapeOf(Collider collider, bool isKinematic = false)
        {
            var body = yard.Place(Vector3.Up * 5f)
                .Add(collider)
                .SceneObject.Add(new Rigidbody { IsKinematic = isKinematic });
            // Brings the new objects into the physics world before the Jitter shape is read from
            // the collider.
            yard.Physics.SyncTransforms();
            return body.Colliders[0].Shapes[0];
        }

        Vector3 Spread(float most) =>
            new(random.Range(-most, most), random.Range(-most, most), random.Range(-most, most));

        void Toss(RigidBodyShape shape)
        {
            ref var data = ref shape.RigidBody.Data;
            // Four random components do not have unit length, so they are normalised to form a
            // rotation.
            data.Orientation = Quaternion.Normalize(new Quaternion(Spread(1f), random.Range(-1f, 1f)));
            (data.Position, data.Velocity, data.AngularVelocity) = (Spread(2f), Spread(60f), Spread(60f));
            // The pose was written straight into the body's data, so the box has to be recomputed
            // by hand. ReachOf reads it and would otherwise use the previous toss.
            shape.UpdateWorldBoundingBox();
        }
    }

    private static bool Touch(RigidBodyShape a, RigidBodyShape b)
    {
        ref var first = ref a.RigidBody.Data;
        ref var second = ref b.RigidBody.Data;
        return NarrowPhase.Sweep(
                a,
                b,
                first.Orientation,
                second.Orientation,
                first.Position,
                second.Position,
                first.Velocity,
                second.Velocity,
                first.AngularVelocity,
                second.AngularVelocity,
                ReachOf(a),
                ReachOf(b),
                Seconds,
                out _,
                out _,
                out _,
                out _
            ) == NarrowPhase.SweepStatus.Hit;
    }

    private static float ReachOf(RigidBodyShape shape)
    {
        var (box, centre) = (shape.WorldBoundingBox, shape.RigidBody.Position);
        // Takes the larger offset on each axis and then the length, which is the distance to the
        // farthest corner the box could have. Offsets of -0.1 and 0.25 on one axis count as 0.25.
        // No turn about the centre can carry the shape beyond that radius.
        return Vector3.Max(Vector3.Abs(box.Min - centre), Vector3.Abs(box.Max - centre)).Length();
    }
}
