using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Rooms;

/// <summary>
/// The frames of openings, for a wall whose face is at z = 0. Their origin is the middle of the lower edge.
/// </summary>
internal static class Joinery
{
    private const float FrameWidth = 0.09f;

    /// <summary>
    /// How far a frame stands out from the wall: further than skirting and rails, whose ends it hides.
    /// </summary>
    private const float Proud = 0.035f;

    /// <summary>How far a painted line lies before its frame, so that the two don't flicker.</summary>
    private const float Film = 0.001f;

    /// <summary>A frame reaches this far into its opening, to cover the wall's cut edges.</summary>
    private const float Lap = 0.008f;

    /// <summary>How far the halves of a frame reach into each other, so that their soft edges leave no slit.</summary>
    private const float Joint = 0.012f;

    private static readonly Shader ViewShader = Shader.Load(typeof(Joinery), "WindowView.glsl");

    private static Material GardenView =>
        Materials.Get(
            nameof(GardenView),
            () =>
            {
                var view = ViewOf(Gardens.Garden);
                view.SetTexture("_Branch", Gardens.Branch);
                return view;
            }
        );

    private static Material StreetView =>
        Materials.Get(
            nameof(StreetView),
            () =>
            {
                var view = ViewOf(Gardens.Street);
                view.EnableKeyword("STREET");
                return view;
            }
        );

    /// <param name="isHalf">It ends behind its wall, in the frame of the room behind.</param>
    public static Model Frame(float width, float height, Colour paint, bool isHalf = false)
    {
        var depth = Wall.Thickness + (isHalf ? Proud + Joint : Proud * 2);
        var middle = isHalf ? (Wall.Thickness - Proud + Joint) / 2 : Wall.Thickness / 2;
        var side = width / 2 + FrameWidth / 2 - Lap;
        var (groove, shade) = (Shapes.Card(0.008f, height - 0.06f).At(y: height / 2), paint.Darker(0.2f));
        return new Model()
            .Add(Shapes.Box(FrameWidth, height, depth).At(side, 0, middle).Paired(), paint)
            // Two down its face, and one where a cat passes through.
            .Add(groove.Row(2, x: 0.044f).At(side, 0, -Proud - Film).Paired(), shade)
            .Add(groove.Turned(y: 90).At(width / 2 - Lap - Film, 0, 0.055f - Proud).Paired(), shade)
            .Add(
                Shapes
                    .Box(width + FrameWidth * 2.4f, FrameWidth * 1.2f, depth + (isHalf ? 0.01f : 0.02f))
                    .At(0, height - Lap, isHalf ? middle - 0.005f : middle),
                paint
            );
    }

    /// <summary>Its sill is deep enough for a cat and a flower pot.</summary>
    public static Model Window(float width, float height, Colour paint, bool isOnStreet)
    {
        const float Glazing = Wall.Thickness * 0.8f;
        const float SillThickness = 0.05f;
        var pane = Shapes.Card(width, height).At(0, height / 2, Glazing);
        var bars = Math.Max(1, (int)(width / 0.55f));
        return Frame(width, height, paint)
            .Solid(
                Shapes
                    .Box(width + 0.28f, SillThickness, Wall.SillDepth + Wall.Thickness)
                    .At(0, Lap - SillThickness, (Wall.Thickness - Wall.SillDepth) / 2),
                paint
            )
            .Add(Shapes.Box(0.035f, height, 0.03f).Row(bars, x: width / (bars + 1)).At(z: Glazing - 0.01f), paint)
            .Add(Shapes.Box(width, 0.035f, 0.026f).At(0, height * 0.6f, Glazing - 0.01f), paint)
            .Add(
                pane.Mapped(uv => (uv - new Vector2(0.5f)) * new Vector2(width, height)),
                new Finish(isOnStreet ? StreetView : GardenView, paint)
            )
            .Solid(Shapes.Block(width, height, Wall.Thickness).At(z: Glazing + Wall.Thickness / 2));
    }

    private static Material ViewOf(ImageTexture nearby)
    {
        var view = new Material(ViewShader) { Texture = Gardens.Horizon };
        view.SetTexture("_Garden", nearby);
        return view;
    }
}
