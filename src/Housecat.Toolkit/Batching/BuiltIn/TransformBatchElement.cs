/*
 * Supplies a renderer, its own or one from its children, and the starting data against which its
 * movement is judged.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Toolkit.Batching.Elements;

namespace Housecat.Toolkit.Batching.BuiltIn;

/// <summary>Is merged in every frame in which it keeps still.</summary>
public sealed class TransformBatchElement : BatchableBehaviour<TransformBatchSharedData>
{
    internal bool getGraphicsFromChildren;

    /// <summary>
    /// It starts unmerged, with its present pose for the first comparison.
    /// </summary>
    public override TransformBatchSharedData CreateDefaultSharedData() =>
        new(BatchState.CannotBeBatched, WorldPose.Of(DrawnTransform));

    protected override MeshRenderer? GetGraphicsTargets() =>
        getGraphicsFromChildren ? GetInChildren<MeshRenderer>() : base.GetGraphicsTargets();
}
