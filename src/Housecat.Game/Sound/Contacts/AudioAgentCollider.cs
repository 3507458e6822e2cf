using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Sound.Contacts;

/// <summary>Passes the collisions of a prop's child body to the prop's sound player.</summary>
public sealed class AudioAgentCollider : Behaviour
{
    public event Action<Collision>? OnAgentTouch;
    public event Action<Collision>? OnAgentDeTouch;

    protected override void OnCollisionEnter(Collision collision) => OnAgentTouch?.Invoke(collision);

    protected override void OnCollisionExit(Collision collision) => OnAgentDeTouch?.Invoke(collision);
}
