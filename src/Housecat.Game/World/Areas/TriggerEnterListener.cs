/*
 * Passes trigger callbacks on as events with the other collider unfiltered, so subscribers must
 * check for themselves what entered or left.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Areas;

/// <summary>Lets a component elsewhere hear this object's trigger.</summary>
public sealed class TriggerEnterListener : Behaviour
{
    public event Action<Collider>? TriggerEntered;

    public event Action<Collider>? TriggerExited;

    protected override void OnTriggerEnter(Collider other) => TriggerEntered?.Invoke(other);

    protected override void OnTriggerExit(Collider other) => TriggerExited?.Invoke(other);
}
