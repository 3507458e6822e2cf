/*
 * Builds the tablet prop and paints what its screen shows. The four pages lie side by side in a
 * single wide texture, and the material's tiling lets just a quarter of it through. The same
 * material instance goes to the card in the model and to TabletLogic, which gives the logic its
 * hold on the screen.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Game.Characters.Mechanic.Tablet;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The mechanic's tablet.</summary>
public static class Tablets
{
    /// <summary>Leans on its stand, showing one of four pages of cars.</summary>
    public static Prop Tablet()
    {
        var screen = new Material(BuiltInShaders.Unlit)
        {
            Texture = Sketch.Paint(nameof(Tablet), 2048, 384, DrawPages, TextureWrap.Repeat),
        };
        // Tiling in x and y, then offset in x and y. A width of 0.25 shows one page, and an x
        // offset of 0.25 would show the second, so this holds only while DrawPages paints four
        // equal pages.
        screen.SetVector("_BaseMap_ST", new Vector4(0.25f, 1, 0, 0));
        return Prop.Named("Tablet")
            .Looks(
                new Model()
                    .Add(Box(0.27f, 0.21f, 0.014f, 0.006f).Turned(x: 18), Palette.Charcoal.Glossy())
                    .Add(Card(0.24f, 0.18f).At(0, 0.105f, -0.008f).Turned(x: 18), screen)
                    .Add(Box(0.16f, 0.14f, 0.01f, 0.004f).Turned(x: -25).At(z: 0.11f), Palette.Coral)
                    .Solid(Block(0.27f, 0.2f, 0.13f).At(z: 0.05f))
            )
            .Fixed(SurfaceMaterial.Glass)
            .Unmerged()
            .Tagged<TabletTag>()
            .With(new TabletLogic { _screenMat = screen });
    }

    private static void DrawPages(Sketch page)
    {
        foreach (var (index, colour) in Palette.Brights.Take(4).Index())
        {
            // A sketch is 100 units wide whatever its pixels, so a page takes 25 and the third
            // begins at 50.
            var left = index * 25;
            page.Box(left, 0, 25, page.Height, colour.Lighter(0.8f))
                .Box(left, 0, 25, 2.4f, Palette.Navy)
                .Circle(left + 1.4f, 1.2f, 0.5f, Palette.Lemon)
                .Text("OLD ROADSTERS", left + 12.5f, 1.25f, 1.3f, Palette.Cream)
                .Box(left + 2, 3.4f, 21, 9.6f, Palette.SkyBlue.Lighter(0.3f), round: 0.8f)
                .Box(left + 2, 11, 21, 2, Palette.Sage, round: 0.8f)
                .At(left + 2.8f, -5.3f, car => WallArt.DrawCar(car, colour), scale: 0.194f)
                .Text($"{(index + 3) * 350}$", left + 5.3f, 15, 2, Palette.Ink)
                .Box(left + 14, 13.8f, 9, 2.5f, Palette.Leaf, round: 1.2f)
                .Text("Dream on", left + 18.5f, 15.05f, 1.25f, Palette.China)
                .Line(left + 2.4f, 17.3f, left + 16, 17.3f, Palette.Slate, 0.3f);
            // The dot whose number matches the page is dark, so the row tells which of the four is
            // showing.
            for (var dot = 0; dot < 4; dot++)
                page.Circle(left + 19 + dot * 1.2f, 17.3f, 0.35f, dot == index ? Palette.Ink : Palette.Silver);
        }
    }
}
