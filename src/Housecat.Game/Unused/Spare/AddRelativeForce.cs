using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Buoys a body up by the weight of one kilogram, and shoves it forward when asked.</summary>
public sealed class AddRelativeForce : Behaviour
{
    /// <summary>Newtons.</summary>
    private const float Lift = 9.8f;

    /// <summary>Newtons, for one step.</summary>
    private const float Shove = 1000f;

    internal Rigidbody _rigidbody;

    public void AddForce() => _rigidbody.AddRelativeForce(Vector3.Forward * Shove);

    protected override void OnPhysicsStep() => _rigidbody.AddForce(Vector3.Up * Lift);
}
