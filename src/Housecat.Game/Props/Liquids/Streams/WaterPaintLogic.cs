/*
 * On each physics step in which the flow is active, casts a straight ray from rayOrigin along its
 * forward axis and has the painter mark the point that it hits. Only solid colliders on paintMask
 * within rayDistance count; triggers are passed over, and a miss paints nothing.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>Leaves wet marks on what a running tap's stream falls on.</summary>
public sealed class WaterPaintLogic : Behaviour
{
    internal SimpleWorldspacePainter _painter;
    internal Transform rayOrigin;
    internal FreeLiquidFlow liquidFlow;

    /// <summary>Metres.</summary>
    internal float rayDistance;
    internal LayerMask paintMask;

    protected override void OnPhysicsStep()
    {
        if (
            liquidFlow.IsActive
            && Physics.Raycast(
                rayOrigin.Position,
                rayOrigin.Forward,
                out var hit,
                rayDistance,
                paintMask,
                QueryTriggers.Ignore
            )
        )
            _painter.Draw(hit.Collider.SceneObject, hit.Point);
    }
}
