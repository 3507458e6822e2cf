/*
 * Puts three crates in a yard, one fixed on the ground, one fixed high up and one loose, and
 * checks that the single shade mesh covers only the first. The mesh's bounds are enough to tell,
 * as the crates stand far apart along X.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Rooms;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Tests.Kit;

public sealed class ContactShadeTests
{
    [Fact]
    public void The_ground_is_darkened_round_what_stands_on_it_and_not_under_what_hangs_high()
    {
        using var test = new TestRuntime();
        var yard = new SceneObject("Yard");
        Fixed(0.4f).Under(yard, new(1, 0, 2));
        Fixed(0.4f).Under(yard, new(5, 1.5f, 2));
        var loose = Prop.Named("Loose").Looks(new Model().Solid(Block(0.4f, 0.4f, 0.4f), Palette.Oak)).Body(1);
        loose.Under(yard, new(9, 0, 2));

        ContactShade.Add(yard);

        var shade = yard.GetAllInChildren<MeshRenderer>()
            .Single(renderer => renderer.SceneObject.Name == "ContactShade");
        // Shade under another crate as well would shift the centre: with those at 1 and 5 it would
        // be 3.
        var (centre, size) = shade.Mesh!.Bounds;
        Assert.Equal(1, centre.X, 0.001f);
        Assert.Equal(2, centre.Z, 0.001f);
        // For a crate 0.4 wide, this allows a margin of 0.05 to 0.2 on each side.
        Assert.InRange(size.X, 0.5f, 0.8f);

        static Prop Fixed(float size) =>
            Prop.Named("Crate").Looks(new Model().Solid(Block(size, size, size), Palette.Oak)).Fixed();
    }
}
