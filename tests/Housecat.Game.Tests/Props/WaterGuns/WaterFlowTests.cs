/*
 * Turns a water jet in sudden steps and checks the course of its mesh, which must start at the
 * nozzle, lag behind the turn and bend without kinks.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class WaterFlowTests
{
    [Fact]
    public void The_jet_of_a_nozzle_that_is_turned_by_jerks_trails_behind_it_in_one_smooth_bend()
    {
        const int JerkEvery = 4;
        using var test = new TestRuntime();
        var hand = Prop.Named("Hand");
        var jet = hand.AddJet(new(0, 0, 0.3f), Colour.White, speed: 2, radius: 0.01f);
        test.Spawn(hand.SceneObject);

        for (var frame = 0; frame < 60; frame++)
        {
            // Fifteen jerks of 8 degrees in 60 frames make a turn of 120 degrees, with three still
            // frames after each.
            if (frame % JerkEvery == 0)
                hand.Transform.Rotation *= Quaternion.Euler(0, 8, 0);
            jet.UpdateValve(1, immediate: true);
            test.RunFrames();
        }

        var mesh = jet.Require<MeshRenderer>().Mesh!;
        // The vertices come in rings as long as the jet's cross-section. The mean of each ring,
        // its first vertex left out, gives a point on the centre line in world space.
        var course = Enumerable
            .Range(0, mesh.VertexCount)
            .Select(vertex => mesh.Read(VertexAttribute.Position).Raw<Vector3>(vertex))
            .Chunk(jet.shape.vertices.Length)
            .Select(ring => jet.Transform.TransformPoint(ring.Skip(1).Aggregate(Vector3.Add) / (ring.Length - 1)))
            .ToArray();
        var steps = course.Zip(course.Skip(1), (from, to) => to - from).ToArray();
        Assert.InRange(Vector3.Distance(course[0], jet.Transform.Position), 0, 0.001f);
        // The nozzle turns to its right, so water that left it earlier lies to the left, on the
        // negative side.
        Assert.True(Vector3.Dot(course[^1] - course[0], jet.Transform.Right) < -0.1f);
        Assert.All(steps.Zip(steps.Skip(1)), bend => Assert.InRange(Vector3.Angle(bend.First, bend.Second), 0, 12));
    }
}
