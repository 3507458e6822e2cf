/*
 * Paints the street's page in three rows, from far to near: trees and houses, then hedge and fence
 * with a pillar box and a car, then road and pavement. DrawStreet runs them in that order, since
 * the later rows cover the lower ends of the earlier ones. Houses, door, pillar box and car are
 * drawn round an origin at their foot, with y running down, so heights are negative. Meadow, Prime
 * and PlantTrees are shared with the garden.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

// What the butcher's customers see through his window: the road, a parked car, and Granny's house behind her fence.
internal static partial class Gardens
{
    /// <summary>
    /// Rows of the street's page: houses, then what stands along the road, then the road before that.
    /// </summary>
    private const float HouseFoot = TreeFoot / 2;
    /// <summary>
    /// Half the garden's, as this page is twice as wide for the same height in pixels: with 100
    /// units across it is 31.25 high instead of 62.5, and 22.5 is the same share of that as 45 of
    /// 62.5.
    /// </summary>
    private const float KerbFoot = FenceFoot / 2;

    /// <summary>Units of the page to the metre, for the houses and for what stands along the road.</summary>
    private const float HouseScale = 2.5f;
    /// <summary>
    /// So the page goes round 17.5 metres at the kerb, against 40 at the houses. The car, 23.4
    /// units from bumper to bumper, is about 4.1 metres long.
    /// </summary>
    private const float KerbScale = 100 / 17.5f;

    public static ImageTexture Street => Sketch.Paint(nameof(Street), 1792, 560, DrawStreet, TextureWrap.Repeat);

    private static void DrawStreet(Sketch page)
    {
        // Comes first, as its two boxes span the page from top to bottom and would tint what was
        // there before.
        Prime(page, HouseFoot, KerbFoot);
        DrawHouses(page);
        DrawKerb(page);
        DrawRoad(page);
    }

    private static void DrawHouses(Sketch page)
    {
        PlantTrees(
            page,
            HouseFoot,
            scale: 0.5f,
            (4, 15, 6, Palette.Leaf),
            (15, 13, 5, Palette.SpringGreen),
            (35, 16, 6, Palette.Leaf),
            (62, 14, 5.6f, Palette.Pink),
            (71, 12, 5, Palette.Forest),
            (97, 17, 6.5f, Palette.Leaf)
        );
        // The strip of meadow comes after the houses and hides what hangs below their foot, such
        // as the lower end of the doors. Houses are drawn once, unlike trees, so they must keep
        // clear of the page's sides: the last, 8.6 metres wide and centred on 84, reaches to about
        // 95.5.
        page.At(25, HouseFoot, house => DrawHouse(house, 7, 3.9f, Palette.PowderBlue, Palette.Slate, Palette.Cobalt))
            .At(50, HouseFoot, house => DrawHouse(house, 7.5f, 4.1f, Palette.Lavender, Palette.Slate, Palette.Plum))
            .At(84, HouseFoot, house => DrawHouse(house, 8.6f, 4.1f, Palette.Cream, Palette.Brick, Palette.Sage))
            .Box(0, HouseFoot - 0.3f, 100, 1, Meadow);
    }

    /// <summary>From the street, standing on the origin.</summary>
    private static void DrawHouse(Sketch page, float width, float eaves, Colour wall, Colour roof, Colour paint)
    {
        var (half, top) = (width * HouseScale / 2, -eaves * HouseScale);
        Colour[] cloths = [Palette.China, Palette.Butter, Palette.Coral, Palette.China, Palette.Mint];
        page.Path(
            Line($"M{-half - 0.7f} {top + 0.3f} L{-half + 1} {top - 2.6f} H{half - 1} L{half + 0.7f} {top + 0.3f} Z"),
            roof
        );
        // Each course is 0.7 higher and 0.42 shorter at either end. That is close to the slope of
        // the roof's sides, which draw in 1.7 over a height of 2.9, so the lines stay on the roof.
        for (var row = 0; row < 4; row++)
        {
            var (reach, course) = (half + 0.3f - row * 0.42f, top - row * 0.7f);
            page.Line(-reach, course, reach, course, roof.Darker(0.16f), 0.12f);
        }
        // It ends below the page's edge, or it would go on up to the sky.
        page.Box(half * 0.45f, top - 3.2f, 1.3f, 1.8f, Palette.Brick.Darker(0.1f))
            .Box(half * 0.45f, top - 3.2f, 0.4f, 1.8f, Palette.Brick.Lighter(0.1f))
            .Box(half * 0.45f - 0.15f, top - 3.5f, 1.6f, 0.4f, Palette.Linen)
            .Box(-half, top + 0.3f, half * 2, -top, wall)
            .Box(-half, top + 0.3f, half * 2, 0.9f, wall.Darker(0.09f))
            .Box(-half, top + 0.3f, half * 2, 0.4f, wall.Darker(0.2f))
            .Box(-half, -1.1f, half * 2, 1.1f, Palette.Concrete.Darker(0.06f));
        for (var board = top + 1.2f; board < 0; board += 0.8f)
            page.Line(-half, board, half, board, wall.Darker(0.05f), 0.07f);
        // The lower window in the middle is left out for the door: with a top of -9.75 the sills
        // are at -5.46 and -0.975, and only the first is less than top / 3, or -3.25. In that
        // house, 7 metres wide, columns are 3.5 units apart and a window with its shutters takes
        // 3.1, so there is little room for a narrower one.
        for (var column = -2; column <= 2; column++)
            foreach (var sill in (ReadOnlySpan<float>)[top * 0.56f, top * 0.1f])
                if (column != 0 || sill < top / 3)
                    page.At(column * half * 0.4f, sill, DrawWindow);
        // The corners, the gutter and its pipe.
        for (var stone = top + 1.4f; stone < -1.4f; stone += 1.4f)
            page.Box(-half, stone, 0.9f, 0.7f, wall.Lighter(0.5f))
                .Box(half - 0.9f, stone, 0.9f, 0.7f, wall.Lighter(0.5f));
        page.Box(-half - 0.5f, top + 0.1f, half * 2 + 1, 0.3f, Palette.China)
            .Box(half - 1.5f, top + 0.3f, 0.26f, -top - 0.3f, roof.Darker(0.25f));
        DrawDoor(page, -top * 0.46f, paint);

        void DrawWindow(Sketch window)
        {
            window
                .Box(-1.55f, -2.6f, 0.7f, 2.6f, paint)
                .Box(0.85f, -2.6f, 0.7f, 2.6f, paint)
                .Box(-0.85f, -2.7f, 1.7f, 2.8f, Palette.China)
                .Box(-0.7f, -2.55f, 1.4f, 2.45f, Palette.SkyBlue.Darker(0.25f))
                .Path("M-0.7 -2.55 H0.7 L-0.7 -0.7 Z", Palette.PowderBlue)
                .Path(
                    "M-0.7 -2.55 H-0.15 Q-0.2 -1.3 -0.6 -1 L-0.35 -0.1 H-0.7 Z M0.7 -2.55 H0.15 Q0.2 -1.3 0.6 -1 L0.35 -0.1 H0.7 Z",
                    cloths[page.Random.Range(0, cloths.Length)]
                )
                .Line(0, -2.6f, 0, 0, Palette.China, 0.14f)
                .Line(-0.8f, -1.4f, 0.8f, -1.4f, Palette.China, 0.14f)
                .Box(-1.1f, 0, 2.2f, 0.3f, Palette.Terracotta);
            for (var flower = -2; flower <= 2; flower++)
                window
                    .Circle(flower * 0.42f, -0.1f, 0.26f, Palette.Leaf)
                    .Circle(flower * 0.42f, -0.25f, 0.15f, flower % 2 == 0 ? Palette.Pink : Palette.Lemon);
        }
    }

    /// <summary>
    /// The height is in units of the page. It must be more than 2.9, or nothing is left for the
    /// lower panels; the lowest eaves here, 3.9 metres, give 4.485.
    /// </summary>
    private static void DrawDoor(Sketch page, float height, Colour paint)
    {
        var leaf = Palette.Berry;
        page.Box(-1.3f, -height, 2.6f, height, Palette.China)
            .Box(-0.9f, 0.4f - height, 1.8f, height, leaf)
            .Box(-0.62f, 0.75f - height, 1.24f, 1.15f, Palette.SkyBlue.Darker(0.25f))
            .Path(Line($"M-0.62 {0.75f - height} H0.62 L-0.62 {1.7f - height} Z"), Palette.PowderBlue)
            .Box(-0.62f, 2.3f - height, 0.54f, height - 2.9f, leaf.Darker(0.25f))
            .Box(0.08f, 2.3f - height, 0.54f, height - 2.9f, leaf.Darker(0.25f))
            .Circle(0.66f, 2.2f - height, 0.14f, Palette.Brass)
            .Path(Line($"M-1.9 {-height + 0.1f} L-1.4 {-height - 0.8f} H1.4 L1.9 {-height + 0.1f} Z"), paint)
            .Box(-1.5f, -0.35f, 3, 0.4f, Palette.Linen);
    }

    private static void DrawKerb(Sketch page)
    {
        const int Pickets = 110;
        // The fence is 0.72 metres high, or about 4.1 units. The pickets are 4.2 long and so end
        // just below KerbFoot, where DrawRoad covers them.
        var top = KerbFoot - 0.72f * KerbScale;
        // A hedge behind the fence, with a gap for the gate.
        for (var i = 0; i < 260; i++)
        {
            var (x, y) = (page.Random.Range(0f, 100f), top + page.Random.Range(0.2f, 3.4f));
            page.Oval(x, y, 0.9f, 0.7f, Palette.Leaf.Darker(page.Random.Range(-0.06f, 0.3f)));
        }
        page.Box(0, KerbFoot - 0.9f, 100, 1, Meadow);
        foreach (var rail in (ReadOnlySpan<float>)[top + 0.9f, top + 2.9f])
            page.Box(0, rail, 100, 0.4f, Palette.Linen);
        // The half step puts the page's seam between two pickets, the first at 0.45 and the last
        // at 99.55, so the fence goes on evenly across it.
        for (var i = 0; i < Pickets; i++)
            page.At(
                (i + 0.5f) * 100 / Pickets,
                top,
                picket =>
                    picket
                        .Path("M-0.3 0.5 L0 0 L0.3 0.5 V4.2 H-0.3 Z", Palette.China)
                        .Path("M0.12 0.3 L0.3 0.5 V4.2 H0.12 Z", Palette.Linen.Darker(0.06f))
            );
        page.At(31, KerbFoot, DrawPillarBox).At(70, KerbFoot + 0.2f, DrawCar);
    }

    private static void DrawPillarBox(Sketch page) =>
        page.Box(-1.05f, -6.4f, 2.1f, 6.4f, Palette.Tomato)
            .Box(-1.05f, -6.4f, 0.6f, 6.4f, Palette.Tomato.Lighter(0.15f))
            .Box(0.6f, -6.4f, 0.45f, 6.4f, Palette.Tomato.Darker(0.16f))
            .Path("M-1.3 -6.3 Q0 -7.8 1.3 -6.3 Z", Palette.Tomato.Darker(0.08f))
            .Box(-0.7f, -5.6f, 1.4f, 0.35f, Palette.Ink)
            .Box(-0.6f, -4.8f, 1.2f, 1.2f, Palette.China)
            .Box(-1.15f, -0.8f, 2.3f, 0.8f, Palette.Charcoal);

    /// <summary>Round and old, as all cars are here, with its nose to the left.</summary>
    private static void DrawCar(Sketch page)
    {
        // Drawn from back to front: shadow, cabin and glass, then the body over their lower edges,
        // and the wheels last. The origin is midway between the wheels.
        var (body, shade, chrome) = (Palette.Teal, Palette.Teal.Darker(0.2f), Palette.Silver);
        page.Oval(0, 0, 11.6f, 0.5f, Palette.Ink.WithAlpha(0.35f))
            .Path("M-4.6 -4 Q-3.6 -6.7 -1.6 -6.8 H5.4 Q7.4 -6.7 8.2 -4 Z", Palette.Cream)
            .Path("M-4.6 -4 Q-3.6 -6.7 -1.6 -6.8 L-2.4 -6.3 Q-3.6 -5.8 -3.9 -4 Z", Palette.China)
            .Path("M-3.5 -4.1 Q-2.9 -5.9 -1.7 -6 H1.4 V-4.1 Z", Palette.Navy.Lighter(0.12f))
            .Path("M2.1 -4.1 V-6 H5 Q6.4 -5.9 6.9 -4.1 Z", Palette.Navy.Lighter(0.12f))
            .Path("M-2.2 -4.1 L-0.6 -6 H0.4 L-1.2 -4.1 Z", Palette.SkyBlue)
            .Path("M2.9 -4.1 L4.5 -6 H5.2 L3.7 -4.1 Z", Palette.SkyBlue)
            .Path("M-11 -1 Q-11.3 -3.5 -8.8 -3.9 L-4 -4.2 H8.4 Q11 -3.8 11.1 -1 Z", body)
            .Path("M-11 -1.1 H11.1 V-0.7 H-11 Z", shade)
            .Path("M-10.6 -3 Q-10 -3.8 -8.8 -3.9 L-4 -4.2 H8.4 L8.8 -3.9 L-4 -3.8 Z", body.Lighter(0.3f))
            .Box(-9.8f, -2.75f, 19.6f, 0.22f, Palette.Cream)
            .Line(1.75f, -4, 1.75f, -1.1f, shade, 0.14f)
            .Line(-3.9f, -4, -3.9f, -1.1f, shade, 0.14f)
            .Box(0.4f, -3.4f, 0.9f, 0.22f, chrome)
            .Box(5.4f, -3.4f, 0.9f, 0.22f, chrome)
            .Box(-11.7f, -1.5f, 1.4f, 0.5f, chrome, 0.2f)
            .Box(10.4f, -1.5f, 1.3f, 0.5f, chrome, 0.2f)
            .Circle(-10.4f, -2.6f, 0.55f, Palette.Butter);
        foreach (var x in (ReadOnlySpan<float>)[-7, 7])
            page.Circle(x, -1.5f, 2.1f, shade)
                .Circle(x, -1.35f, 1.65f, Palette.Charcoal)
                .Circle(x, -1.35f, 1, chrome)
                .Circle(x, -1.35f, 0.5f, Palette.Tomato);
    }

    /// <summary>As it lies round the window: the nearer, the wider everything is drawn.</summary>
    private static void DrawRoad(Sketch page)
    {
        // Metres from the window.
        const float Far = 5,
            FarKerb = 4.9f,
            NearKerb = 1.7f;
        var (asphalt, stone) = (Palette.Slate.Darker(0.1f), Palette.Linen);
        // Each band runs on to the bottom of the page, so they must go from far to near, and only
        // a strip of each stays in view: the asphalt, for one, from 4.9 to 1.82 metres.
        Band(Far, stone.Darker(0.1f));
        Band(FarKerb, asphalt);
        Band(NearKerb + 0.12f, Palette.Concrete.Darker(0.12f));
        Band(NearKerb, stone);
        for (var i = 0; i < 420; i++)
        {
            var away = page.Random.Range(NearKerb + 0.2f, FarKerb);
            // The page goes once round the window at any distance, so a fleck of one size takes up
            // more of its width when near: 0.51 at 4.9 metres, 1.32 at 1.9.
            var wide = 0.5f * Far / away;
            var grey = page.Random.Range(0, 2) == 0 ? Palette.Ink : Palette.China;
            page.Oval(page.Random.Range(1f, 99f), Row(away), wide, 0.07f, grey.WithAlpha(0.08f));
        }
        for (var i = 0; i < 5; i++)
            page.Box(i * 20 + 3, Row(3.45f), 9, Row(3.25f) - Row(3.45f), Palette.China);
        foreach (var joint in (ReadOnlySpan<float>)[1.1f, 0.5f])
            page.Box(0, Row(joint), 100, 0.12f, stone.Darker(0.2f));
        // Even joints cross the course from 1.7 to 1.1 metres, odd ones that from 1.1 to 0.5. Both
        // courses are 0.6 metres deep, so one height of 1.05 units does for both. The even count
        // keeps the joints alternating where the page's sides meet.
        for (var i = 0; i < 20; i++)
            page.Box(i * 5, Row(i % 2 == 0 ? NearKerb : 1.1f), 0.3f, Row(0.5f) - Row(1.1f), stone.Darker(0.2f));

        void Band(float from, Colour colour) => page.Box(0, Row(from), 100, page.Height - Row(from), colour);

        // Gives KerbFoot at 5 metres and the bottom of the page at 0, with 1.75 units to the metre
        // between them: 1.7 metres is at 28.275.
        float Row(float away) => KerbFoot + (page.Height - KerbFoot) * (1 - away / Far);
    }

    /// <summary>
    /// Path data needs a point in its decimals, whatever the culture of the machine; a comma would
    /// split the number in two.
    /// </summary>
    private static string Line(FormattableString path) => FormattableString.Invariant(path);
}
