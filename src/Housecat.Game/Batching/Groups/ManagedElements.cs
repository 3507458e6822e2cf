using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Batching.Groups;

internal static class ManagedElements
{
    /// <summary>
    /// The tracked point of the element's prop. Without one, which is logged, no area will ever take it in.
    /// </summary>
    public static DistanceCheckAgent? FindAgent(Component element)
    {
        var agent = element.GetInParent<DistanceCheckAgent>(includeInactive: true);
        if (agent is null)
            element.Runtime.Log.Error(
                $"[{element.GetType().Name}] DistanceCheckAgent not found in parent hierarchy of element {element.SceneObject.GetObjectPath()}"
            );
        return agent;
    }
}
