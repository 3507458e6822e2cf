using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Televisions;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What the devices and games have in common: lettered keys, displays and close-ups.</summary>
internal static class DeviceParts
{
    /// <summary>A key with writing on it. The arrows "&lt;", "&gt;", "^" and "v" are drawn as such.</summary>
    public static Model KeyCap(string legend, Colour colour, float size = 0.04f, float aspect = 1)
    {
        const int Pixels = 128;
        var face = Sketch.Paint(
            (nameof(KeyCap), legend, colour, aspect),
            (int)(Pixels * aspect),
            Pixels,
            page => Letter(page, legend, colour)
        );
        var outline = Contours.RoundedRectangle(size * aspect, size, size * 0.2f);
        return new Model().Add(Slab(outline, size * 0.4f, bevel: size * 0.08f), face);
    }

    /// <summary>A material of its own for a screen that powers up and down.</summary>
    public static Material PictureTube(Texture picture) =>
        new(Shader.Load(typeof(DeviceParts), "Screen.glsl")) { Texture = picture };

    public static IEnumerable<Material> ScreenVariants(Texture picture) =>
        Enumerable
            .Range(0, 4)
            .Select(variant =>
            {
                var screen = PictureTube(picture);
                screen.SetScreenEnabled(variant % 2 == 1);
                screen.SetScreenEffect(variant >= 2);
                return screen;
            });

    private static void Letter(Sketch page, string legend, Colour colour)
    {
        var ink = colour.R + colour.G + colour.B > 2f ? Palette.Ink : Palette.China;
        var middle = page.Height / 2;
        page.Fill(colour.Darker(0.12f)).Box(9, 9, 82, page.Height - 18, colour, round: 9);
        if (legend is [var sign] && ">v<^".IndexOf(sign) is >= 0 and var quarter)
            page.At(50, middle, arrow => arrow.Path("M-16 -22 L22 0 L-16 22 Z", ink), quarter * 90, page.Height / 100);
        else
            page.Text(legend, 50, middle, page.Height * 0.6f, ink, maxWidth: 66);
    }
}
