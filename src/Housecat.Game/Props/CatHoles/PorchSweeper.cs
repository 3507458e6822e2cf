using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.CatHoles;

/// <summary>
/// A trigger inside a porch, which puts loose things back into the room: they would block the cat's way out.
/// </summary>
public sealed class PorchSweeper : Behaviour
{
    /// <summary>Behind a cat that stands at the doors.</summary>
    internal Transform _landing;

    protected override void OnTriggerStay(Collider other)
    {
        if (
            other.Body is not Rigidbody { IsKinematic: false, SceneObject.Layer: GameLayers.Dynamic } thing
            || thing.GetInParent<SurfaceMarker>() is { IsGrabbed: true } or { IsMouthGrabbed: true }
        )
            return;

        thing.MovePosition(_landing.Position + Vector3.UnitY * other.Bounds.Size.Y);
        thing.Velocity = thing.AngularVelocity = Vector3.Zero;
    }
}
