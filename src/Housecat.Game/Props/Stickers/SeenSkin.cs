using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Claws;

namespace Housecat.Game.Props.Stickers;

/// <summary>
/// Finds where somebody's skin or cloth is seen, which the shapes that collide for it follow only roughly.
/// </summary>
internal static class SeenSkin
{
    /// <summary>Metres before and behind the face of what collides.</summary>
    private const float Bulge = 0.12f;
    private const float Hollow = 0.25f;

    /// <summary>Metres aside at which it feels for the way that the cloth faces.</summary>
    private const float Aside = 0.018f;

    /// <summary>Metres: what lies deeper belongs to something else.</summary>
    private const float SameCloth = 0.03f;

    /// <summary>Returns a point and the way out of the skin there, or null if nobody is there.</summary>
    /// <param name="towardsEye">Where it is seen from, at a length of one.</param>
    public static (Vector3 Point, Vector3 Outwards)? Find(Collider struck, Vector3 point, Vector3 towardsEye)
    {
        // At the end of a belt or a hem, the cloth faces up or down, and a label would stand out like a shelf.
        const float LeastFacing = 0.4f;
        if (struck.GetInParent<ActorAI>() is not { } somebody)
            return null;

        var turn = Quaternion.LookRotation(towardsEye, Vector3.Up);
        var (right, up) = (turn * Vector3.Right * Aside, turn * Vector3.Up * Aside);
        ReadOnlySpan<Vector3> asides = [Vector3.Zero, right, -right, up, -up];
        Span<float> depths = stackalloc float[asides.Length];
        Span<Vector3> normals = stackalloc Vector3[asides.Length];
        depths.Fill(Bulge + Hollow);
        var from = point + towardsEye * Bulge;
        foreach (var (corner, first, second) in Triangles(somebody))
            for (var i = 0; i < asides.Length; i++)
                if (
                    SeenScenery.Intersect(from + asides[i] - corner, -towardsEye, first, second) is { } depth
                    && depth < depths[i]
                )
                    (depths[i], normals[i]) = (depth, Vector3.Cross(first, second).Normalized);
        if (normals[0] == default)
            return null;

        var outwards = Vector3.Zero;
        for (var i = 0; i < asides.Length; i++)
            if (MathF.Abs(depths[i] - depths[0]) < SameCloth)
                outwards += normals[i] * Scalar.Sign(Vector3.Dot(normals[i], towardsEye));
        outwards = outwards.Normalized;
        return (from - towardsEye * depths[0], Vector3.Dot(outwards, towardsEye) < LeastFacing ? towardsEye : outwards);
    }

    /// <summary>In the world, as he stands now: a corner, and the two edges that leave it.</summary>
    public static IEnumerable<(Vector3 Corner, Vector3 First, Vector3 Second)> Triangles(ActorAI somebody)
    {
        using var posed = new Mesh("Struck");
        foreach (var skin in somebody.GetAllInChildren<SkinnedMeshRenderer>())
        {
            if (skin is not { Enabled: true, Mesh: not null })
                continue;
            skin.Bake(posed);
            var (positions, toWorld) = (posed.GetPositions(), skin.Transform.LocalToWorld);
            for (var i = 0; i < posed.IndexCount; i += 3)
            {
                var corner = Vector3.Transform(positions[posed.GetIndex(i)], toWorld);
                yield return (
                    corner,
                    Vector3.Transform(positions[posed.GetIndex(i + 1)], toWorld) - corner,
                    Vector3.Transform(positions[posed.GetIndex(i + 2)], toWorld) - corner
                );
            }
        }
    }
}
