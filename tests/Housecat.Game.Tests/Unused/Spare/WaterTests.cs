/*
 * Tests water effects at several levels: falling particles, a jet from a held gun, a sliced volume
 * and the mesh of a liquid stream. The first three run in a game and read the scene after some
 * time or frames. The mesh test calls the generator directly and needs no scene.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.Tests.Props;
using Housecat.Game.Unused.Spare;

namespace Housecat.Game.Tests.Unused;

public sealed class WaterTests
{
    /// <summary>
    /// The particles live 10 s and lose no life on collision, so after 2 s all five remain unless
    /// the trigger top ends them.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 5)]
    public void A_trigger_top_ends_the_particles_that_hit_something(bool hasTop, int left)
    {
        using var game = new KitchenGame();
        var shower = Prop.Named("Shower");
        var flakes = shower.SceneObject.Add(
            new ParticleSystem
            {
                RateOverTime = 0,
                StartSpeed = 0,
                StartLifetime = 10,
                GravityScale = 1,
                Space = ParticleSpace.World,
                Collision = new(GameLayers.Scenery, LifetimeLoss: 0),
            }
        );
        // The emission rate is 0, so the five particles emitted by hand below are the whole
        // population in both cases.
        if (hasTop)
            shower.With(new TriggerTop { _particleSystem = flakes });
        game.Scene.Spawn(shower, new(1, 0.5f, 1), Quaternion.Identity);

        flakes.Emit(5);
        game.RunSeconds(2);

        Assert.Equal(left, flakes.Count);
    }

    [Fact]
    public void The_jet_pushes_what_it_hits_and_tells_its_receivers()
    {
        using var game = new KitchenGame(
            (WaterGuns.WaterGun, 0, 0, 1),
            (FixtureProps.MugOfWater, 0, 0.2f, 1),
            (() => Fixtures.Toy().Tagged<WaterHitReciever>(), 4, 0, 4)
        );
        var (toy, pushes) = (game.Thing("Toy").Transform, new List<Vector3>());
        // Direction times force gives a signed push, so its Z can be compared with the way the cat
        // faces.
        game.The<WaterHitReciever>().OnHit += (_, _, direction, force) => pushes.Add(direction * force);
        game.Player.Wait(1).StandAt(new(0, 0, 0.4f)).Interact(new Vector3(0, 0.03f, 0.9f)).Wait(0.5f);

        // The cat stands at Z = 2.8 and the toy at Z = 4, so a push away from the cat has a
        // positive Z and must carry the toy past 4.02.
        game.Player.StandAt(new(4, 0, 2.8f)).LookAt(toy.Position + Vector3.Up * 0.15f).Squeeze(1);

        // `Assert.All` passes on an empty list, so this line is what proves the jet hit at all.
        Assert.NotEmpty(pushes);
        Assert.All(pushes, push => Assert.True(push.Z > 0));
        Assert.True(toy.Position.Z > 4.02f);
    }

    [Fact]
    public void A_slice_shows_the_volume_below_the_floater()
    {
        using var game = new FixtureGame();
        var vessel = Prop.Named("Vessel").Looks(Shapes.Block(1, 1, 1), Palette.Teal);
        var slice = new WaterSlice
        {
            IsSlicerActive = true,
            _waterVolume = vessel.Renderer,
            _floater = vessel.Point("Floater", Vector3.Up * 0.25f),
            _crossSectionMaterial = Materials.Matte,
        };
        game.Spawn(vessel.With(slice).SceneObject);
        game.RunFrames(2);
        Assert.Equal(0.25f, game.Scene.FindNamed("Lower hull")!.Get<MeshRenderer>()!.Bounds.Max.Y, 3);

        // Switching the slicer off must remove the hull object itself, not just hide it, as the
        // lookup by name then finds nothing.
        slice.IsSlicerActive = false;
        game.RunFrames(2);
        Assert.Null(game.Scene.FindNamed("Lower hull"));
    }

    [Fact]
    public void A_tube_has_ten_loops_for_two_points_and_faces_outwards()
    {
        var (path, mesh, tube) = (new StreamPath(), new MeshBuilder(), new TubeSettings());
        path.positions.AddRange(Vector3.Zero, Vector3.Down);
        // The frames are computed from the positions, so this call follows the filling of the path
        // and precedes the mesh.
        path.UpdateFrames();
        new LiquidFlowMeshGenerator(new SeededRandom(1)).CreateMeshSmoothEnded(path, mesh, tube, isFreeFlow: false);

        // Ten loops of 13 vertices make 130. The nine gaps between loops take two triangles per
        // side, so 9 × 6 × 13 = 54 × 13 = 702 indices.
        Assert.Equal((10 * 13, 54 * 13), (mesh.VertexCount, mesh.IndexCount));
        // The rounded ends reach one radius beyond each point, which adds two radii to the path's
        // length of 1.
        Assert.Equal(1 + 2 * tube.radius, mesh.ToMesh().Bounds.Size.Y, 4);
        var (a, b, c) = (
            mesh.Vertices[mesh.Indices[0]],
            mesh.Vertices[mesh.Indices[1]],
            mesh.Vertices[mesh.Indices[2]]
        );
        // The cross product of the first triangle's edges follows its winding order; a positive
        // dot product means the winding agrees with the stored normal.
        Assert.True(Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal) > 0);
    }
}
