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
        const int Pixels = 64;
        const int Cells = 6;
        var (width, height) = (size * aspect, size * 0.4f);
        var face = Sketch.Paint(
            (nameof(KeyCap), legend, colour, aspect),
            (int)(Pixels * aspect),
            Pixels,
            page => Letter(page, legend, colour)
        );
        var cap = Sheet(
            Cells,
            Cells,
            (u, v) => new(Across(u) * width, IsRim(u) || IsRim(v) ? 0 : height, Across(v) * size)
        );
        return new Model().Add(cap, face);

        static bool IsRim(float share) => share is < 0.01f or > 0.99f;
        static float Across(float share) => Math.Clamp((share - 0.5f) * 1.25f, -0.5f, 0.5f);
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
        page.Fill(colour);
        if (legend is [var sign] && ">v<^".IndexOf(sign) is >= 0 and var quarter)
            page.At(50, middle, arrow => arrow.Path("M-16 -22 L22 0 L-16 22 Z", ink), quarter * 90, page.Height / 100);
        else
            page.Text(legend, 50, middle, page.Height * 0.6f, ink, maxWidth: 66);
    }
}
