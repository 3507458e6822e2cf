/*
 * Builds cardboard boxes, a wooden crate and a wrapped present from simple shapes, and gives each
 * its behaviour as a prop: loose, fixed with a ledge, or breakable. Parcel and Carton differ in
 * size and behaviour but share the looks from Taped, while Open builds its own walls and borrows
 * only the label and its lines. Present wraps the model from Gift, then hides another prop inside
 * to be let out when it bursts. Fronts face -z, and shapes stand on y = 0 unless they are moved.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Boxes to push, to climb on and to sit in.</summary>
public static class Boxes
{
    /// <summary>Metres from a gift's ribbon to the inside of its card.</summary>
    public const float GiftSeam = 0.0145f;

    /// <summary>Taped shut, and light enough to knock about.</summary>
    public static Prop Parcel(float width = 0.3f, float height = 0.2f, float depth = 0.24f) =>
        Prop.Named("Parcel").Looks(Taped(width, height, depth)).Body(mass: 1.2f, InteractionObject.BulkBox).Grabbable();

    /// <summary>Taped shut and fixed: a step.</summary>
    public static Prop Carton(float width = 0.6f, float height = 0.45f, float depth = 0.5f) =>
        Prop.Named("Carton").Looks(Taped(width, height, depth)).Fixed().WithLedge(height);

    /// <summary>Fixed, with its flaps out. Its ledge is its bottom, and a cat purrs in it.</summary>
    public static Prop Open(float width = 0.55f, float height = 0.26f, float depth = 0.45f)
    {
        // The thickness of the card. Walls are centred on the edges of the box, so their outer
        // faces lie half of this further out; hence the depth + Board for whatever sticks to the
        // front.
        const float Board = 0.012f;
        const float SideFlap = 0.17f;
        const float EndFlap = 0.13f;
        // The height of the thin strips that show the cut edge of each flap.
        const float Cut = 0.001f;
        var (card, flap) = (
            Patterns.Corrugated(Palette.Cardboard),
            Patterns.Corrugated(Palette.Cardboard.Lighter(0.15f))
        );
        // A flap stands on y = 0, is turned about its foot and only then moved to the rim, so that
        // it hinges there. Side flaps lean out by 55 degrees and end 0.17 * cos 55 = 0.098 above
        // the rim; end flaps turn by 125 and hang below it. The cut strips are first raised by the
        // flap's length and then take the same turn and move, which keeps them on its tip: change
        // a flap's angle in both places.
        var model = new Model()
            .Solid(Block(width, Board, depth), card.Darker(0.3f))
            .Solid(Block(Board, height, depth).At(x: width / 2).Paired(), card)
            .Solid(Block(width, height, Board).Row(2, z: depth), card)
            .Add(Block(Board, SideFlap, depth).Turned(z: -55).At(width / 2, height).Paired(), flap)
            .Add(Block(width, EndFlap, Board).Turned(x: 125).At(0, height, depth / 2).Around(2), flap)
            .Add(
                Block(Board, Cut, depth).At(y: SideFlap).Turned(z: -55).At(width / 2, height).Paired(),
                Patterns.CutCard(Palette.Cardboard.Lighter())
            )
            .Add(
                Block(width, Cut, Board).At(y: EndFlap).Turned(x: 125).At(0, height, depth / 2).Around(2),
                Patterns.CutCard(Palette.Cardboard.Lighter())
            )
            // Creases, where the flaps fold.
            .Add(Block(0.004f, 0.004f, depth + Board).At((width + Board) / 2, height - 0.008f).Paired(), Palette.Oak)
            .Add(
                Block(width + Board, 0.004f, 0.004f).At(0, height - 0.008f, (depth + Board) / 2).Around(2),
                Palette.Oak
            )
            // The tape that holds its bottom, and what is left of it.
            .Add(Block(0.06f, 0.001f, depth).At(y: Board), Palette.Linen.Darker(0.1f))
            .Add(Label(width, height * 0.6f, depth + Board), Palette.China)
            .Add(Address(width, height * 0.6f, depth + Board), Palette.Slate)
            .Add(
                Card(height * 1.05f, height * 0.5f).At(-width * 0.22f, height * 0.36f, -(depth + Board) / 2 - 0.001f),
                Materials.CutOut(Stamp)
            );
        // The ledge is the upper face of the bottom board, not the rim, so what uses it ends up
        // between the walls.
        return Prop.Named("Open box").Looks(model).Fixed().WithLedge(Board);
    }

    /// <summary>
    /// Fixed, and as high as its size, with its ledge on top.
    /// </summary>
    public static Prop Crate(float size = 0.5f)
    {
        // Three boards share each side: at a size of 0.5 each has 0.167 to itself and is 0.152
        // high, which leaves gaps of 15 mm.
        var (wood, slat) = (Patterns.Wood(Palette.Pine), size / 3);
        // The dark block inside is what shows through the gaps. The corner posts are flush with
        // the full size and stand 12 mm proud of the side boards, whose ends they swallow, so
        // those end faces can be left out. Only the plain cube is solid, so paws meet no gaps.
        var model = new Model()
            .Add(Block(size - 0.05f, size - 0.03f, size - 0.05f), Palette.Walnut)
            .Add(
                Box(size - 0.02f, slat - 0.015f, 0.02f, round: 0.005f)
                    .Without(Vector3.Back, Vector3.Left, Vector3.Right)
                    .At(0, slat + 0.007f, size / 2 - 0.022f)
                    .Row(3, y: slat)
                    .Around(4),
                wood
            )
            .Add(
                Box(size - 0.02f, 0.02f, slat - 0.015f, round: 0.005f)
                    .Without(Vector3.Down)
                    .At(y: size - 0.02f)
                    .Row(3, z: slat - 0.005f),
                wood
            )
            .Add(Box(0.06f, size - 0.004f, 0.06f).AtCorners(size / 2 - 0.03f, size / 2 - 0.03f), wood.Darker(0.15f))
            .Solid(Block(size, size, size));
        return Prop.Named("Crate").Looks(model).Fixed().WithLedge(size);
    }

    /// <summary>
    /// A box with a lid, a ribbon and a bow. All but the box itself is thin, so that it breaks like one.
    /// </summary>
    public static Model Gift(float width, float height, Colour paper, Colour ribbon)
    {
        // The thickness of the lid, on its top and on its rim.
        const float Lid = 0.006f;
        // The thickness of the ribbon, half of which sinks into the lid.
        const float Band = 0.004f;
        // The lid's rim goes round the outside of the box, so it adds its thickness twice: a width
        // of 0.18 gives 0.192 over all. Its top plate is half sunk into the box, which puts the
        // top at 0.153 for a height of 0.15.
        var (over, top, tape) = (width + 2 * Lid, height + Lid / 2, width / 6);
        // Where the two ribbons cross on the lid, the second lies 0.2 mm lower, so that their
        // upper faces don't share a plane and flicker. The loops and ends are modelled for one
        // side and mirrored by Paired.
        return new Model()
            .Solid(Box(width, height, width, round: 0.006f), Patterns.Wrapping(paper))
            .Add(
                Box(over, height / 4, Lid, round: 0.002f).At(0, height * 0.76f, width / 2 + Lid / 2).Around(4),
                paper.Lighter(0.2f)
            )
            .Add(Box(over, Lid, over, round: 0.003f).At(y: top - Lid), paper.Lighter(0.2f))
            .Add(Box(tape, top, Band, round: 0.0015f).At(z: over / 2).Around(4), ribbon)
            .Add(Box(tape, Band, over + Band, round: 0.0015f).At(y: top - Band / 2), ribbon)
            .Add(Box(over + Band, Band, tape, round: 0.0015f).At(y: top - Band / 2 - 0.0002f), ribbon)
            .Add(RibbonLoop(width * 0.3f, tape * 0.8f).Turned(z: 22).At(y: top).Paired(), ribbon)
            .Add(RibbonEnd(width * 0.36f, tape * 0.7f).Turned(y: 35).At(y: top + 0.001f).Paired(), ribbon.Darker(0.05f))
            .Add(Blob(tape * 0.75f, tape * 0.6f, tape * 0.85f, squareness: 0.4f).At(y: top), ribbon.Darker(0.08f));
    }

    /// <param name="gift">Comes out when it bursts: yarn, if nothing else.</param>
    public static Prop Present(Colour? paper = null, Prop? gift = null)
    {
        var present = Prop.Named("Present")
            .Looks(Gift(0.18f, 0.15f, paper ?? Palette.Plum, Palette.Lemon))
            // So light that a swipe bursts it on whatever is near.
            .Body(mass: 0.25f, InteractionObject.BulkBox)
            .Grabbable()
            .Breaks(into: 7, inside: Patterns.TornCard, wall: 0.004f, seam: GiftSeam);
        gift ??= CatThings.Yarn();
        // Tucked in 3 cm above the bottom and switched off, so that it is neither seen nor bumped
        // into while the present is whole.
        gift.Under(present, new(0, 0.03f, 0)).SceneObject.SetActive(false);
        // Needs the call to Breaks above, which sets up the breaking.
        var breakable = present.Get<Breakable>();
        // Joins the gift to the pieces that are already listed, so that it is let go along with
        // them. It goes in by its rigidbody, so a gift must have one.
        breakable._partsOfBreakable = [.. breakable._partsOfBreakable, gift.Rigidbody];
        return present;
    }

    /// <summary>Half a bow, to the right of its knot.</summary>
    private static Shape RibbonLoop(float length, float breadth)
    {
        const int Bends = 14;
        const float Cloth = 0.0022f;
        // A closed outline: the first 14 points follow the outside of the cloth, the last 14 come
        // back along its inside.
        var line = new (float X, float Y)[Bends * 2];
        for (var i = 0; i < Bends; i++)
        {
            // Goes from 0.06 to 1.94 half turns rather than from 0 to 2, so that the two ends stop
            // short of meeting at the knot.
            var (sin, cos) = float.SinCosPi(0.06f + 1.88f * i / (Bends - 1));
            // The square root pinches the loop towards the knot and leaves it round at the far
            // end: at a quarter turn x is half the length and y is 0.36 * 0.707 = 0.25 of it. The
            // matching inner point is shifted by the cloth's thickness on both axes and stored
            // from the end backwards: 0 pairs with 27, 13 with 14.
            var (x, y) = (length * (1 - cos) / 2, length * 0.36f * sin * MathF.Sqrt((1 - cos) / 2));
            (line[i], line[^(i + 1)]) = ((x, y), (x - Cloth * MathF.Sign(-cos), y - Cloth * MathF.Sign(sin)));
        }
        return Extrusion(line, breadth);
    }

    /// <summary>With a notch, as it is cut so that it doesn't fray.</summary>
    private static Shape RibbonEnd(float length, float breadth) =>
        Slab(
            [
                (0, -breadth / 3),
                (length, -breadth / 2),
                (length - breadth / 2, 0),
                (length, breadth / 2),
                (0, breadth / 3),
            ],
            0.002f
        );

    /// <summary>What is printed on a box from the fishmonger's.</summary>
    private static ImageTexture Stamp =>
        Sketch.Paint(
            nameof(Stamp),
            256,
            128,
            page =>
                page.Border(2, 2, Palette.Brick, round: 4)
                    .Fish(30, 25, 19, Palette.Brick)
                    .Path("M62 40 V22 H56 L66 9 L76 22 H70 V40 Z M80 40 V22 H74 L84 9 L94 22 H88 V40 Z", Palette.Brick)
                    // Ink that didn't take everywhere.
                    .Cut(gaps => gaps.Scatter(160, 2, gap => gap.Oval(0, 0, 0.9f, 0.5f, Palette.Ink)))
        );

    /// <summary>
    /// The tape is a single box, 3 mm deeper than the carton and 1.5 mm above it, so it shows on
    /// the top and hangs down front and back by 0.3 of the height. The arrows are drawn 1.9 units
    /// high and scaled by height * 0.15: on a height of 0.2 they are 57 mm tall.
    /// </summary>
    private static Model Taped(float width, float height, float depth) =>
        new Model()
            .Solid(Box(width, height, depth, round: 0.008f), Patterns.Corrugated(Palette.Cardboard))
            .Add(Box(0.06f, height * 0.3f, depth + 0.003f, round: 0.008f).At(y: height * 0.7f + 0.0015f), Palette.Linen)
            .Add(Label(width, height, depth), Palette.China)
            .Add(Address(width, height, depth), Palette.Slate)
            .Add(
                Extrusion([(-0.3f, 0), (0.3f, 0), (0.3f, 1), (0.7f, 1), (0, 1.9f), (-0.7f, 1), (-0.3f, 1)], 0.02f)
                    .Scaled(height * 0.15f)
                    .At(-width * 0.28f, height * 0.2f, -depth / 2)
                    .Row(2, x: height * 0.24f),
                Palette.Tomato
            );

    /// <summary>Three lines on the label.</summary>
    private static Shape Address(float width, float height, float depth) =>
        Card(width * 0.2f, height * 0.02f)
            .Row(3, x: width * 0.012f, y: height * 0.06f)
            .At(width * 0.25f, height * 0.35f, -depth / 2 - 0.002f);

    /// <summary>
    /// Sits 1 mm off the front, and the lines of Address 2 mm, so that they are drawn over it. Both
    /// are placed by the same fractions of the box, and must be given the same sizes to stay
    /// together.
    /// </summary>
    private static Shape Label(float width, float height, float depth) =>
        Card(width * 0.28f, height * 0.26f).At(width * 0.26f, height * 0.35f, -depth / 2 - 0.001f);
}
