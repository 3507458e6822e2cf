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
            Texture = Sketch.Paint(nameof(Tablet), 768, 144, DrawPages, TextureWrap.Repeat),
        };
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
            var left = index * 25;
            page.Box(left, 0, 25, page.Height, colour.Lighter(0.8f))
                .Box(left + 8, 4, 9, 6, colour.Darker(), round: 2.5f)
                .Box(left + 4, 7.5f, 17, 4.5f, colour, round: 2)
                .Circle(left + 8, 12, 2, Palette.Ink)
                .Circle(left + 17, 12, 2, Palette.Ink)
                .Line(left + 5, 16.3f, left + 20, 16.3f, Palette.Slate, 0.8f);
        }
    }
}
