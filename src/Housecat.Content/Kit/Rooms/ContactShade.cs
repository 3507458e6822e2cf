using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Kit.Rooms;

/// <summary>
/// A soft darkness on the ground, under and round what stands there for good. It sets things down where no sun falls,
/// and shows what is too small for the shadow map.
/// </summary>
internal static class ContactShade
{
    private const float Strength = 0.46f;

    /// <summary>Metres above the ground, to clear the paint and the kerbs that lie on it.</summary>
    private const float Lift = 0.0135f;

    /// <summary>
    /// Metres. What hangs higher leaves no shade, and what reaches less far up is part of the ground.
    /// </summary>
    private const float Highest = 0.8f;
    private const float Lowest = 0.1f;

    internal static Material Material =>
        Materials.Get(
            nameof(ContactShade),
            () =>
            {
                var shader = Shader.Load(typeof(ContactShade), "ContactShade.glsl");
                return new Material(shader) { Texture = Softness, RenderQueue = RenderQueues.LastOpaque + 1 };
            }
        );

    private static ImageTexture Softness =>
        Sketch.Paint(
            nameof(ContactShade),
            64,
            64,
            page =>
            {
                const int Steps = 24;
                for (var i = 1; i <= Steps; i++)
                {
                    // Slow at both ends, so that neither the rim nor the middle shows an edge.
                    var inset = 1 + 22 * MathF.Acos(1 - 2 * i / (Steps + 1f)) / MathF.PI;
                    var size = Sketch.Width - inset * 2;
                    page.Box(inset, inset, size, size, Colour.White.WithAlpha(1f / (Steps + 1 - i)), size * 0.3f);
                }
            }
        );

    /// <summary>
    /// Lays it under all that is fixed and stands on the object's own floor. Call it before that is merged.
    /// </summary>
    public static void Add(SceneObject ground)
    {
        var builder = new MeshBuilder();
        foreach (var renderer in ground.GetAllInChildren<MeshRenderer>())
        {
            var place = renderer.Transform.LocalToWorld * ground.Transform.WorldToLocal;
            if (!renderer.IsStatic || place.AxisY.Y < 0.999f)
                continue;
            foreach (var box in renderer.SceneObject.GetAll<BoxCollider>())
            {
                var (middle, reach) = (place.MultiplyPoint(box.Centre).Y, box.Size.Y / 2);
                if (middle - reach is > -Lowest and < Highest && middle + reach > Lowest && !IsOpenFence(box.Size))
                    Lay(builder, box, place, MathF.Max(middle - reach, 0));
            }
        }
        if (builder.IndexCount > 0)
            new SceneObject(nameof(ContactShade), ground).Add(
                new MeshRenderer(builder.ToMesh(nameof(ContactShade)), Material) { CastsShadows = false }
            );
    }

    /// <summary>Rails collide as if they were a wall.</summary>
    private static bool IsOpenFence(Vector3 size) =>
        MathF.Min(size.X, size.Z) < 0.05f && MathF.Max(size.X, size.Z) > 0.5f;

    private static void Lay(MeshBuilder builder, BoxCollider box, in Matrix4x4 place, float height)
    {
        var (across, along) = (Cuts(box.Size.X, height), Cuts(box.Size.Z, height));
        var reach = MathF.Min(box.Size.X, box.Size.Z) / 2;
        var (colour, first) = (Colour.Black.WithAlpha(Strength * reach / (reach + height)), builder.VertexCount);
        foreach (var (z, v) in along)
        foreach (var (x, u) in across)
        {
            var corner = place.MultiplyPoint(box.Centre + new Vector3(x, 0, z)).WithY(Lift);
            builder.AddVertex(corner, Vector3.Up, colour, new Vector2(u, v));
        }
        for (var row = 0; row < along.Length - 1; row++)
        for (var column = 0; column < across.Length - 1; column++)
        {
            var corner = first + row * across.Length + column;
            builder.AddQuad(corner, corner + across.Length, corner + across.Length + 1, corner + 1);
        }
    }

    /// <summary>
    /// Where the shade is cut, and the texture there. What is longer than a metre has its ends as a shorter thing
    /// would.
    /// </summary>
    private static (float At, float Texture)[] Cuts(float size, float height)
    {
        const float Longest = 1;
        var (end, rim) = (MathF.Min(size, Longest) / 2, 0.06f + 0.12f * MathF.Min(size, Longest) + height / 3);
        var (outer, inner) = (size / 2 + rim, size / 2 - end);
        return size > Longest ? [(-outer, 0), (-inner, 0.5f), (inner, 0.5f), (outer, 1)] : [(-outer, 0), (outer, 1)];
    }
}
