using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Paints;

/// <summary>
/// A tool's tip that stops at the first surface on its way out. A held tool passes through things, and would paint
/// behind them.
/// </summary>
public sealed class YieldingTip : Behaviour
{
    /// <summary>Metres for which a point may lie in what carries it.</summary>
    private const float Sunk = 0.06f;

    internal Transform _root;
    internal Transform _end;
    internal LayerMask _layers;

    /// <summary>Whether nothing solid stands before the point.</summary>
    public bool CanReach(Vector3 point) =>
        !Physics.Linecast(_root.Position, point, out var hit, _layers, QueryTriggers.Ignore)
        || Vector3.Distance(hit.Point, point) < Sunk;

    protected override void OnPhysicsStep()
    {
        var isPressed = Physics.Linecast(_root.Position, _end.Position, out var hit, _layers, QueryTriggers.Ignore);
        if (isPressed)
            Transform.Position = hit.Point;
        else if (Transform.LocalPosition != _end.LocalPosition)
            Transform.LocalPosition = _end.LocalPosition;
    }
}
