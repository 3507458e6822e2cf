using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Game.Application.Rendering;

/// <summary>One bake. Its result stays empty until it is done.</summary>
public sealed class BakerRequest(SkinnedMeshRenderer skinned, int bakerVersion)
{
    [Uncalled]
    public readonly SkinnedMeshRenderer renderer = skinned;
    public readonly Mesh result = new($"{skinned.Mesh?.Name} BakedSkinned");
    public readonly int version = bakerVersion;

    [Uncalled]
    public bool isDone;
}
