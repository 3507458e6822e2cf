using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>A figure's mesh, and what stands in for it far from the eye.</summary>
public sealed record SkinShapes(Mesh Near, Mesh Far, Mesh Farthest)
{
    /// <summary>Metres of detail that a figure loses far from the eye.</summary>
    private const float FarDetail = 0.07f;

    public static SkinShapes Of(Mesh mesh) => new(mesh, Coarser(mesh, FarDetail), Coarser(mesh, 2 * FarDetail));

    /// <summary>Laid out for what is painted on them.</summary>
    public SkinShapes Unwrapped()
    {
        var near = SkinLayouts.Unwrapped(Near);
        return new(near, SkinLayouts.UnwrappedLike(near, Far), SkinLayouts.UnwrappedLike(near, Farthest));
    }

    private static Mesh Coarser(Mesh mesh, float detail) =>
        Shared<Mesh>.Get((mesh, detail), () => mesh.Coarsened(detail));
}
