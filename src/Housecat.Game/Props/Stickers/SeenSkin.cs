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

    /// <summary>Returns a point and the way out of the skin there, or null if nobody is there.</summary>
    /// <param name="outwards">Of length one.</param>
    public static (Vector3 Point, Vector3 Outwards)? Find(Collider struck, Vector3 point, Vector3 outwards)
    {
        // Where a belt or a hem ends, the cloth faces up or down, and a label would stand out like a shelf.
        const float LeastFacing = 0.75f;
        if (struck.GetInParent<ActorAI>() is not { } somebody)
            return null;

        var from = point + outwards * Bulge;
        var nearest = Bulge + Hollow;
        (Vector3, Vector3)? seen = null;
        foreach (var (corner, first, second) in Triangles(somebody))
        {
            if (
                SeenScenery.Intersect(from - corner, -outwards, first, second) is not { } distance
                || distance > nearest
            )
                continue;
            nearest = distance;
            var normal = Vector3.Cross(first, second).Normalized;
            var facing = Vector3.Dot(normal, outwards);
            normal *= facing < 0 ? -1 : 1;
            seen = (from - outwards * distance, MathF.Abs(facing) < LeastFacing ? outwards : normal);
        }
        return seen;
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
