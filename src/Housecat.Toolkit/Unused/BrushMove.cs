/*
 * Copies the target's position and rotation to the body found on waking, at each physics step;
 * without a target the body is left alone.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Unused;

/// <summary>Carries a brush's body along with a target.</summary>
public sealed class BrushMove : Behaviour
{
    public Transform? target;

    private Rigidbody? _body;

    protected override void OnWake() => _body = Require<Rigidbody>();

    protected override void OnPhysicsStep()
    {
        if (target is not null)
            (_body!.Position, _body.Rotation) = (target.Position, target.Rotation);
    }
}
