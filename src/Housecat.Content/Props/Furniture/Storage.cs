/*
 * Builds the furniture that holds things, each piece as a Model in metres wrapped in a Prop that
 * stays where it is put. Open pieces are made of solid boards with room between them, so that a
 * cat and its loot fit in. Closed ones start from Carcass, whose single solid block fills them
 * from floor to top, and then get doors and drawer fronts that are only seen, hung at -depth / 2,
 * as the front faces -Z. Add and WithLedge change what they are called on, which is why loops can
 * drop their results. Ledge heights come from the same numbers as the boards and have to change
 * with them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Shelves, cupboards and what else things are kept in. Their doors and drawers are only for show.</summary>
public static class Storage
{
    /// <summary>
    /// How thick a board is. Shapes are placed by their underside, so a board whose top is to be at
    /// some height is put this much lower.
    /// </summary>
    private const float Board = 0.035f;
    /// <summary>
    /// Where the body of a piece begins, above its plinth or bun feet. In a bookcase it is also the
    /// height of the lowest ledge.
    /// </summary>
    private const float Feet = 0.1f;

    /// <summary>One jump high. Its ledge is its lid.</summary>
    /// <param name="hasTravelled">Stickers on its front tell where to.</param>
    public static Prop Trunk(Colour? paint = null, bool hasTravelled = true)
    {
        // The solid box ends here, and so does the ledge. The brass corners rise 0.004 higher, but
        // are only seen.
        const float Height = 0.46f;
        const float Corner = 0.06f;
        // How far the brass corners stand out on all sides. Along the width their centre is at
        // 0.45 + 0.004 - 0.03 = 0.424, which puts the outer face at 0.454. Upwards, two rows 0.408
        // apart round a middle of 0.2 reach from -0.004 to 0.464.
        const float Proud = 0.004f;
        var colour = paint ?? Palette.Navy;
        var model = new Model()
            .Solid(Box(0.9f, Height, 0.46f, round: 0.03f), Patterns.Weave(colour, 0.07f))
            .Add(Block(0.908f, 0.025f, 0.468f).At(y: 0.31f), colour.Darker(0.3f))
            .Add(Box(0.07f, Height + 0.002f, 0.472f, round: 0.02f).Row(2, x: 0.52f), Palette.Oak)
            .Add(
                Box(Corner, Corner, Corner, round: 0.016f)
                    .AtCorners(0.45f + Proud - Corner / 2, 0.23f + Proud - Corner / 2)
                    .Row(2, y: Height + Proud * 2 - Corner)
                    .At(y: (Height - Corner) / 2),
                Palette.Brass.Glossy()
            )
            .Add(
                Dome(0.008f, sides: 10).Facing().Row(2, x: 0.52f).Row(3, y: 0.13f).At(0, 0.17f, -0.236f),
                Palette.Brass.Glossy()
            )
            .Add(Block(0.014f, 0.05f, 0.03f).Row(2, z: 0.19f).At(0.455f, 0.2f).Paired(), Palette.Brass)
            .Add(
                Tube(
                        [(0, 0, -0.095f), (0.026f, -0.03f, -0.06f), (0.026f, -0.03f, 0.06f), (0, 0, 0.095f)],
                        0.009f,
                        steps: 2,
                        sides: 6
                    )
                    .At(0.458f, 0.23f)
                    .Paired(),
                Palette.Oak
            );
        // The card floats 0.0015 before the front and, at 0.42 wide, fits between the straps,
        // whose inner edges are at 0.225 on either side. It is twice as wide as high, like the 768
        // by 384 picture, so circles stay round.
        if (hasTravelled)
            model.Add(
                Card(0.42f, 0.21f).At(0, 0.15f, -0.2315f),
                Materials.CutOut(Sketch.Paint("Travel stickers", 768, 384, DrawStickers))
            );
        return Prop.Named("Trunk").Looks(model).Fixed().WithLedge(Height);
    }

    /// <summary>From where it has been.</summary>
    private static void DrawStickers(Sketch page) =>
        page.At(
                23,
                25,
                alps =>
                    alps.Circle(0, 0, 21, Palette.Cream)
                        .Circle(0, 0, 18.5f, Palette.SkyBlue)
                        .Path("M-17.5 6 L-7 -9 L-1 0 L6 -11 L17.5 6 Q12 18.5 0 18.5 T-17.5 6 Z", Palette.Slate)
                        .Path("M-10.5 -4 L-7 -9 L-3.6 -4 L-7 -2 Z M1.4 -4 L6 -11 L10.2 -4 L6 -1.5 Z", Palette.China)
                        .Text("The Alps", 0, 11, 5.6f, Palette.China, maxWidth: 26),
                turn: -9
            )
            .At(
                75,
                26,
                bay =>
                    bay.Box(-22, -14, 44, 28, Palette.Cream, 4)
                        .Box(-20, -12, 40, 24, Palette.Coral, 3)
                        .Text("Sardine Bay", 0, -5, 7, Palette.China, maxWidth: 36)
                        .Oval(-1, 5, 9, 4, Palette.Navy)
                        .Path("M6 5 L14 0.5 L14 9.5 Z", Palette.Navy)
                        .Circle(-5.5f, 4, 0.9f, Palette.China),
                turn: 7
            );

    /// <summary>Its ledge is the wool inside.</summary>
    public static Prop KnittingBasket() =>
        Prop.Named("Knitting basket")
            .Looks(
                new Model()
                    .Add(
                        Vessel([(0.15f, 0), (0.18f, 0.05f), (0.2f, 0.1f), (0.21f, 0.2f)], wall: 0.015f, sides: 24)
                            .Mapped(uv => uv * new Vector2(6, 5)),
                        Patterns.Wicker(Palette.Cardboard)
                    )
                    .Add(
                        Torus(0.204f, 0.014f, sides: 28).Mapped(uv => uv * new Vector2(16, 1)).At(y: 0.2f),
                        Patterns.Yarn(Palette.Cardboard)
                    )
                    .Add(CatThings.Wound(0.085f, Palette.Lavender, isBedded: true), new Vector3(0.09f, 0.15f, 0))
                    .Add(
                        CatThings.Wound(0.085f, Palette.Coral, isBedded: true),
                        new Vector3(-0.045f, 0.15f, 0.078f),
                        turn: 120
                    )
                    .Add(
                        CatThings.Wound(0.085f, Palette.Butter, isBedded: true),
                        new Vector3(-0.045f, 0.15f, -0.078f),
                        turn: 240
                    )
                    .Add(
                        Rod(new(0.03f, 0.15f, 0.1f), new(0.11f, 0.45f, 0.16f), 0.005f, sides: 8).Paired(),
                        Palette.Teal
                    )
                    .Add(Sphere(0.011f, sides: 10).At(0.11f, 0.45f, 0.16f).Paired(), Palette.Mustard)
                    .Solid(Block(0.32f, 0.22f, 0.32f))
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0.22f);

    public static Prop CoatStand()
    {
        // Four hooks stand a quarter turn apart. The coat hangs on the one in front, the hat on
        // the one towards +X. Only the post is solid, so a cat walks over the foot and through the
        // coat.
        var model = new Model()
            .Add(
                Lathe([
                    (0.2f, 0),
                    (0.19f, 0.03f),
                    (0.04f, 0.08f),
                    (0.022f, 0.2f),
                    (0.022f, 1.7f),
                    (0.04f, 1.74f),
                    (0, 1.78f),
                ]),
                Palette.Walnut
            )
            .Add(Tube([(0, 1.5f, 0), (0, 1.52f, -0.12f), (0, 1.64f, -0.17f)], 0.012f).Around(4), Palette.Walnut)
            .Add(Coat(Palette.Plum), new Vector3(0, 1.54f, -0.11f))
            .Add(
                Lathe([(0.17f, 0), (0.09f, 0.02f), (0.08f, 0.09f), (0, 0.11f)])
                    .TwoSided()
                    .Turned(z: -35)
                    .At(0.16f, 1.62f),
                Palette.Butter
            )
            .Solid(Block(0.1f, 1.7f, 0.1f));
        // No ledge here: there is nothing solid on it that is wide enough to stand on.
        return Prop.Named("Coat stand").Looks(model).Fixed();
    }

    /// <summary>It hangs from its collar at the origin, in folds that a cat below looks up into.</summary>
    private static Model Coat(Colour cloth)
    {
        // The body gets four sides to a fold, 10 degrees each, enough for a wave to rise and fall.
        // With fewer the folds would flatten out.
        const int Folds = 9;
        var (weave, lining) = (Patterns.Weave(cloth), cloth.Darker(0.45f));
        // The profile starts inside, at the middle of the lining, goes down to the hem at -0.99
        // and then up the outside to the collar. That leaves a hollow 0.13 deep for whoever looks
        // up from below.
        var body = Lathe(
                [
                    (0, -0.86f),
                    (0.19f, -0.965f),
                    (0.2f, -0.99f),
                    (0.185f, -0.72f),
                    (0.165f, -0.4f),
                    (0.165f, -0.16f),
                    (0.13f, -0.06f),
                    (0.05f, 0),
                ],
                Folds * 4
            )
            .Warped(at =>
            {
                // Folds deepen on the way down: none at -0.1, half at -0.45, all at -0.8, where
                // the radius swings between 0.87 and 1.13 of itself.
                var fold = 1 + 0.13f * FoldAt(at) * Scalar.InverseLerp(-0.1f, -0.8f, at.Y);
                // Depth is cut to 0.55 so that the coat hangs flat, but only after the fold was
                // taken from the angle on the round shape.
                return new Vector3(at.X * fold, at.Y, at.Z * fold * 0.55f);
            });
        // It narrows from 0.05 at the shoulder to 0.042 at the wrist, just inside the cuff of
        // 0.0455 that covers its end.
        var sleeve = Tube(
            [new(0.135f, -0.075f, 0), new(0.205f, -0.3f, -0.01f), new(0.215f, -0.66f, -0.035f)],
            along => 0.05f - 0.008f * along
        );
        // The darkest shade is picked by height alone. Of the heights in the profile only -0.86
        // and -0.965 fall within it, and those belong to the lining; a new point of the outer
        // cloth in that range would turn dark too. Elsewhere only hollows darken, and more so
        // lower down: at -0.4 the deepest point gets 0.27, a crest nothing.
        return new Model()
            .Add(
                body,
                weave,
                at =>
                    Colour.White.Darker(
                        at.Y is > -0.98f and < -0.8f
                            ? 0.6f
                            : MathF.Max(-FoldAt(at), 0)
                                * Scalar.Lerp(0.12f, 0.42f, Scalar.InverseLerp(-0.1f, -0.7f, at.Y))
                    )
            )
            .Add(sleeve.Paired(), weave.Darker(0.1f))
            .Add(Cylinder(0.0455f, 0.05f, round: 0.008f).At(0.215f, -0.68f, -0.033f).Paired(), lining)
            .Add(Torus(0.052f, 0.02f).Scaled(1, 1.3f, 1).Turned(x: -12).At(y: -0.012f), weave.Darker(0.25f))
            .Add(Box(0.012f, 0.82f, 0.012f, 0.005f).Turned(x: 2).At(0.02f, -0.93f, -0.103f), lining)
            .Add(Box(0.1f, 0.03f, 0.02f, 0.006f).Turned(z: 6).At(0.095f, -0.56f, -0.088f).Paired(), weave.Darker(0.3f))
            .Add(
                Dome(0.015f, sides: 12).Scaled(1, 0.6f, 1).Facing().Row(4, y: 0.16f).At(-0.012f, -0.44f, -0.1f),
                Palette.Brass
            );

        // From -1 in the hollow between two folds to 1 on a fold.
        static float FoldAt(Vector3 at) => MathF.Sin(MathF.Atan2(at.X, at.Z) * Folds);
    }

    /// <summary>Its ledges are its shelves and then its top. The cat can climb it.</summary>
    public static Prop Bookcase(float width = 1, int shelves = 4, Colour? wood = null)
    {
        const float Depth = 0.34f;
        const float Spacing = 0.42f;
        // Four shelves give 0.1 + 4 * 0.42 = 1.78. The plinth serves as the lowest shelf and the
        // top closes the last bay, so only shelves - 1 boards are put between them.
        var (grain, height) = (Patterns.Wood(wood ?? Palette.Oak), Feet + shelves * Spacing);
        // The row is centred on its position, so the three boards of a bookcase with four shelves
        // have their tops at 0.52, 0.94 and 1.36, just where the ledges go.
        var model = new Model()
            .Solid(Box(Board, height - Board, Depth).At(x: (width - Board) / 2).Paired(), grain)
            .Solid(
                Block(width - Board, height - Board, 0.02f).At(z: Depth / 2 - 0.012f),
                Patterns.Boards(Palette.Sage.Darker(0.25f))
            )
            .Solid(Box(width - Board, Feet, Depth - 0.004f), grain.Darker(0.1f))
            .Solid(
                Box(width - Board, Board, Depth - 0.004f)
                    .At(y: Feet - Board + shelves * Spacing / 2)
                    .Row(shelves - 1, y: Spacing),
                grain
            )
            .Add(Box(width + 0.05f, 0.055f, Depth + 0.02f, round: 0.02f).At(0, height - 0.055f, -0.01f), grain)
            .Solid(Block(width, 0.055f, Depth).At(y: height - 0.055f));
        // What claws hold is one sheet over the whole front, 0.02 thick, with its outer face level
        // with the shelves' sides at z -0.17.
        var bookcase = Prop.Named("Bookcase")
            .Looks(model)
            .Fixed()
            .Climbable(across: Block(width, height, 0.02f).At(z: 0.01f - Depth / 2));
        // One round more than there are shelves, because the last ledge is the top: 0.1, 0.52,
        // 0.94, 1.36 and 1.78.
        for (var level = 0; level <= shelves; level++)
            bookcase.WithLedge(Feet + level * Spacing, z: -0.02f);
        return bookcase;
    }

    /// <summary>
    /// Its two shelves are as low as a cat looks, and open on both sides: what a swipe pushes in at one falls out at
    /// the other.
    /// </summary>
    public static Prop BookRack(float width = 0.75f, Colour? wood = null)
    {
        const float Depth = 0.24f;
        // The height of the lower shelf's top, not of its underside. Both boards are placed as a
        // centred row, at 0.045 and 0.375, so that their tops meet the ledges at 0.08 and 0.41.
        const float Lowest = 0.08f;
        const float Spacing = 0.33f;
        var grain = Patterns.Wood(wood ?? Palette.Honey);
        // The arch is drawn facing the viewer and a board thick, so it takes a quarter turn to
        // stand across the end of the rack.
        var end = Extrusion(Contours.Arch(Depth, 0.58f, Depth * 0.4f), Board, bevel: 0.006f).Turned(y: 90);
        var model = new Model()
            .Solid(end.At(x: (width - Board) / 2).Paired(), grain)
            .Solid(
                Box(width - 2 * Board, Board, Depth - 0.03f).At(y: Lowest - Board + Spacing / 2).Row(2, y: Spacing),
                grain.Darker(0.1f)
            );
        return Prop.Named("Book rack").Looks(model).Fixed().WithLedge(Lowest).WithLedge(Lowest + Spacing);
    }

    /// <summary>Its origin is the middle of its top, so it hangs at the height that things stand at.</summary>
    public static Prop WallShelf(float width = 0.9f, float depth = 0.26f, Colour? wood = null)
    {
        // A right angle with arms of 0.17, hollowed by an arc of 0.148 round the far corner, which
        // leaves tips of 0.022.
        var bracket = Extrusion(
            [(0, 0), (0.17f, 0), (0.17f, -0.022f), .. Contours.Arc(0.148f, 90, 180, 9, 0.17f, -0.17f), (0, -0.17f)],
            0.026f,
            bevel: 0.004f
        );
        // The board hangs below y 0 so that its top is the origin. The quarter turn points the
        // brackets forward from the back edge, so a depth under 0.17 would let them stick out in
        // front.
        var model = new Model()
            .Solid(Box(width, Board, depth).At(y: -Board), Patterns.Wood(wood ?? Palette.Honey))
            .Add(bracket.Turned(y: 90).At(width / 2 - 0.13f, -Board, depth / 2).Paired(), Palette.China);
        return Prop.Named("Shelf").Looks(model.Floating()).Fixed().WithLedge(0);
    }

    public static Prop Sideboard(float width = 1.4f, Colour? paint = null)
    {
        const float Height = 0.85f;
        const float Depth = 0.45f;
        // As many bays of at least 0.42 as fit, but never under two: 1.4 gives 3, and 0.7 would
        // give 1 and so gets 2.
        var (colour, bays) = (paint ?? Palette.PowderBlue, Math.Max(2, (int)(width / 0.42f)));
        var (model, bay) = (Carcass(width, Height, Depth, colour, Palette.Honey), (width - 0.06f) / bays);
        for (var i = 0; i < bays; i++)
        {
            // Centres the bays on 0. Dividing by 2f keeps the half that an even count needs: two
            // bays stand at -0.5 and 0.5 of a bay, three at -1, 0 and 1.
            var x = (i - (bays - 1) / 2f) * bay;
            // Knobs change sides from door to door, so that the first two meet in the middle like
            // a pair. The door ends at 0.61 and the drawer runs from 0.635 to 0.775, under the
            // body's end at 0.815; these figures are made for this Height and do not follow it.
            model
                .Add(
                    Fittings.PanelledDoor(bay - 0.025f, 0.47f, colour, knobSide: i % 2 == 0 ? 1 : -1),
                    new Vector3(x, Feet + 0.04f, -Depth / 2)
                )
                .Add(Fittings.DrawerFront(bay - 0.025f, 0.14f, colour), new Vector3(x, Feet + 0.535f, -Depth / 2));
        }
        return Prop.Named("Sideboard").Looks(model).Fixed().WithLedge(Height);
    }

    public static Prop ChestOfDrawers(float width = 0.9f, int drawers = 4, Colour? wood = null, float drawer = 0.19f)
    {
        const float Depth = 0.44f;
        // The height follows from the drawers, and the ledge with it: four of 0.19 give 0.93, the
        // two of the bedside table 0.5. The spare 0.07 leaves 0.03 under the lowest front and,
        // whatever the count, 0.025 between the topmost and the end of the body.
        var (colour, height) = (wood ?? Palette.Honey, Feet + drawers * drawer + 0.07f);
        var model = Carcass(width, height, Depth, colour, colour);
        for (var i = 0; i < drawers; i++)
            model.Add(
                Fittings.DrawerFront(width - 0.08f, drawer - 0.02f, colour.Lighter(0.12f)),
                new Vector3(0, Feet + 0.03f + i * drawer, -Depth / 2)
            );
        return Prop.Named("Chest of drawers").Looks(model).Fixed().WithLedge(height);
    }

    /// <summary>One jump high.</summary>
    public static Prop BedsideTable() =>
        ChestOfDrawers(width: 0.45f, drawers: 2, drawer: 0.165f).Renamed("Bedside table");

    public static Prop Wardrobe(float width = 1.15f, Colour? paint = null)
    {
        // A cat walks on to it from the top of a bookcase.
        const float Height = 1.92f;
        const float Depth = 0.58f;
        var colour = paint ?? Palette.Sage;
        // The drawer front fills 0.14 to 0.36, and the doors above it 0.39 to 1.87, just short of
        // the body's end at 1.885.
        var model = Carcass(width, Height, Depth, colour, Palette.Cream)
            .Add(Fittings.DrawerFront(width - 0.1f, 0.22f, colour), new Vector3(0, Feet + 0.04f, -Depth / 2));
        // Each door's inner edge ends 0.01 from the middle at any width, as width / 4 cancels out.
        // The negated side puts both knobs at that gap.
        foreach (var side in new[] { -1, 1 })
            model.Add(
                Fittings.PanelledDoor(width / 2 - 0.06f, 1.48f, colour, -side),
                new Vector3(side * (width / 4 - 0.02f), Feet + 0.29f, -Depth / 2)
            );
        return Prop.Named("Wardrobe").Looks(model).Fixed().WithLedge(Height);
    }

    /// <summary>
    /// Feet and body each run 0.005 into what lies on them, so no slit shows. The solid block
    /// reaches down to the floor, so nothing gets lost between the feet. It is level with the body
    /// at the back, to stand against a wall, and 0.04 proud in front, like the top, which covers
    /// the fronts that callers hang there.
    /// </summary>
    private static Model Carcass(float width, float height, float depth, Colour body, Colour top) =>
        new Model()
            .Add(Fittings.BunFoot(Feet + 0.005f).AtCorners(width / 2 - 0.07f, depth / 2 - 0.07f), Palette.Walnut)
            .Add(Box(width, height - Feet - Board, depth).At(y: Feet), body.Darker(0.14f))
            .Add(
                Fittings.Flanks(width, height - Feet - Board, depth, Patterns.Wood(body.Darker(0.07f))),
                new Vector3(0, (height + Feet - Board) / 2, 0)
            )
            .Add(
                Box(width + 0.05f, 0.04f, depth + 0.04f, round: 0.016f).At(0, height - 0.04f, -0.02f),
                Patterns.Wood(top)
            )
            .Solid(Block(width + 0.04f, height, depth + 0.04f).At(z: -0.02f));
}
