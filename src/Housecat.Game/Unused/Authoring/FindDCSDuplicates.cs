/*
 * Goes through all batch elements of both kinds and destroys a surplus DistanceCheckAgent on the
 * element's own object.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Batching.Groups;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Removes the presence agent from each batched part whose prop already has one.</summary>
public sealed class FindDCSDuplicates : Component
{
    public void FindDuplicates()
    {
        // The pattern needs at least two agents on the way up, so a sole agent is kept, as is one
        // that sits on a parent.
        foreach (
            var element in Scene
                .FindAll<TransformBasedBatchElement>()
                .Concat<Component>(Scene.FindAll<CookBasedBatchElement>())
        )
            if (
                element.GetAllInParent<DistanceCheckAgent>() is [var nearest, _, ..]
                && nearest.SceneObject == element.SceneObject
            )
                nearest.DestroyNow();
    }
}
