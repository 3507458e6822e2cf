/*
 * Builds fixed household props out of simple shapes, some standing on the floor and others hanging
 * from their origin. Each method that returns a Prop works alone: it fills a Model, names it and
 * ends by fixing it in place. Pieces given to Add are only seen, while Solid supplies the body of
 * the radiator, trunk and basket. The trunk and basket also declare a ledge, whose height has to
 * agree with that body. Bunting hangs its flags through AddPennant, which extends Model and so can
 * decorate other models too.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.Interaction.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What makes a room look lived in.</summary>
public static class Homely
{
    /// <summary>
    /// A plainer radiator than the one in Heaters, with the same pitch and solid block. At the
    /// default width it has 10 columns of radius 0.034, which leaves gaps of 0.017 where the two
    /// rails show through. The rails lie at 0.15 and 0.55, and the copper pipes end at 0.16, just
    /// inside the lower one.
    /// </summary>
    public static Prop Radiator(float width = 0.9f) =>
        Prop.Named("Radiator")
            .Looks(
                new Model()
                    .Add(
                        Cylinder(0.034f, 0.5f, sides: 6)
                            .Scaled(1, 1, 1.7f)
                            .At(y: 0.1f)
                            .Row((int)(width / 0.085f), x: 0.085f),
                        Palette.China
                    )
                    .Add(
                        Rod(new(-width / 2, 0, 0), new(width / 2, 0, 0), 0.022f, sides: 6).Row(2, y: 0.4f).At(y: 0.35f),
                        Palette.Linen
                    )
                    .Add(Cylinder(0.014f, 0.16f, sides: 6).Row(2, x: width - 0.04f), Palette.Copper)
                    .Solid(Block(width, 0.6f, 0.12f))
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>One jump high. Its ledge is its lid.</summary>
    public static Prop Trunk(Colour? paint = null)
    {
        // Shared by the body and the ledge, so that the ledge stays on the lid if this changes.
        const float Height = 0.46f;
        var colour = paint ?? Palette.Navy;
        // Each layer stands a little further out than the one below, so that no faces coincide:
        // the band's front is at 0.235 and the straps' at 0.236, against 0.23 for the body. The
        // straps also rise 2 mm above the lid.
        var model = new Model()
            .Solid(Box(0.9f, Height, 0.46f, round: 0.03f), colour)
            .Add(Box(0.91f, 0.025f, 0.47f).At(y: 0.31f), colour.Darker(0.3f))
            .Add(Box(0.07f, Height + 0.002f, 0.472f, round: 0.02f).Row(2, x: 0.52f), Palette.Oak)
            .Add(Box(0.08f, 0.1f, 0.02f).At(0, 0.26f, -0.235f), Palette.Brass.Glossy());
        return Prop.Named("Trunk").Looks(model).Fixed().WithLedge(Height);
    }

    /// <summary>Its origin is its middle.</summary>
    public static Prop Mirror() =>
        Prop.Named("Mirror")
            .Looks(
                new Model()
                    .Add(
                        Extrusion(Contours.Ellipse(0.5f, 0.7f), 0.02f),
                        at => Colour.Lerp(Palette.SkyBlue.Lighter(), Palette.China, 0.5f + at.Y + at.X)
                    )
                    .Add(
                        Torus(0.25f, 0.028f, sides: 20).Facing().Scaled(1, 1.4f, 1).At(z: -0.01f),
                        Palette.Brass.Glossy()
                    )
                    .Floating()
            )
            .Fixed();

    /// <summary>Its ledge is the wool inside.</summary>
    public static Prop KnittingBasket() =>
        Prop.Named("Knitting basket")
            .Looks(
                new Model()
                    .Add(
                        Vessel([(0.15f, 0), (0.2f, 0.1f), (0.21f, 0.2f)], wall: 0.015f, sides: 14),
                        Patterns.Weave(Palette.Cardboard, 0.2f)
                    )
                    .Add(Sphere(0.085f, sides: 8).At(0.09f, 0.15f).Around(3), Palette.Lavender)
                    .Add(
                        Rod(new(0.03f, 0.15f, 0.1f), new(0.11f, 0.45f, 0.16f), 0.005f, sides: 4).Paired(),
                        Palette.Steel
                    )
                    .Solid(Block(0.32f, 0.22f, 0.32f))
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0.22f);

    /// <summary>A rail of copper pans, hung by its middle.</summary>
    public static Prop PanRail()
    {
        var model = new Model().Add(Rod(new(-0.45f, 0, 0), new(0.45f, 0, 0), 0.012f, sides: 6), Palette.Walnut);
        // Where each pan hangs and its radius. The places are uneven because the pans shrink to
        // the right, which keeps the gaps between them at 0.065 and 0.07. Subtracting the radius
        // puts each top edge at -0.14, so the handle, which ends at -0.16, always overlaps the pan
        // by 0.02.
        foreach (var (x, radius) in new[] { (-0.28f, 0.12f), (0f, 0.095f), (0.24f, 0.075f) })
            model
                .Add(Rod(new(x, 0, -0.01f), new(x, -0.16f, -0.01f), 0.011f, sides: 6), Palette.Charcoal)
                .Add(
                    Cylinder(radius, 0.04f, round: 0.012f, sides: 14).Facing().At(x, -0.14f - radius, 0.012f),
                    Palette.Copper.Glossy()
                );
        return Prop.Named("Pan rail").Looks(model.Floating()).Fixed();
    }

    /// <summary>A string of flags that sags from a line through its origin.</summary>
    public static Prop Bunting(float length = 3)
    {
        // Rounded down, so flags get at least 0.24 each and, being 0.17 wide, don't overlap. A
        // length of 3 gives 12.
        var (model, flags) = (new Model(), (int)(length / 0.24f));
        // A share of 0 or 1 is an end, level with the origin, and 0.5 is the lowest point, 0.28
        // down whatever the length.
        Vector3 Along(float share) => new(length * (share - 0.5f), -0.28f * MathF.Sin(share * MathF.PI), 0);
        model.Add(Tube([.. Enumerable.Range(0, 7).Select(i => Along(i / 6f))], _ => 0.005f, sides: 4), Palette.China);
        // The half puts each flag in the middle of its stretch, so none hangs at the very ends:
        // the first of 12 is at 1/24 of the length. With no flags the loop is skipped, and with it
        // the division by zero.
        for (var i = 0; i < flags; i++)
            model.AddPennant(Along((i + 0.5f) / flags), i);
        return Prop.Named("Bunting").Looks(model.Floating()).Fixed();
    }

    /// <summary>A tie beam with a brace at each end, along X, that hangs from its origin.</summary>
    public static Prop RoofBeam(float length = 4) =>
        Prop.Named("Beam")
            .Looks(
                new Model()
                    .Add(Box(length, 0.16f, 0.14f).At(y: -0.16f), Patterns.Wood(Palette.Oak))
                    .Add(
                        Box(0.9f, 0.11f, 0.11f).Centred().Turned(z: -45).At(length / 2 - 0.27f, -0.4f).Paired(),
                        Patterns.Wood(Palette.Oak)
                    )
                    .Floating()
            )
            .Fixed()
            .Shadowless();

    /// <summary>Only for show.</summary>
    public static Prop CupboardDoor(Colour? paint = null) =>
        Prop.Named("Cupboard door").Looks(Fittings.PanelledDoor(0.7f, 1.45f, paint ?? Palette.DustyRose)).Fixed();

    /// <summary>Hangs from its origin. Each in a row has the next colour.</summary>
    public static Model AddPennant(this Model model, Vector3 at, int index) =>
        model.Add(
            Extrusion([(-0.085f, 0), (0, -0.2f), (0.085f, 0)], 0.004f).At(at),
            Palette.Brights[index % Palette.Brights.Count]
        );
}
