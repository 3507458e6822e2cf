using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Batching;

namespace Housecat.Toolkit.Unused;

/// <summary>Turns a material red in the frames in which meshes are merged, and white in the others.</summary>
public sealed class RebatchingDebugger : Behaviour
{
    internal Material? targetMaterial;

    protected override void OnLateFrame() =>
        targetMaterial?.Colour =
            MWBatcherStats.DynamicBatchedMeshesLastFrame < 1 ? Colour.White : new Colour(1, 0, 0, 1);
}
