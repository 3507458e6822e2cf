using Housecat.Content.Kit.Painting;
using Housecat.Engine.UI;
using static Housecat.Content.Kit.Palette;

namespace Housecat.Content.Hud.Icons;

/// <summary>Photographs that the other cats enclose with their transmissions, none of them quite straight.</summary>
public static class Snapshots
{
    private const float Size = 200;

    /// <summary>Taken through a keyhole: the shadow in it is a key.</summary>
    public static readonly Sprite PiggyBank = Photo(page =>
        page.Fill(Butter, Mustard)
            .Box(0, 76, 100, 24, Walnut)
            .Oval(50, 52, 30, 23, Pink)
            .Box(32, 68, 9, 14, Pink, 3)
            .Box(58, 68, 9, 14, Pink, 3)
            .Path("M28 34 L36 22 L44 34 Z", Pink)
            .Oval(21, 52, 7, 9, DustyRose)
            .Circle(20, 49, 1.6f, Ink)
            .Circle(20, 55, 1.6f, Ink)
            .Circle(33, 46, 2.4f, Ink)
            .Circle(49, 53, 6, Berry, 3.5f)
            .Line(55, 53, 71, 53, Berry, 3.5f)
            .Line(66, 53, 66, 59, Berry, 3.5f)
            .Line(71, 53, 71, 58, Berry, 3.5f)
    );

    /// <summary>Somebody waves a banknote out of the dark.</summary>
    public static readonly Sprite Vent = Photo(page =>
    {
        page.Fill(Linen).Box(12, 12, 76, 62, Ink, 6);
        foreach (var x in new[] { 36, 58 })
            page.Circle(x, 38, 9, Lemon).Box(x - 6, 36, 12, 4, Ink, 2);
        for (var bar = 0; bar < 4; bar++)
            page.Line(24 + bar * 17, 12, 24 + bar * 17, 74, Steel, 2.5f);
        page.Path("M52 96 Q40 76 56 66 Q74 56 70 44", Coral, 10)
            .Path("M57 30 L89 36 L85 54 L53 48 Z", Mint)
            .Text("20$", 71, 42, 12, Forest);
    });

    /// <summary>A salmon in its showcase, behind the print of a nose on the glass.</summary>
    public static readonly Sprite Salmon = Photo(page =>
        page.Fill(SkyBlue.Lighter(), PowderBlue)
            .Oval(50, 70, 42, 10, China)
            .Path("M16 60 Q44 34 74 58 L90 46 V72 L74 62 Q44 84 16 60 Z", Coral)
            .Circle(28, 57, 2.5f, Ink)
            .Circle(50, 34, 24, China.WithAlpha(0.55f))
            .Path("M43 28 H57 L50 37 Z", DustyRose)
            .Path("M50 37 V42 M50 42 Q44 48 39 43 M50 42 Q56 48 61 43", Steel, 2)
    );

    /// <summary>From above, with the cross.</summary>
    public static readonly Sprite Lawn = Photo(page =>
    {
        page.Fill(Leaf);
        for (var stripe = 0; stripe < 4; stripe++)
            page.Box(stripe * 28, 0, 14, 100, SpringGreen);
        page.Path("M34 36 L66 68 M66 36 L34 68", Tomato, 9);
    });

    /// <summary>All teeth, and a valve in its side.</summary>
    public static readonly Sprite Crocodile = Photo(page =>
        page.Fill(Navy, Charcoal)
            .Path("M0 78 Q25 70 50 78 T100 78 V100 H0 Z", Teal)
            .Path("M8 58 H60 Q70 34 96 40 V84 H24 Q8 80 8 58 Z", Leaf)
            .Path("M10 60 L16 69 L22 60 L28 69 L34 60 L40 69 L46 60 L52 69 L58 60 Z", China)
            .Circle(66, 44, 8, Lemon)
            .Circle(65, 45, 3, Ink)
            .Circle(82, 64, 6, China)
            .Circle(82, 64, 3, Tomato)
    );

    private static Sprite Photo(Action<Sketch> draw) => Icon.Plain(draw, Size);
}
