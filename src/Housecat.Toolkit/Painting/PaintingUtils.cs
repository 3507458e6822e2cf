using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Toolkit.Painting;

/// <summary>Steps on textures that painters and paintables share.</summary>
public static class PaintingUtils
{
    /// <summary>
    /// A texel counts as painted from half cover, so that the soft edge of a stroke needn't be gone over.
    /// </summary>
    public const float EnoughCover = 0.5f;

    public static void ClearRenderTexture(ImageTexture texture, Colour colour)
    {
        texture.Pixels.Fill(colour);
        texture.Apply();
    }

    public static ImageTexture NewPaintTexture(int resolution, Colour colour)
    {
        var texture = new ImageTexture(resolution, resolution) { Wrap = TextureWrap.Clamp };
        ClearRenderTexture(texture, colour);
        return texture;
    }

    /// <summary>
    /// A target to compare paint with: marked, in every channel, wherever the mesh lies in its texture.
    /// </summary>
    /// <param name="counts">Picks what has to be painted, by its place in the mesh.</param>
    public static ImageTexture Coverage(Mesh mesh, int resolution, Func<Vector3, bool>? counts = null)
    {
        var target = new ImageTexture(resolution, resolution);
        var brush = new Flood(mesh.Bounds, counts);
        brush.SetColour(BrushProperties.Colour, (Colour)new Vector4(EnoughCover));
        brush.Paint(target, new Geometry(mesh, Matrix4x4.Identity), Brush.EverySubMesh);
        return target;
    }

    private sealed class Flood(Bounds bounds, Func<Vector3, bool>? counts) : Brush
    {
        protected override Bounds Prepare() => bounds;

        protected override float CoverAt(Vector3 point) => counts?.Invoke(point) == false ? 0 : 1;
    }
}
