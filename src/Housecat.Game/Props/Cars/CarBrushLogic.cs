using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Activity;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Cars;

/// <summary>Paints whatever its tip touches, for as long as it is awake.</summary>
public sealed class CarBrushLogic : Behaviour, IActivationHandler
{
    internal SimpleWorldspacePainter _painter;
    internal Transform _tip;

    /// <summary>Metres.</summary>
    internal float _radius;
    internal LayerMask _layerMask;

    private readonly Collider[] _cols = new Collider[4];

    // Props begin awake, and one that is near the cat from the start is never told so.
    private bool _isAwake = true;

    public void OnActivateObject() => _isAwake = true;

    public void OnDeactivateObject() => _isAwake = false;

    protected override void OnPhysicsStep()
    {
        if (!_isAwake)
            return;
        foreach (var touched in _cols.AsSpan(0, Physics.OverlapSphere(_tip.Position, _radius, _cols, _layerMask)))
            if (touched.TryGet<PaintableContainer>(out var container))
                _painter.Draw(container, _tip.Position);
    }
}
