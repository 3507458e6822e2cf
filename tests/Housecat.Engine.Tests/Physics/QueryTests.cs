/*
 * Asks the physics world what lies along a ray, under a swept sphere or inside a volume, and
 * checks the answers against simple geometry. The queries run directly on freshly placed
 * colliders, mostly without simulating any time. Distances are chosen just short of a surface and
 * just beyond it, such as 1.99 and 2.01 for a gap of 2, so that a small error in shape, scale or
 * reach shows up.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Physics;

public class QueryTests
{
    [Theory]
    [InlineData("box", 0.5f)]
    [InlineData("sphere", 1f)]
    [InlineData("capsule side", 0.25f)]
    [InlineData("capsule tip", 0.5f)]
    [InlineData("hull", 0.25f)]
    [InlineData("mesh", 0f)]
    public void Every_query_finds_the_top_of_a_turned_and_scaled_collider(string kind, float top)
    {
        using var yard = new Yard();
        var place = yard.Place(new(3f, 5f, 1f));
        (place.Transform.EulerAngles, place.Transform.LocalScale) = (new(30f, 40f, 20f), new(2f, 1f, 1f));
        var collider = place.Add<Collider>(
            kind switch
            {
                "box" => new BoxCollider(),
                "sphere" => new SphereCollider(),
                "capsule side" => new CapsuleCollider { Radius = 0.25f, Direction = Axis.X },
                "capsule tip" => new CapsuleCollider { Radius = 0.1f, Height = 1f },
                "hull" => new MeshCollider { Mesh = Yard.Plate(0.25f), IsConvex = true },
                _ => new MeshCollider { Mesh = Yard.Sheet(1f) },
            }
        );
        var up = place.Transform.Up;
        // The query point is 2 above the surface along the collider's own up, whatever its turn.
        var (surface, from) = (place.Transform.Position + up * top, place.Transform.Position + up * (top + 2f));

        // The direction has length 3, yet a distance of 2 is expected: its length must not affect
        // the result.
        Assert.True(yard.Physics.Raycast(from, -up * 3f, out var ray));
        Assert.True(collider.Raycast(new(from, -up), out var own));
        Assert.True(yard.Physics.SphereCast(from, 0.5f, -up, out var swept));
        // This sphere already reaches 0.01 into the collider and does not move. It must still
        // report a hit, at distance 0, with the proper point and normal.
        Assert.True(yard.Physics.SphereCast(from, 2.01f, -up, out var begun, maxDistance: 0f));
        foreach (var (hit, distance) in new[] { (ray, 2f), (own, 2f), (swept, 1.5f), (begun, 0f) })
        {
            Assert.Same(collider, hit.Collider);
            Assert.Equal(distance, hit.Distance, 2e-3f);
            Near.Equal(surface, hit.Point, 2e-3f);
            Near.Equal(up, hit.Normal, 0.01f);
        }

        Near.Equal(surface, collider.ClosestPoint(from), 2e-3f);
        Assert.InRange(collider.Bounds.DistanceSquared(surface), 0f, 1e-6f);
        Assert.False(yard.Physics.Raycast(from, -up, 1.99f));
        Assert.False(yard.Physics.CheckSphere(from, 1.99f));
        Assert.True(yard.Physics.CheckSphere(from, 2.01f));
        Assert.True(yard.Physics.CheckBox(from, new(0.01f, 2.01f, 0.01f), place.Transform.Rotation));
        Assert.False(yard.Physics.CheckBox(from, new(0.01f, 1.99f, 0.01f), place.Transform.Rotation));
        // Starts just beneath the surface and goes outwards: neither a solid left from within nor
        // a sheet met from behind counts as a hit.
        Assert.False(yard.Physics.Linecast(surface - up * 0.01f, from));
    }

    [Fact]
    public void Hits_come_nearest_first_as_far_as_the_mask_the_trigger_option_and_the_buffer_allow()
    {
        using var yard = new Yard();
        // Created out of order, so that the order of the results can come only from distance.
        var (third, first, second) = (At(3f), At(1f), At(2f));
        (first.IsTrigger, second.SceneObject.Layer) = (true, 4);
        var (hits, found) = (new List<RaycastHit>(), new Collider[2]);

        yard.Physics.RaycastAll(Vector3.Up * 5f, Vector3.Forward, hits);
        Assert.Equal([first, second, third], hits.Select(hit => hit.Collider));
        // The mask drops the second block, which is on layer 4, and the trigger option drops the
        // first. The list still held three hits, so the call has to replace its contents.
        yard.Physics.SphereCastAll(
            Vector3.Up * 5f,
            0.1f,
            Vector3.Forward,
            hits,
            9f,
            LayerMask.Of(0),
            QueryTriggers.Ignore
        );
        Assert.Equal([third], hits.Select(hit => hit.Collider));
        // All three blocks lie within the sphere, but the buffer holds two. The nearest to the
        // centre are kept, and the count is what was stored.
        Assert.Equal(2, yard.Physics.OverlapSphere(new(0f, 5f, 4f), 4f, found));
        Assert.Equal([third, second], found);

        Collider At(float z) => yard.Block(new(0f, 5f, z), new(0.5f));
    }

    [Fact]
    public void A_moved_transform_is_seen_after_a_sync_and_a_body_without_detection_never()
    {
        using var yard = new Yard();
        var crate = yard.Crate(Vector3.Up * 5f);
        yard.RunFrames();
        crate.Transform.Position = Vector3.One * 9f;
        // The physics still has the crate at its old place until the sync, so nothing is found at
        // the new one.
        Assert.False(yard.Physics.CheckSphere(crate.Position, 0.1f));

        yard.Physics.SyncTransforms();
        Assert.True(yard.Physics.CheckSphere(crate.Position, 0.1f));

        // This takes effect at once, without another sync.
        crate.DetectsCollisions = false;
        Assert.False(yard.Physics.CheckSphere(crate.Position, 0.1f));
    }

    [Theory]
    [InlineData(false, 1f, 0.75f)]
    [InlineData(false, -1f, 0.25f)]
    [InlineData(true, 1f, 0.75f)]
    public void A_hit_on_a_mesh_is_one_hit_and_has_a_texture_coordinate(bool isConvex, float mirror, float u)
    {
        using var yard = new Yard();
        var sheet = yard.Place(Vector3.Up * 2f).Add(new MeshCollider { Mesh = Yard.Sheet(1f), IsConvex = isConvex });
        sheet.Transform.LocalScale = new(2f * mirror, 1f, 1f);

        Assert.True(yard.Physics.Raycast(new(0.5f, 3f, -0.4f), Vector3.Down, out var hit));
        // The coordinate is the local position plus 0.5. World x = 0.5 divided by a scale of 2 is
        // 0.25, giving 0.75; mirrored it is -0.25, giving 0.25. Z = -0.4 gives 0.1.
        Near.Equal(new Vector3(u, 0.1f, 0f), new(hit.TextureCoordinate, 0f), 1e-3f);
        // The buffer has room for four, so a mesh counted once per triangle would show up here.
        Assert.Equal(1, yard.Physics.OverlapSphere(Vector3.Up * 2f, 1f, new Collider[4]));
    }
}
