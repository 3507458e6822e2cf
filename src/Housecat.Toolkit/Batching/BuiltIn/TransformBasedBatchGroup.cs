/*
 * Gathers its elements once, on start, and adds each to the group; TransformSelectorJob then
 * decides from their poses which can be merged.
 */
using Housecat.Toolkit.Batching.Groups;

namespace Housecat.Toolkit.Batching.BuiltIn;

/// <summary>Merges a fixed set of elements while they keep still.</summary>
public sealed class TransformBasedBatchGroup
    : BatchGroup<TransformBatchElement, TransformBatchSharedData, TransformSelectorJob>
{
    internal bool getElementsFromChildren = true;
    internal TransformBatchElement[] elements = [];

    protected override TransformSelectorJob CreateSelectorJob() => default;

    protected override void OnStart()
    {
        // The children found replace whatever the array held.
        if (getElementsFromChildren)
            elements = GetAllInChildren<TransformBatchElement>();
        foreach (var element in elements)
            AddObjectToGroup(element);
    }
}
