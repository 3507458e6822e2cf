using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Grass;

/// <summary>
/// Marks a mesh as ground that small meshes are scattered over. It is read once, where it stands then.
/// </summary>
public sealed class MeshInstancer : Component
{
    /// <summary>In its vertex colours, red is how tall the grass stands and green is whether any grows.</summary>
    internal Mesh? _surface;
    internal Instance[] _instances = [];

    public Mesh? Surface => _surface;

    public IReadOnlyList<Instance> Instances => _instances;

    public void SetDensity(int density) => _instances = [.. _instances.Select(kind => kind with { Density = density })];

    /// <param name="Materials">One for each sub-mesh.</param>
    /// <param name="Density">
    /// How many are scattered, in lots of <see cref="InstancerRendererFeature.THREAD_COUNT"/>.
    /// </param>
    /// <param name="Reach">From how far it is drawn, as a share of how far the tallest grass is.</param>
    /// <param name="NearMesh">Stands in for it up to <see cref="ScatteredMesh.Near"/>.</param>
    /// <param name="FarMesh">Stands in for it from <see cref="ScatteredMesh.Far"/> on, where the eye is low.</param>
    public sealed record Instance(
        Mesh? Mesh,
        Material[] Materials,
        int Density,
        float Reach = 1,
        Mesh? NearMesh = null,
        Mesh? FarMesh = null
    );
}
