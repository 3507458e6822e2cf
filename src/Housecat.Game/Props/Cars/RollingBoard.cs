using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Props.Cars;

/// <summary>A board on castors. A cat that leaps onto it rides on with the way that it had.</summary>
[ExecutionOrder(AfterTreadmills)]
public sealed class RollingBoard : Behaviour
{
    /// <summary>They say in every step how the ground moves. This adds to it.</summary>
    private const int AfterTreadmills = 1;

    /// <summary>Metres a second at which it no longer carries the cat.</summary>
    private const float Slowest = 0.05f;

    private PlayerMovement _cat;
    private bool _isRidden;

    private Rigidbody Body => field ??= Require<Rigidbody>();

    public void Construct(PlayerMovement cat) => _cat = cat;

    protected override void OnCollisionEnter(Collision collision)
    {
        if (!IsCatOnTop(collision) || !_cat.HasLeapt)
            return;

        // Both at once, or the cat would hold the board back with its feet.
        var way = _cat.LastFlyVelocity.WithY(0f);
        Body.Velocity += way;
        _cat.GroundVelocity = way;
        _isRidden = true;
    }

    protected override void OnCollisionStay(Collision collision) => _isRidden |= IsCatOnTop(collision);

    protected override void OnPhysicsStep()
    {
        var way = Body.Velocity.WithY(0f);
        if (_isRidden && way.Length() > Slowest)
            _cat.GroundVelocity += way;
        _isRidden = false;
    }

    private bool IsCatOnTop(Collision collision) =>
        collision.Collider.SceneObject.Layer == GameLayers.LocomotionBody
        && _cat.Transform.Position.Y > Transform.Position.Y;
}
