using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What the butcher works at, and what he studies.</summary>
public static class ButchersFittings
{
    private const string Cow = "M22 22 H72 Q82 22 82 32 V44 Q82 50 77 51 V62 H71 V52 H36 V62 H30 V50 Q22 46 22 36 Z";

    public static Prop ChoppingBlock() =>
        Prop.Named("Chopping block")
            .Looks(
                new Model()
                    .Solid(Box(0.7f, 0.3f, 0.6f, round: 0.03f).At(y: 0.55f), Palette.Honey)
                    .Add(Box(0.715f, 0.04f, 0.615f).At(y: 0.62f), Palette.Steel)
                    .Solid(Box(0.1f, 0.56f, 0.1f).AtCorners(0.27f, 0.22f), Palette.Oak)
                    .Add(Box(0.2f, 0.12f, 0.008f, round: 0.003f).Turned(z: 14).At(0.15f, 0.83f, 0.15f), Palette.Silver)
                    .Add(Rod(new(0.22f, 0.95f, 0.15f), new(0.36f, 0.985f, 0.15f), 0.016f), Palette.Walnut)
            )
            .Fixed()
            .WithLedge(0.85f);

    /// <summary>The cuts of beef. Its origin is its middle.</summary>
    public static Prop CowChart() =>
        WallArt
            .Painting(Sketch.Paint(nameof(CowChart), 512, 384, DrawCow), width: 1.05f, Palette.Oak)
            .Renamed("Cow chart");

    private static void DrawCow(Sketch page)
    {
        page.Fill(Palette.Cream)
            .Text("Know your cow", 50, 9, 9, Palette.OxBlood)
            .Path("M81 27 Q91 28 89 46", Palette.OxBlood, outline: 1.5f)
            .Oval(89, 48, 2, 3.5f, Palette.OxBlood)
            .Oval(64, 52, 5, 4, Palette.Pink)
            .Path(Cow, Palette.Tomato)
            .Path("M38 22 V51 M53 22 V52 M67 22 V52 M38 38 H67", Palette.Cream, outline: 1)
            .Path("M11 20 L8 13 L15 18 M23 20 L26 13 L19 18", Palette.Mustard)
            .Oval(17, 26, 8, 9, Palette.OxBlood)
            .Oval(16, 34, 8, 5, Palette.Pink);
        foreach (var x in new[] { 13.5f, 20 })
            page.Circle(x, 25, 2.2f, Palette.China)
                .Circle(x, 25.5f, 1, Palette.Ink)
                .Circle(x - 0.7f, 34, 1, Palette.OxBlood);

        (string Cut, float X, float Y)[] cuts =
        [
            ("stew", 31, 39),
            ("rib", 45.5f, 30),
            ("loin", 60, 30),
            ("pie", 45.5f, 45),
            ("pie", 60, 45),
            ("rump", 74.5f, 36),
        ];
        foreach (var (cut, x, y) in cuts)
            page.Text(cut, x, y, 4.6f, Palette.China);
        page.Text("This end moos", 22, 69, 4.6f, Palette.Walnut);
    }
}
