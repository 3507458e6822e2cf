/*
 * Builds a vault's door, the podium with its glass cover and trophy, and the gold that lies about.
 * The door is returned as a bare model, for the caller to make into a prop; the rest are finished
 * props. The podium is put together from steps and rails, and its public height tells others where
 * its top is. Loose coins and heaps share one face, one rim and one struck picture, so they match.
 * A heap is drawn from lists of matrices, one for each coin, and its chance is seeded, so the same
 * width gives the same heap.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A strongroom's door, and what is kept behind it.</summary>
public static class Vaults
{
    /// <summary>Metres, to the highest step.</summary>
    public const float PodiumHeight = 1.05f;

    // Metres.
    private const float CoinRadius = 0.043f;
    /// <summary>
    /// A coin stands on y = 0 and its face lies at this height. The counted stacks rise by 0.0112 a
    /// coin, a figure of their own that has to stay above this one.
    /// </summary>
    private const float CoinThickness = 0.011f;

    /// <summary>
    /// The one gold of the door, the trophy, the bars and the coins. Shadows and highlights are
    /// derived from it, so a change here carries through to them.
    /// </summary>
    private static readonly Colour Gold = Colour.Hex(0xFFCB3D);

    /// <summary>
    /// Radius and height of the bolt's outline, from its foot upwards. It ends at radius 0, which
    /// closes the head. The washers under the bolts have a radius of 0.034, so 0.01 of them shows
    /// all round.
    /// </summary>
    private static readonly (float, float)[] Bolt =
    [
        (0.024f, 0),
        (0.024f, 0.009f),
        (0.021f, 0.015f),
        (0.014f, 0.02f),
        (0, 0.022f),
    ];

    /// <summary>The leaf of a sliding panel, 1.3 by 1.5 m.</summary>
    public static Model Door() =>
        new Model()
            .Solid(Box(1.3f, 1.5f, 0.1f, 0.03f), Palette.Slate)
            .Add(Box(1.18f, 1.38f, 0.012f, 0.005f).At(0, 0.06f, -0.05f), Palette.Slate.Lighter(0.08f))
            .Add(Cylinder(0.57f, 0.02f, sides: 48).Facing().At(0, 0.75f, -0.05f), Palette.Slate.Darker(0.3f))
            .Add(
                Cylinder(0.55f, 0.03f, 0.01f, sides: 48).Facing().At(0, 0.75f, -0.05f),
                Patterns.Brushed(Palette.Steel)
            )
            // Bolts on washers, and a rivet in each corner.
            .Add(
                Cylinder(0.034f, 0.007f, 0.002f, sides: 20).At(z: 0.48f).Around(12).Facing().At(0, 0.75f, -0.079f),
                Gold.Darker(0.25f)
            )
            .Add(Lathe(Bolt, sides: 18).At(z: 0.48f).Around(12).Facing().At(0, 0.75f, -0.084f), Gold)
            .Add(
                Dome(0.022f, sides: 16).Facing().Row(2, x: 1.06f).Row(2, y: 1.26f).At(0, 0.75f, -0.055f),
                Palette.Steel
            )
            .Add(ControlLooks.Crank(Gold, 0.28f), Matrix4x4.TRS(new(0, 0.75f, -0.08f), Links.OnFront, Vector3.One))
            .Add(Works())
            .Glossy();

    /// <summary>The bolts and wheels on its back, which whoever is locked in would see.</summary>
    private static Model Works()
    {
        // The rotation takes up to positive z, so that round parts modelled standing point out of
        // the door's back.
        var (steel, back) = (Patterns.Brushed(Palette.Steel), Quaternion.Euler(90, 0, 0));
        // The leaf is 0.1 thick, so its back is at z = 0.05 and the plate at 0.052 starts the
        // layers from there. Most shapes are made about the origin and then moved to the wheel's
        // centre, at a height of 0.69. The upright bar from 0.19 to 1.19 joins the three pairs of
        // bolts at 0.29, 0.69 and 1.09. One slanting spoke is mirrored to make the wheel's cross.
        return new Model()
            .Add(Box(1.04f, 1.28f, 0.012f, 0.004f).At(0, 0.05f, 0.052f), Patterns.Brushed(Palette.Slate.Lighter(0.12f)))
            .Add(Sphere(0.014f, sides: 8).Row(7, x: 0.16f).Row(2, y: 1.2f).At(0, 0.69f, 0.058f), Palette.Steel)
            .Add(
                Rod(new(0.1f, 0, 0), new(0.56f, 0, 0), 0.03f, sides: 16).Row(3, y: 0.4f).Paired().At(0, 0.69f, 0.075f),
                steel
            )
            .Add(Box(0.07f, 0.12f, 0.06f, 0.012f).Centred().Row(3, y: 0.4f).At(0.36f, 0.69f, 0.078f).Paired(), Gold)
            .Add(Box(0.09f, 1, 0.03f, 0.01f).At(0, 0.19f, 0.075f), steel)
            .Add(Cylinder(0.2f, 0.03f, 0.006f, sides: 36).Turned(back).At(0, 0.69f, 0.08f), Palette.Slate.Darker(0.15f))
            .Add(
                Box(0.05f, 0.03f, 0.03f, 0.006f).At(z: 0.205f).Around(14).Turned(back).At(0, 0.69f, 0.08f),
                Palette.Slate.Darker(0.15f)
            )
            .Add(Torus(0.13f, 0.014f, sides: 28).Turned(back).At(0, 0.69f, 0.125f), Gold)
            .Add(Rod(new(-0.13f, 0, 0), new(0.13f, 0, 0), 0.009f).Turned(z: 45).At(0, 0.69f, 0.125f).Paired(), Gold)
            .Add(Sphere(0.032f, sides: 16).At(0, 0.69f, 0.125f), Palette.Tomato);
    }

    /// <summary>
    /// Three steps that the cat can jump, the highest at the back and 1.05 m up. What is struck from the steps breaks
    /// on the highest one's rails, before the cat's eyes, and not on the floor behind it.
    /// </summary>
    public static Prop Podium() =>
        Prop.Named("Podium")
            .Looks(
                new Model()
                    .Add(Step(0.5f, 0.35f, 0.5f), new Vector3(-0.5f, 0, 0))
                    .Add(Step(0.5f, PodiumHeight, 0.5f))
                    .Add(Step(0.5f, 0.7f, 0.95f), new Vector3(0.5f, 0, 0.225f))
                    .Add(Step(0.5f, 0.35f, 0.45f), new Vector3(0.5f, 0, -0.475f))
                    .Add(Rail(), Matrix4x4.TRS(new(-0.215f, PodiumHeight, 0), Quaternion.Euler(0, 90, 0), Vector3.One))
                    .Add(Rail(), new Vector3(0, PodiumHeight, 0.215f))
                    .Add(
                        WallArt.Framed(Pictures.Sign("Do NOT\ntouch", Palette.OxBlood, Palette.Butter), 0.3f, Gold),
                        new Vector3(0, 0.74f, -0.275f)
                    )
            )
            .Fixed(SurfaceMaterial.Stone)
            .WithLedge(PodiumHeight);

    /// <summary>
    /// Made about the middle of its lower edge, so the podium can set it on the top step as it is.
    /// It is used twice, along the back and, after a quarter turn, on the left; the front and the
    /// side of the 0.7 m step stay open for the cat. The cloth panel alone is solid, and the gilt
    /// round it is trim.
    /// </summary>
    private static Model Rail() =>
        new Model()
            .Solid(Box(0.4f, 0.2f, 0.026f, 0.01f), Patterns.Weave(Palette.OxBlood, 0.05f))
            .Add(Box(0.44f, 0.026f, 0.034f, 0.01f).At(y: 0.19f), Gold)
            .Add(Cylinder(0.018f, 0.2f, sides: 12).At(x: 0.205f).Paired(), Gold)
            .Add(Sphere(0.022f, sides: 10).At(0.205f, 0.215f).Paired(), Gold);

    /// <summary>Marble on a plinth, with a gilt-edged panel on each side and velvet on top.</summary>
    private static Model Step(float width, float height, float depth)
    {
        // The marble stops this far below the step's height, and the cloth fills the rest.
        const float Velvet = 0.05f;
        var (white, rose) = (Patterns.Marble(Palette.China), Patterns.Marble(Palette.DustyRose.Darker(0.12f)));
        // The height of the gilt panel, which starts at 0.075 and so ends 0.135 below the top. The
        // lowest step gives 0.35 - 0.21 = 0.14. The rose panel is 0.03 shorter still, so a step
        // has to be taller than 0.24.
        var panel = height - 0.21f;
        // Collision is one plain box of exactly the given size, so mouldings catch no paws and the
        // top agrees with the ledge. The velvet is drawn 2 mm above it. The rose panel is 0.03
        // smaller than the gilt one each way and stands 3 mm further out, which leaves a gilt
        // border of 0.015 round it.
        return new Model()
            .Solid(Box(width, height, depth))
            .Add(Box(width, height - Velvet, depth), white)
            .Add(Box(width + 0.03f, 0.05f, depth + 0.03f), white)
            .Add(Panels(0.11f, panel, 0.014f, 0.075f), Gold)
            .Add(Panels(0.14f, panel - 0.03f, 0.02f, 0.09f), rose)
            .Add(Box(width + 0.03f, 0.022f, depth + 0.03f, 0.008f).At(y: height - Velvet - 0.012f), Gold)
            .Add(
                Box(width + 0.018f, Velvet, depth + 0.018f, 0.018f).At(y: height - Velvet + 0.002f),
                Patterns.Weave(Palette.OxBlood, 0.05f)
            );

        // Two boxes that cross inside the block, and stand out a little on all of its sides.
        Shape Panels(float margin, float tall, float proud, float y) =>
            Box(1, tall, 1, 0.006f)
                .At(y: y)
                .Copied(
                    Matrix4x4.CreateScale(width - margin, 1, depth + proud),
                    Matrix4x4.CreateScale(width + proud, 1, depth - margin)
                );
    }

    /// <summary>Keeps paws off whatever stands on the podium's highest step.</summary>
    public static Prop GlassCover()
    {
        // As wide as the podium's highest step. Inside the panes there is 0.238 on each side of
        // the middle, and the knobs of the rails reach 0.215 + 0.022 = 0.237, so the cover only
        // just fits over them when it is centred there.
        const float Width = 0.5f,
            Height = 0.56f,
            Pane = 0.012f;
        // The distance from the middle to the centre of a pane: (0.5 - 0.012) / 2 = 0.244, which
        // brings the outer faces to 0.25, flush with the lid.
        var (glass, edge) = (Palette.Frost.Glass(0.22f), (Width - Pane) / 2);
        // Four walls and a lid, each solid by itself, keep the inside hollow for what stands
        // there. One solid box would push it out.
        return Prop.Named("Glass cover")
            .Looks(
                new Model()
                    .Solid(Box(Width, Height, Pane).At(z: edge), glass)
                    .Solid(Box(Width, Height, Pane).At(z: -edge), glass)
                    .Solid(Box(Pane, Height, Width).At(x: edge), glass)
                    .Solid(Box(Pane, Height, Width).At(x: -edge), glass)
                    .Solid(Box(Width, Pane, Width).At(y: Height), glass)
                    .Add(Sphere(0.03f).At(y: Height + 0.03f), Palette.Brass)
            )
            .Fixed(SurfaceMaterial.Glass);
    }

    /// <summary>A butcher's highest honour. It is only plaster under the gilt.</summary>
    public static Prop GoldenSausage()
    {
        // The shapes overlap so that no seam shows. The foot rises to 0.226, inside a sausage
        // whose underside is at 0.25 - 0.052 = 0.198, and spheres of the tube's own radius round
        // off its ends. The foot alone is shaded by height: it darkens by 0 to 0.32 in bands that
        // repeat every 2π / 150, or about 0.042 m.
        var trophy = Crockery.China(
            "Golden Sausage",
            InteractionObject.Cup,
            new Model()
                .Add(Cylinder(0.1f, 0.06f, 0.01f, sides: 32), Palette.OxBlood)
                .Add(Lathe(Contours.Smooth(Foot), sides: 32), Gold, Gilt)
                .Add(
                    Tube(
                        [(-0.17f, 0.38f, 0), (-0.11f, 0.28f, 0), (0, 0.25f, 0), (0.11f, 0.28f, 0), (0.17f, 0.38f, 0)],
                        0.052f,
                        steps: 4,
                        sides: 24
                    ),
                    Gold
                )
                .Add(Sphere(0.052f, sides: 24).At(0.17f, 0.38f).Paired(), Gold)
                .Add(Cone(0.008f, 0.04f, 0.024f, sides: 16).Turned(z: -20).At(0.185f, 0.425f).Paired(), Gold),
            mass: 1,
            pieces: 8
        );
        // Belongs to the unbroken trophy and plays from the moment it is enabled, while the two
        // bursts further down hang on the particles of its breaking.
        trophy
            .Plume(
                "Glitter",
                ParticleLook.Star,
                Palette.Lemon,
                Vector3.Up * 0.3f,
                rate: 6,
                speed: 0.15f,
                size: 0.08f,
                life: 1.2f,
                width: 0.5f
            )
            .PlaysOnEnable = true;

        // A nudge against the podium's rail is enough, so that it breaks before the cat's eyes. Should it fall behind
        // all the same, the shower is seen over that.
        var plasterwork = trophy.Get<Breakable>();
        // The breakable comes with the crockery, so it can only be adjusted once that has been
        // made.
        plasterwork._speedForBreak = 0.7f;
        // Relies on the crockery having break particles; without them this line would throw. The
        // bursts are added to the object of those particles and not to the trophy.
        Prop dust = plasterwork._breakParticles!.SceneObject;
        // Fast stars that the drag soon slows and the weak gravity lets hang, each living between
        // 1.2 and 2.6, so that they do not all go out together.
        var shower = dust.Burst(
            "Shower",
            ParticleLook.Star,
            Palette.Lemon,
            count: 120,
            speed: 5,
            size: 0.22f,
            gravity: 0.25f
        );
        (shower.StartLifetime, shower.Drag) = ((1.2f, 2.6f), 1.6f);
        // Fewer, larger and slower puffs, whose negative gravity makes them drift upwards.
        var plaster = dust.Burst("Plaster", ParticleLook.Puff, Palette.Cream.WithAlpha(0.8f), 30, 2.4f, 0.6f, -0.12f);
        (plaster.StartLifetime, plaster.Drag) = ((1, 2.2f), 2);
        return trophy;
    }

    /// <summary>A turned one, with a bead in its middle.</summary>
    private static (float Radius, float Y)[] Foot =>
        [
            (0.078f, 0.06f),
            (0.075f, 0.071f),
            (0.046f, 0.083f),
            (0.023f, 0.108f),
            (0.02f, 0.13f),
            (0.034f, 0.149f),
            (0.02f, 0.168f),
            (0.018f, 0.2f),
            (0.026f, 0.226f),
        ];

    /// <summary>What gold mirrors of a room: dark and bright by turns.</summary>
    private static Colour Gilt(Vector3 at) => Colour.White.Darker(0.16f + 0.16f * MathF.Sin(at.Y * 150));

    /// <summary>
    /// A cone with four sides is turned by 45 degrees to bring its flat sides in line with the
    /// axes, and is stretched after that; stretched first, it would come out skewed. Its foot is
    /// 0.07 × √2 = 0.099 deep and, times 2.1, 0.208 long. The layers of the stamp lie 0.3 mm apart,
    /// so that they do not flicker through each other.
    /// </summary>
    public static Prop GoldBar() =>
        Prop.Named("Gold bar")
            .Looks(
                new Model()
                    .Add(Cone(0.07f, 0.055f, 0.055f, sides: 4).Turned(y: 45).Scaled(2.1f, 1, 1), Gold)
                    // Stamped with the butcher's favourite.
                    .Add(Patch(0.13f, 0.054f).At(y: 0.0553f), Gold.Darker(0.35f))
                    .Add(Patch(0.122f, 0.046f).At(y: 0.0556f), Gold.Lighter(0.15f))
                    .Add(Rod(new(-0.03f, 0.054f, 0), new(0.03f, 0.054f, 0), 0.0085f, sides: 8), Gold.Darker(0.2f))
                    .Add(Sphere(0.004f, sides: 6).At(0.041f, 0.0555f).Paired(), Gold.Darker(0.2f))
                    // The stamp stands out, and bars would slide off each other's.
                    .Solid(Block(0.2f, 0.055f, 0.095f))
                    .Glossy()
            )
            .Body(mass: 1, material: SurfaceMaterial.Metal)
            .Grabbable();

    /// <summary>
    /// One face serves for both sides. Turned over, it goes from 0.011 to -0.011, and raising it by
    /// the coin's thickness brings it to 0, looking down. Coins in a heap are drawn without this
    /// underside.
    /// </summary>
    public static Prop Coin() =>
        Prop.Named("Gold coin")
            .Looks(
                new Model()
                    .Add(CoinFace, Coins)
                    .Add(CoinFace.Turned(x: 180).At(y: CoinThickness), Coins)
                    .Add(CoinRim, Coins)
            )
            .Body(mass: 0.5f, material: SurfaceMaterial.Metal)
            .Grabbable();

    /// <summary>All its coins are struck with a paw, and lie as they have slid. Its steps take loose ones.</summary>
    public static Prop CoinHeap(float width = 1)
    {
        // The radius and the height both grow with the width, so every heap has the same slope:
        // 0.5 and 0.34 for a width of 1.
        var (foot, top) = (width / 2, width * 0.34f);
        // The coins on the slope go with the square of the width, which keeps them equally dense:
        // 112 for a width of 1, and 448 for 2. Nine on the floor and 17 in the stacks are added
        // whatever the size. The list is made once, and the faces and rims both use it, so they
        // stay together.
        Matrix4x4[] places = [.. Slid(foot, top, (int)(width * width * 112)), .. Spilt(foot), .. Stacked(foot)];
        // The outline of the mound under the coins, in seven points from the foot up to the peak.
        // For a width of 1 it starts at (0.5, 0), passes (0.25, 0.22) and ends at (0, 0.34). It
        // uses the same curve as the coins, so they lie on it.
        var core = Enumerable.Range(0, 7).Select(i => i / 6f).Select(at => (foot * (1 - at), HeightAt(1 - at) * top));
        // The mound is sunk by 0.012 so that the coins cover it. Coins are drawn only; collision
        // is left to two plain blocks, whose tops are the two ledges and must keep the same
        // factors, 0.115 and 0.23.
        return Prop.Named("Heap of coins")
            .Looks(
                new Model()
                    .Add(Lathe([.. core], sides: 20).Lumpy(0.05f).At(y: -0.012f), Buried)
                    .Add(CoinFace.Copied(places), Coins)
                    .Add(CoinRim.Copied(places), Coins)
                    // Steps that a cat walks up, also those of a large heap.
                    .Solid(Block(width * 0.76f, width * 0.115f, width * 0.76f))
                    .Solid(Block(width * 0.46f, width * 0.23f, width * 0.46f))
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(width * 0.115f)
            .WithLedge(width * 0.23f);
    }

    // The picture has the coin's face on its left, and its milled edge on the right.
    private static Shape CoinFace =>
        Disc(CoinRadius, sides: 14).MappedFromAbove().Mapped(uv => new Vector2(uv.X / 2, uv.Y)).At(y: CoinThickness);

    /// <summary>
    /// Stays within 0.55 to 0.95 across and 0.1 to 0.9 up, clear of the face's half and of the
    /// picture's borders. Dividing by the thickness turns a height in metres into a share from 0 to
    /// 1.
    /// </summary>
    private static Shape CoinRim =>
        Lathe([(CoinRadius, 0), (CoinRadius, CoinThickness)], sides: 14)
            .Mapped(uv => new Vector2(0.55f + uv.X * 0.4f, 0.1f + uv.Y / CoinThickness * 0.8f));

    /// <summary>The share of a heap's height, from 0 in its middle to 1 at its foot.</summary>
    private static float HeightAt(float reach) => 1 - MathF.Pow(reach, 1.5f);

    /// <summary>
    /// Twice as wide as it is tall, so that the face and the edge get a square each.
    /// </summary>
    private static Finish Coins => Materials.GlossyTextured(Sketch.Paint(nameof(Coins), 512, 256, StrikeCoin));

    /// <summary>
    /// In hundredths of the width the picture is 100 by 50: the face is centred on (25, 25), and
    /// the edge begins at x = 50.
    /// </summary>
    private static void StrikeCoin(Sketch page)
    {
        // The darker tones serve as shadow and the light one as shine, since the relief is painted
        // and not modelled.
        var (dark, deep, light) = (Gold.Darker(0.24f), Gold.Darker(0.4f), Gold.Lighter(0.45f));
        // The field lies 0.5 lower than the dark disc beneath it, so the shadow is 1.3 wide at the
        // top and 0.3 at the bottom, as in a hollow. The paw is drawn three times: a deep one down
        // to the right, a light one up to the left, and the last over both, which leaves only
        // their edges and makes it stand out.
        page.Fill(Gold)
            .Circle(25, 25, 22.4f, dark)
            .Circle(25, 25.5f, 21.6f, Gold.Darker(0.07f))
            .Circle(25, 25, 23.6f, light, outline: 0.8f)
            .Paw(25.5f, 26.6f, 11, deep)
            .Paw(24.7f, 25.5f, 11, light)
            .Paw(25, 26, 11, Gold.Darker(0.03f));
        // Beads inside the rim. Each is drawn above the centre and swung round it, and 24 steps of
        // 15 degrees close the circle.
        for (var i = 0; i < 24; i++)
            page.At(25, 25, bead => bead.Circle(0, -19.4f, 0.75f, dark).Circle(-0.2f, -19.6f, 0.5f, light), i * 15);
        // Grooves 2 apart. The rim takes 40 of these units for its way round, which is 20 whole
        // grooves, so the pattern meets itself without a seam.
        for (var i = 0; i < 26; i++)
            page.Box(50 + i * 2, 0, 0.9f, 50, dark);
    }

    /// <summary>What can be seen of the coins further in.</summary>
    private static Finish Buried =>
        Patterns.Repeating(
            nameof(Buried),
            metres: 0.4f,
            page =>
                page.Fill(Gold.Darker(0.5f))
                    .Scatter(
                        150,
                        10,
                        coin =>
                            coin.Oval(0, 0, 10, 7.4f, Gold.Darker(0.55f))
                                .Oval(0, 0.3f, 9.5f, 6.8f, Gold.Darker(0.24f))
                                .Oval(0, 0.6f, 8, 5.5f, Gold.Darker(0.34f))
                    )
        );

    /// <summary>All over the heap, each leaning on those below it.</summary>
    private static IEnumerable<Matrix4x4> Slid(float foot, float top, int count)
    {
        // A fixed seed, made anew for each run through the sequence. The numbers are drawn in a
        // set order for each coin, so one more draw in the loop would move all that follow.
        var random = new SeededRandom(5);
        for (var i = 0; i < count; i++)
        {
            // The distance from the middle, as a share of the radius. Area grows with the square
            // of the distance, so the root spreads the coins evenly and does not crowd the peak.
            // With 112 coins it goes from 0.06 to 0.997.
            var reach = MathF.Sqrt((i + 0.4f) / count);
            // The steepness of the mound at that place, found from the derivative of the height
            // curve: 1.5 × √reach × top / foot. It is nearly level by the peak and about 45
            // degrees at the foot. If the power in HeightAt changes, this must change with it.
            var slope = MathF.Atan2(top * 1.5f * MathF.Sqrt(reach), foot) * Scalar.RadToDeg;
            // Tilts the coin outwards, down the slope. The range from -26 to 12 favours lying
            // flatter than the slope over lying steeper.
            var lean = Quaternion.Euler(slope + random.Range(-26f, 12f), 0, random.Range(-22f, 22f));
            // The factors apply from left to right. The coin spins about its own middle, so the
            // paws point all ways, then leans, then moves up and out, and last swings round the
            // heap. As the swing comes after the lean, the coin still tilts away from the middle
            // wherever it lands. The golden angle keeps neighbours from lining up in spokes.
            yield return Matrix4x4.CreateFromQuaternion(Quaternion.Euler(0, random.Value * 360, 0))
                * Matrix4x4.CreateFromQuaternion(lean)
                * Matrix4x4.CreateTranslation(0, HeightAt(reach) * top + random.Range(-0.006f, 0.012f), reach * foot)
                * Matrix4x4.CreateRotationY(i * Scalar.GoldenAngle * Scalar.DegToRad);
        }
    }

    /// <summary>On the floor round about.</summary>
    private static IEnumerable<Matrix4x4> Spilt(float foot) =>
        Enumerable
            .Range(0, 9)
            .Select(i =>
                Matrix4x4.CreateRotationY(i * 2.1f)
                * Matrix4x4.CreateTranslation(0, 0, foot + 0.05f + i * 5 % 7 * 0.018f)
                * Matrix4x4.CreateRotationY(i * MathF.Tau / 9)
            );

    /// <summary>Somebody has begun to count them.</summary>
    private static IEnumerable<Matrix4x4> Stacked(float foot)
    {
        // Stacks of 6, 3 and 8 just beyond the foot. The remainders shift each coin by up to
        // 0.0064 one way and 0.0048 the other, so the stacks look put up by hand but come out
        // alike every time. Dividing 0.21 by the radius makes the angle between stacks smaller on
        // a large heap, so they remain close together: at a radius of 0.5 it is 0.42 radians, or
        // about 0.24 m.
        foreach (var (stack, height) in ((int[])[6, 3, 8]).Index())
            for (var i = 0; i < height; i++)
                yield return Matrix4x4.CreateRotationY(i * 1.9f)
                    * Matrix4x4.CreateTranslation(
                        i * 7 % 5 * 0.0016f,
                        i * 0.0112f,
                        foot + 0.07f + i * 3 % 4 * 0.0016f + stack * 0.01f
                    )
                    * Matrix4x4.CreateRotationY(2.7f + stack * 0.21f / foot);
    }
}
