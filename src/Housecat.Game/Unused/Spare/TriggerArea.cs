/*
 * Raises OnPlayerInArea for an entering collider on the LocomotionBody layer and ignores other
 * layers; nothing is remembered, so a second entry raises it again.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Unused.Spare;

/// <summary>Tells when the cat's body enters its trigger.</summary>
public sealed class TriggerArea : Behaviour
{
    public event Action? OnPlayerInArea;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Layer == GameLayers.LocomotionBody)
            OnPlayerInArea?.Invoke();
    }
}
