/*
 * Checks the soft shade drawn under things on the ground: where it lies, how strong it is in sun,
 * under a roof and at a height, and that it stops at a table's edge. Furnish adds a mug, the
 * GroundShades component and the lighting, and tests then read the shade's mesh through its bounds
 * and StrengthOf.
 */
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Shades;

namespace Housecat.Game.Tests.World.Shades;

public sealed class GroundShadeTests
{
    private static readonly Vector3 Place = new(0, 0, 1);

    [Fact]
    public void A_mug_shades_what_it_stands_on_weakly_in_the_sun_and_not_at_all_once_it_is_up_in_the_air()
    {
        using var game = new CatGame(scene => Furnish(scene, Place));
        var (mug, shades) = (game.Thing("Mug"), game.Scene.Require<GroundShades>());
        game.RunSeconds(0.5f);
        var inTheSun = StrengthOf(shades);
        Assert.Equal(Place.XZ, shades.Get<MeshRenderer>()!.Bounds.Centre.XZ, (a, b) => Vector2.Distance(a, b) < 0.06f);

        // The slab a unit overhead keeps the sun off, and there the shade must be at least twice
        // as strong as in the open.
        var roof = CatGame.Block(game.Scene, Place + Vector3.Up, new(3, 0.1f, 3));
        mug.Transform.Position += Vector3.Up * 0.05f;
        game.RunSeconds(0.5f);
        Assert.InRange(StrengthOf(shades), inTheSun * 2, 0.5f);

        // Kinematic, the mug hangs where it is put instead of falling back during the next frames.
        mug.Rigidbody.IsKinematic = true;
        mug.Transform.Position += Vector3.Up * 0.15f;
        game.RunFrames(2);
        Assert.InRange(StrengthOf(shades), 0.01f, inTheSun);
        // The two lifts add up to 0.35, at which height no shade is left.
        mug.Transform.Position += Vector3.Up * 0.2f;
        game.RunFrames(2);
        Assert.Equal(0, StrengthOf(shades));
        // The roof is still standing, so the shade vanished because of the height and not because
        // the sun came back.
        Assert.False(roof.IsDestroyed);
    }

    [Fact]
    public void No_shade_reaches_over_the_edge_of_a_table()
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, Place, new(0.5f, 0.3f, 0.5f));
            Furnish(scene, Place + new Vector3(0.22f, 0.3f, 0));
        });
        game.RunSeconds(0.5f);

        var bounds = game.Scene.Require<GroundShades>().Get<MeshRenderer>()!.Bounds;
        // The table is 0.5 wide and centred on x 0, so its edge is at 0.25. The mug stands at 0.22
        // and its shade would spill over if it were not cut there.
        Assert.InRange(bounds.Max.X, 0.2f, 0.251f);
        Assert.InRange(bounds.Min.X, 0.05f, 0.2f);
    }

    private static void Furnish(Scene scene, Vector3 mug)
    {
        scene.Spawn(Crockery.Mug(), mug, Quaternion.Identity);
        scene
            .Spawn(new SceneObject("Shades"))
            .Add(new GroundShades { _material = new Material(BuiltInShaders.Unlit), _strength = 0.4f });
        scene.Spawn(new SceneObject("Light")).Add<Engine.Graphics.Lights.Lighting>();
    }

    /// <summary>
    /// Reads the alpha of the first vertex as the strength of the whole shade. A disabled renderer
    /// or a missing mesh counts as 0, so a hidden shade and a fully faded one look the same to the
    /// tests.
    /// </summary>
    private static float StrengthOf(GroundShades shades) =>
        shades.Get<MeshRenderer>() is { Enabled: true, Mesh: { } mesh } ? mesh.Read(VertexAttribute.Colour)[0].W : 0;
}
