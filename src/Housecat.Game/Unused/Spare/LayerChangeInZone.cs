/*
 * Moves the listed objects between the two layers of its base zone as the cat crosses the border.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Unused.Spare;

/// <summary>Puts some objects on another layer while the cat is inside.</summary>
public sealed class LayerChangeInZone : LayerZone
{
    internal SceneObject[] layerObjects = [];

    protected override void Cross(DistanceCheckAgent agent, bool isInside)
    {
        if (agent.Get<PlayerMovement>() is null)
            return;

        // Leaving sets layerOutZone, whatever layer an object had before the cat came in.
        foreach (var layered in layerObjects)
            layered.Layer = isInside ? layerInZone : layerOutZone;
    }
}
