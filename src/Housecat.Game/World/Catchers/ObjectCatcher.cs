using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.World.Catchers;

/// <summary>A trigger below the world, which puts fallen props back on the surface above them.</summary>
public sealed class ObjectCatcher : Behaviour
{
    /// <summary>Metres.</summary>
    private const float FloorReach = 0.3f;

    private static readonly LayerMask Floors = LayerMask.Of(
        GameLayers.Default,
        GameLayers.Decorations,
        GameLayers.Climbable
    );

    /// <summary>The height at which they are put down.</summary>
    internal float surfaceTopPoint;

    /// <summary>
    /// Where a thing lands that left the world through a wall: there is no floor above the place where it fell.
    /// </summary>
    internal Vector3 _landing;

    /// <summary>For the cat, which the catcher itself lets fall.</summary>
    public void CatchLocomotion() => Scene.Require<SceneController>().RestartScene();

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Body is not { SceneObject.Layer: GameLayers.Dynamic } body)
            return;

        var bounds = other.Bounds;
        var position = bounds.Centre.WithY(surfaceTopPoint + bounds.Size.Y / 2f);
        if (!IsOverFloor(position))
            position = _landing + Vector3.UnitY * bounds.Size.Y;
        if (body is Rigidbody rigid)
            rigid.MovePosition(position);
        else if (body is ArticulationBody { Root: var root })
        {
            root.TeleportRoot(position, root.Transform.Rotation);
            body = root;
        }

        body.Velocity = body.AngularVelocity = Vector3.Zero;
    }

    private bool IsOverFloor(Vector3 point) =>
        Physics.Raycast(
            point.WithY(surfaceTopPoint + FloorReach),
            Vector3.Down,
            out var floor,
            FloorReach * 2f,
            Floors,
            QueryTriggers.Ignore
        )
        && floor.Normal.Y > 0.5f;
}
