/*
 * On each physics step in which the subclass reports IsPainting, finds the colliders within
 * _radius of the tip and hands them one by one to Paint, which draws on the thing and dabs the
 * body it belongs to, if any.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Paints;

/// <summary>A tool that paints what its tip touches.</summary>
public abstract class PaintingTip : Behaviour
{
    internal SimpleWorldspacePainter _painter;
    internal Transform _tip;

    /// <summary>Metres.</summary>
    internal float _radius;
    internal LayerMask _layerMask;

    /// <summary>
    /// Reused by every step, and its length caps a step at four colliders.
    /// </summary>
    private readonly Collider[] _touched = new Collider[4];

    protected abstract bool IsPainting { get; }

    /// <returns>Whether it goes on to the next thing that it touches.</returns>
    protected virtual bool Paint(Collider touched)
    {
        _painter.Draw(touched.Get<PaintableContainer>(), _tip.Position);
        SplashedBody.Of(touched)?.Dab(_tip.Position, _tip.Forward, _painter.color, _painter.brushSize);
        return true;
    }

    protected override void OnPhysicsStep()
    {
        if (!IsPainting)
            return;

        var count = Physics.OverlapSphere(_tip.Position, _radius, _touched, _layerMask);
        // Paint is called in the condition, so an override that returns false ends the step there.
        for (var i = 0; i < count && Paint(_touched[i]); i++) { }
    }
}
