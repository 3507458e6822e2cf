/*
 * Holds the ground plan of Granny's house and garage, and builds their outsides and Harbeck's. The
 * constants are shared with the places round the houses, which put signs, doors, ladders and the
 * bridge against these walls, so a changed number moves those too. Grannys, Garage and Harbecks
 * each build a model round a local origin, at ground level in the middle of the front with z going
 * into the building, and return it as a fixed prop. The constants hold only if the prop is then
 * placed with that origin on the right spot of the plan.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Outside;

/// <summary>The outsides of the buildings that the cat knows. Measures are the world's, in metres.</summary>
internal static partial class Houses
{
    /// <summary>
    /// The z of the front walls. The main yard uses it as it stands to hang things a few
    /// centimetres before the wall.
    /// </summary>
    public const float Front = 11.1f;
    /// <summary>
    /// The z of the back walls. The backyard has a corner of its own, which must be taken off
    /// before this is used there.
    /// </summary>
    public const float Back = 16.7f;

    /// <summary>Where the garage ends and Granny's house begins.</summary>
    public const float West = 5.5f;

    /// <summary>
    /// With West this makes the house 10 m wide with its middle at x = 10.5, where the garden path
    /// leads up to the door.
    /// </summary>
    public const float East = 15.5f;
    /// <summary>
    /// The height of the solid roof that is walked on, and of the tree house's deck, which is tied
    /// to it.
    /// </summary>
    public const float GarageRoof = 2.7f;
    public const float Eaves = 5;
    /// <summary>
    /// The gable is what lies between the eaves and this, 1.3 m. The ladder on the garage's roof
    /// ends here, 3.6 m above its foot.
    /// </summary>
    public const float Ridge = 6.3f;

    /// <summary>
    /// 5.6 m, for the garage as well as the house, which puts the chimney at z = 13.9.
    /// </summary>
    private const float Depth = Back - Front;

    /// <summary>On the chimney, 0.4 m above the ridge.</summary>
    public static readonly Vector3 ChimneyTop = new(13, Ridge + 0.4f, Front + Depth / 2);

    /// <summary>
    /// The model's x counts from the middle of the front, so a place in the world loses 10.5 first:
    /// the chimney at 13 becomes 2.5.
    /// </summary>
    public static Prop Grannys()
    {
        // The same curtains in all her windows, but not the same things on their sills.
        const int Lamplit = 4;
        // The chimney is set 1.08 m below ChimneyTop, where the backyard puts its highest seat, so
        // the two have to move together. The window at x = -5 is on the garage's side, and its
        // 3.45 m leaves it 0.75 m above that roof.
        var look = Facades
            .Gabled(East - West, Depth, Eaves, Ridge - Eaves, Patterns.Plaster(Palette.Cream), Palette.Terracotta)
            .Add(Facades.Door(Palette.Berry))
            .Add(Facades.Chimney(), at: new(ChimneyTop.X - (West + East) / 2, ChimneyTop.Y - 1.08f, Depth / 2))
            .Add(Facades.Drainpipe(Eaves - 0.2f), at: new(4.8f, 0, 0))
            .Add(Block(East - West + 0.06f, 0.12f, Depth + 0.06f).At(0, 2.55f, Depth / 2), Palette.DustyRose)
            .Add(Facades.Window(Palette.Sage, 0.7f, home: Lamplit), at: new(0, 3.2f, 0))
            .Add(Facades.Window(Palette.Sage), at: new(5, 3.2f, Depth / 2), turn: -90)
            .Add(Facades.Window(Palette.Sage, 0.8f), at: new(-5, 3.45f, 1.3f), turn: 90);
        // Left and right of the door alike: a window below, a lamplit one with a flower box above,
        // and one upstairs at the back, turned round to face away from the front.
        foreach (var x in (float[])[-3, 3])
            look.Add(Facades.Window(Palette.Sage, 1.4f), at: new(x, 0.95f, 0))
                .Add(Facades.Window(Palette.Sage, 1.4f, home: Lamplit), at: new(x, 3.2f, 0))
                .Add(Facades.WindowBox(Palette.Tomato), at: new(x, 3.2f, 0))
                .Add(Facades.Window(Palette.Sage, 1.4f), at: new(x, 3.2f, Depth), turn: 180);
        // Downstairs the back has a window at x = 3 only, so it is not in the loop.
        look.Add(Facades.Window(Palette.Sage, 1.4f), at: new(3, 0.95f, Depth), turn: 180);

        // Its footing, flush with the ground, which begins a little way off along the passage.
        look.Solid(Block(East - West + 0.3f, 0.18f, Depth).At(0, -0.182f, Depth / 2), Palette.Concrete);
        return Prop.Named("Granny's house").Looks(look).Fixed(SurfaceMaterial.Stone);
    }

    /// <summary>Strips that overlap, with grit on them, and moss along their seams.</summary>
    private static Finish Felt =>
        Patterns.Repeating(
            nameof(Felt),
            metres: 2,
            page =>
            {
                // The page is 100 units wide and covers 2 m, so a unit is 2 cm.
                var (felt, moss) = (Palette.Slate.Lighter(0.06f), Palette.Sage.Darker(0.25f));
                // The darker half makes two strips of 1 m out of one page, so that neighbours
                // differ in tone when the pattern repeats.
                page.Fill(felt).Box(0, 50, 100, 50, felt.Darker(0.05f));
                // Broad faint stains first, then dark and light grit over them. The seams come
                // afterwards and cover the grit.
                page.Scatter(26, 10, patch => patch.Oval(0, 0, 9, 5, Palette.Ink.WithAlpha(0.05f)))
                    .Scatter(2200, 1, grit => grit.Oval(0, 0, 0.22f, 0.15f, felt.Darker(0.22f)))
                    .Scatter(1500, 1, grit => grit.Oval(0, 0, 0.2f, 0.15f, felt.Lighter(0.22f)));
                // 50 units apart, one seam for each strip. Starting at 2 and not at 0 keeps the
                // light line beside the seam, which begins half a unit earlier, clear of the
                // page's edge.
                foreach (var y in (float[])[2, 52])
                {
                    // A dark line with a thin light one against it reads as the lip of the upper
                    // strip.
                    page.Box(0, y, 100, 1.1f, felt.Darker(0.3f)).Box(0, y - 0.5f, 100, 0.5f, felt.Lighter(0.16f));
                    // Tufts keep between 2 and 98 across and are at most 1.7 in size, so none is
                    // cut off where the page repeats. They begin 1.2 past the seam's start, just
                    // beyond its dark line of 1.1.
                    for (var i = 0; i < 26; i++)
                        page.Oval(
                            page.Random.Range(2f, 98f),
                            y + 1.2f + page.Random.Value,
                            page.Random.Range(0.4f, 1.7f),
                            page.Random.Range(0.3f, 0.7f),
                            Colour.Lerp(moss, Palette.Leaf, page.Random.Value * 0.4f)
                        );
                }
            },
            pixels: 1024
        );

    /// <summary>
    /// Round the garage's own middle the walls run from x = -2.95 to 2.75: the right side meets the
    /// house and the left stands 0.2 m beyond the plan. The bricks stop 0.1 m below the roof,
    /// behind a plaster band, and the felt lies 2 mm above the solid top so that the two do not
    /// flicker. The door's seven slats are 0.28 m high at steps of 0.295 m, and six dark strips
    /// round the same middle fall into the gaps between them. The slats darken towards the ground,
    /// from nothing at 0.35 m.
    /// </summary>
    public static Prop Garage() =>
        Prop.Named("Garage")
            .Looks(
                new Model()
                    .Solid(Block(West + 0.2f, GarageRoof, Depth).At(-0.1f, 0, Depth / 2))
                    .Add(
                        Block(West + 0.2f, GarageRoof - 0.1f, Depth).At(-0.1f, 0, Depth / 2),
                        Patterns.Bricks(Palette.Brick.Lighter(0.15f))
                    )
                    .Add(
                        Block(West + 0.3f, 0.16f, Depth + 0.06f).At(-0.1f, GarageRoof - 0.16f, Depth / 2),
                        Patterns.Plaster(Palette.Slate)
                    )
                    .Add(Patch(West + 0.2f, Depth - 0.04f).At(-0.1f, GarageRoof + 0.002f, Depth / 2), Felt)
                    // Its edging, and the lead against the house.
                    .Add(
                        Block(West + 0.32f, 0.022f, 0.07f)
                            .Row(2, z: Depth + 0.01f)
                            .At(-0.1f, GarageRoof - 0.01f, Depth / 2),
                        Palette.Steel
                    )
                    .Add(
                        Block(0.07f, 0.022f, Depth + 0.08f).At(-West / 2 - 0.225f, GarageRoof - 0.01f, Depth / 2),
                        Palette.Steel
                    )
                    .Add(
                        Block(0.02f, 0.15f, Depth).At(West / 2 - 0.005f, GarageRoof, Depth / 2),
                        Palette.Steel.Darker(0.1f)
                    )
                    .Add(
                        Block(0.16f, 0.006f, Depth).At(West / 2 - 0.08f, GarageRoof, Depth / 2),
                        Palette.Steel.Darker(0.1f)
                    )
                    .Add(Block(3.1f, 2.2f, 0.08f).At(x: -0.8f), Palette.Slate)
                    .Add(
                        Box(2.8f, 0.28f, 0.14f, 0.02f).Row(7, y: 0.295f).At(-0.8f, 0.9f),
                        at => Palette.SafetyYellow.Darker(Scalar.InverseLerp(0.35f, 0, at.Y) * 0.3f)
                    )
                    .Add(
                        Block(2.78f, 0.02f, 0.148f).Row(6, y: 0.295f).At(-0.8f, 0.89f),
                        Palette.SafetyYellow.Darker(0.5f)
                    )
                    // A handle on its plate, a lock, and the rubber that keeps the rain out.
                    .Add(Box(0.34f, 0.1f, 0.012f, 0.005f).At(-0.8f, 0.39f, -0.072f), Palette.Steel)
                    .Add(
                        Tube(
                                [(-0.12f, 0, 0), (-0.12f, 0, -0.05f), (0.12f, 0, -0.05f), (0.12f, 0, 0)],
                                0.013f,
                                steps: 2,
                                sides: 8
                            )
                            .At(-0.8f, 0.44f, -0.075f),
                        Palette.Charcoal
                    )
                    .Add(Cylinder(0.022f, 0.012f, sides: 12).Facing().At(-0.58f, 0.44f, -0.07f), Palette.Brass)
                    .Add(Block(2.82f, 0.03f, 0.15f).At(x: -0.8f), Palette.Charcoal)
                    .Add(
                        Card(1.2f, 0.3f).At(-0.8f, 1.6f, -0.08f),
                        Pictures.Sign("NO PARKING", Palette.Tomato, Palette.China, 4)
                    )
            )
            .Fixed(SurfaceMaterial.Stone);

    /// <summary>His door, which is a prop of the yard's, goes 3.5 m right of its middle.</summary>
    public static Prop Harbecks()
    {
        // 13 m wide and 6 m deep, with a gable of 2 m on eaves at 4.8 m.
        var look = Facades
            .Gabled(13, 6, 4.8f, 2, Patterns.Boards(Palette.Lavender), Palette.Slate)
            .Add(Facades.Chimney(), at: new(3, 6.3f, 3))
            .Add(Facades.Drainpipe(4.6f), at: new(6.3f, 0, 0));
        // The window at 3.5 is above the door, so downstairs only the place at 0.6 gets one.
        foreach (var (x, home) in ((float, int)[])[(-4, 3), (0.6f, 2), (3.5f, 1)])
            look.Add(Facades.Window(Palette.Plum, home: home), at: new(x, 3, 0))
                .Add(Facades.WindowBox(Palette.Lemon, 1), at: new(x, 3, 0));
        look.Add(Facades.Window(Palette.Plum, home: 3), at: new(0.6f, 0.95f, 0))
            .Add(Facades.Window(Palette.Plum), at: new(6.5f, 3, 3), turn: -90);
        // Boards, not stone: Fixed is left to its default surface.
        return Prop.Named("Harbeck's house").Looks(look).Fixed();
    }
}
