/*
 * Makes the signs, pictures, door and awning of a butcher's shop, with their lettering drawn into
 * pictures on thin cards. The cards stand a few millimetres in front of the boards behind them,
 * towards negative z, so that the two surfaces do not coincide. The grimy notice and the open or
 * closed sign are built in two stages: a fixed parent first, then a part under it with its own
 * physics and components. Both return the parent, which carries the rest along. The others add no
 * components here, and the street door does not open.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What the butcher tells his customers.</summary>
public static class ShopSigns
{
    /// <summary>A notice that nobody has wiped for years. It takes a sponge to read it.</summary>
    public static Prop GrimyNotice(string text)
    {
        // The size of the readable part. The card, its collision block, the margins of the wooden
        // board and the proportions of the lettering all come from these two, so the text is not
        // stretched when they change.
        const float Width = 0.56f,
            Height = 0.3f;
        // The clean backing, with its heading above the notice. It is a prop of its own so that
        // the dirt, the detector and the tag below apply to the text alone, and the heading can be
        // read from the start.
        var board = Prop.Named("Notice board")
            .Looks(
                new Model()
                    .Add(
                        Box(Width + 0.07f, Height + 0.13f, 0.024f, 0.008f).Centred().At(0, 0.03f, 0.01f),
                        Palette.Walnut
                    )
                    .Add(
                        Card(0.44f, 0.065f).At(0, Height / 2 + 0.045f, -0.004f),
                        Pictures.Sign("PLEASE READ", Palette.Ink, Palette.Brass, aspect: 6.8f)
                    )
                    .Floating()
            )
            .Fixed();
        // The text is drawn in full and a coat of soil lies over it, so cleaning uncovers it and
        // nothing has to be swapped. The detector has a threshold of 0.45 with its check inverted,
        // and on completion it paints the whole surface in a colour with zero alpha. The last
        // patches therefore need no scrubbing.
        board
            .Part(
                "Grimy notice",
                new Model()
                    .Solid(Block(Width, Height, 0.02f).Centred())
                    .Add(
                        Card(Width, Height).At(z: -0.008f),
                        Pictures.Sign(text, Palette.OxBlood, Palette.China, Width / Height)
                    )
                    .Floating()
            )
            .Fixed()
            .Paintable(resolution: 128, coat: Palette.Soil.Lighter(0.25f))
            .With(
                new PaintableProgressDetector
                {
                    _progressThreshold = 0.45f,
                    _invertCheck = true,
                    _paintAllOnComplete = true,
                    _colorOnComplete = new Colour(0, 0, 0, 0),
                }
            )
            .Tagged<GrimyNoticeTag>();
        // The chain above ends on the notice, so the board is returned by name. Placing it places
        // the notice too.
        return board;
    }

    /// <summary>
    /// It reads "Closed" until it is used or swiped. It stays stiff until its scene point has been applied.
    /// </summary>
    public static Prop OpenOrClosed()
    {
        // The board's size, the height of its middle, the distance of each post from the centre,
        // and the height of the posts. The board must be able to turn between them: it reaches
        // 0.22 from the pivot, and the posts begin at 0.29 - 0.016 = 0.274. Its lower edge, at 0.4
        // - 0.14 = 0.26, clears the rail at 0.16.
        const float Width = 0.44f,
            Height = 0.28f,
            Middle = 0.4f,
            Post = 0.29f,
            Top = 0.64f;

        // The board notices only its origin moving, so that is a little off the pivot.
        const float OffPivot = 0.02f;

        // The part that never turns. Its thin brass rod runs up the middle, on the line that the
        // board turns about, and with a radius of 0.007 it is hidden inside a board that is 0.0125
        // thick on either side of that line.
        var stand = Prop.Named("Shop sign")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.016f, Top).At(Post).Paired(), Palette.Forest)
                    .Add(Box(0.06f, 0.035f, 0.34f).At(Post).Paired(), Palette.Forest)
                    .Add(
                        Tube(
                            [
                                (-Post, Top - 0.01f, 0),
                                (-0.2f, Top + 0.1f, 0),
                                (0.2f, Top + 0.1f, 0),
                                (Post, Top - 0.01f, 0),
                            ],
                            0.015f
                        ),
                        Palette.Forest
                    )
                    .Add(Rod(new(-Post, 0.16f, 0), new(Post, 0.16f, 0), 0.012f), Palette.Forest)
                    .Add(Rod(new(0, 0.16f, 0), new(0, Top + 0.13f, 0), 0.007f), Palette.Brass)
                    .Add(Sphere(0.028f).At(y: Top + 0.16f), Palette.Brass)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        // Holds what belongs to the sign and yet must not turn with the board: the facing to aim
        // for and the component that knows the board.
        var sign = stand.Holder("Pivot");
        // Lies 1 mm in front of the board, whose surface is at 0.0125. A half turn about the
        // upright axis takes the same card to the back, 1 mm clear there as well.
        var face = Card(Width - 0.03f, Height - 0.03f).At(z: -0.0135f);
        // The part's origin is 0.02 to the side of the pivot and its shapes are shifted back by as
        // much, so the board still looks centred. A half turn then carries the origin from 0.02 to
        // -0.02, which is a movement that can be noticed. The card for the back is turned before
        // it is shifted; the other way round, the shift would be mirrored and the lettering would
        // sit 0.04 off.
        var panel = sign.Part(
                "Sign board",
                new Model()
                    .Solid(Box(Width, Height, 0.025f).Centred().At(-OffPivot), Palette.Oak)
                    .Add(face.At(-OffPivot), Pictures.Sign("CLOSED", Palette.China, Palette.Tomato, Width / Height))
                    .Add(
                        face.Turned(y: 180).At(-OffPivot),
                        Pictures.Sign("OPEN", Palette.China, Palette.Leaf, Width / Height)
                    )
                    .Floating(),
                new(OffPivot, Middle, 0)
            )
            .Loose(mass: 2, InteractionObject.None, SurfaceMaterial.Wood)
            .Outlined()
            .With(new BoardTurner { _stand = sign.Transform });
        (panel.Rigidbody.IsKinematic, panel.Rigidbody.AngularDrag, panel.Marker.CanBeMouthGrabbed) = (true, 6, false);
        // The anchor undoes the offset, which puts the hinge back on the brass rod: 0.02 - 0.02 =
        // 0. As the main axis points up, locking the other two angles and all linear motion leaves
        // the turn about the vertical as the one not locked here. The board begins kinematic, so
        // until that is lifted a push does not move it in spite of the joint.
        panel.With(
            new SixAxisJoint
            {
                Anchor = Vector3.Left * OffPivot,
                Axis = Vector3.Up,
                SecondaryAxis = Vector3.Forward,
                LinearMotion = AxisMotion.Locked,
                AngularYMotion = AxisMotion.Locked,
                AngularZMotion = AxisMotion.Locked,
            }
        );
        // The target facing is a half turn from the start, because "OPEN" is on the back of the
        // board. The point belongs to the holder and not to the board, so it stays put while the
        // board swings towards it.
        sign.With(
                new WellcomeBoard
                {
                    openPoint = sign.Point("Open facing", rotation: Quaternion.Euler(0, 180, 0)),
                    physicPanel = panel.Transform,
                }
            )
            .Tagged<WellcomeBoardTag>();
        // The holder and the board both hang below the stand, so this one prop is the whole sign.
        return stand;
    }

    /// <summary>A slate for a wall, with what is on offer.</summary>
    public static Prop PriceList() =>
        WallArt
            .Painting(
                Sketch.Paint(
                    nameof(PriceList),
                    256,
                    256,
                    page =>
                        page.Fill(Palette.Charcoal)
                            .Text("TODAY", 50, 14, 14, Palette.Lemon)
                            .Line(22, 24, 78, 24, Palette.China)
                            .Text("Sausages  $3", 50, 35, 10, Palette.China)
                            .Text("Steak  $9", 50, 49, 10, Palette.China)
                            .Text("Salmon  $12", 50, 63, 10, Palette.Pink)
                            .Text("Scraps  NO", 50, 77, 10, Palette.China)
                            .Fish(50, 90, 8, Palette.SkyBlue)
                ),
                width: 0.8f,
                Palette.Oak
            )
            .Renamed("Price list");

    /// <summary>The same man every time. It is solid, so that eggs break on it.</summary>
    public static Prop ButcherOfTheMonth(string month = "May", Colour? ground = null)
    {
        // Coordinates are hundredths of the picture's width, so at 160 by 200 pixels y runs from 0
        // to 125, and the brass caption fills the last 21. Later shapes cover earlier ones, so the
        // order matters: the ears are centred on the edge of the face, at 24 and 76, and the face
        // then hides their inner halves. With no ground given, it is powder blue.
        var picture = Sketch.Paint(
            (nameof(ButcherOfTheMonth), month),
            160,
            200,
            page =>
                page.Fill(ground ?? Palette.PowderBlue)
                    .Oval(50, 108, 40, 30, Palette.China)
                    .Box(32, 84, 36, 30, Palette.OxBlood, 4)
                    .Circle(24, 56, 6, Palette.Skin)
                    .Circle(76, 56, 6, Palette.Skin)
                    .Oval(50, 56, 26, 28, Palette.Skin)
                    .Box(34, 16, 32, 16, Palette.Butter, 2)
                    .Box(34, 26, 32, 6, Palette.Tomato)
                    .Box(22, 31, 56, 4, Palette.Butter, 2)
                    .Circle(40, 50, 3, Palette.Ink)
                    .Circle(60, 50, 3, Palette.Ink)
                    .Path("M50 62 Q36 56 26 66 Q38 76 50 68 Q62 76 74 66 Q64 56 50 62 Z", Palette.Charcoal)
                    .Circle(50, 59, 5.5f, Palette.Coral)
                    .Box(0, 104, 100, 21, Palette.Brass)
                    .Text($"Best butcher, {month}", 50, 115, 9.5f, Palette.Ink)
        );
        // The picture is 0.48 wide and, by its proportions, 0.6 tall. The plain block is 0.08
        // larger both ways, so that the frame is solid too.
        return Prop.Named("Portrait")
            .Looks(
                WallArt.Framed(picture, 0.48f, Palette.Walnut).Solid(Block(0.56f, 0.68f, 0.03f).Centred()).Floating()
            )
            .Fixed();
    }

    /// <summary>Only for show: the glazed door to the street.</summary>
    public static Prop StreetDoor(string founded = "1900") =>
        Prop.Named("Shop door")
            .Looks(
                Joinery
                    .Frame(1.05f, 2.15f, Palette.Steel)
                    .Solid(Box(1.05f, 2.15f, 0.06f), Patterns.Wood(Palette.Forest))
                    .Add(Box(0.85f, 1.15f, 0.07f).At(y: 0.85f), Palette.China)
                    .Add(Card(0.77f, 1.07f).At(0, 1.425f, -0.037f), Pictures.Cottage)
                    .Add(
                        Card(0.62f, 0.2f).At(0, 1.8f, -0.04f),
                        Pictures.Sign($"Est. {founded}", Palette.OxBlood, Palette.Cream, 3)
                    )
                    .Add(Card(0.4f, 0.46f).At(0.22f, 0.51f, -0.031f).Paired(), Palette.Forest.Darker(0.35f))
                    .Add(
                        Box(0.37f, 0.43f, 0.08f, 0.02f).At(0.22f, 0.295f).Paired(),
                        Patterns.Wood(Palette.Forest.Lighter(0.15f))
                    )
                    .Add(Box(0.95f, 0.2f, 0.07f, 0.006f).At(y: 0.03f), Palette.Brass.Glossy())
                    .Add(
                        Fittings.Rivets(5, 0.215f, apart: 0.15f, radius: 0.01f).At(0, 0.13f, -0.035f),
                        Palette.Brass.Darker(0.25f).Glossy()
                    )
                    .Add(Fittings.Handle(0.3f, 0.012f).Turned(z: 90).At(0.46f, 1.05f, -0.03f), Palette.Brass.Glossy())
            )
            .Fixed();

    /// <summary>A striped canopy that slopes out from its origin's height on a wall.</summary>
    public static Prop Awning(float width = 3.4f)
    {
        // Setting the lowest bit makes the count odd, so that both outer stripes are red: 3.4 m
        // gives 17, and 3.7 m gives 18, raised to 19. It also keeps a narrow awning from having no
        // stripes, which would spoil the division that follows.
        var stripes = (int)(width / 0.2f) | 1;
        // The width is divided again by the real count, so the stripes fill it exactly, and are
        // only roughly 0.2 wide: 3.7 / 19 is about 0.195.
        var (model, each) = (new Model(), width / stripes);
        for (var i = 0; i < stripes; i++)
        {
            // The middle of the stripe, counted from the awning's centre. At 3.4 m the first is at
            // 0.1 - 1.7 = -1.6 and the last at 1.6.
            var (x, cloth) = ((i + 0.5f) * each - width / 2, i % 2 == 0 ? Palette.Tomato : Palette.China);
            // The cloth is pushed out by half its depth before it is tilted, so it hinges on the
            // wall at the origin. Its far edge then lies 0.5 × cos 35° = 0.41 out and 0.5 × sin
            // 35° = 0.29 down, which is where the half-round flap is hung. A change to the depth
            // or the tilt must move the flap as well.
            model
                .Add(Block(each, 0.012f, 0.5f).At(z: -0.25f).Turned(x: -35).At(x), cloth)
                .Add(Extrusion(Contours.Arc(each / 2, 180, 360, 6), 0.012f).At(x, -0.28f, -0.41f), cloth);
        }
        return Prop.Named("Awning").Looks(model.Floating()).Fixed(SurfaceMaterial.Fabric);
    }
}
