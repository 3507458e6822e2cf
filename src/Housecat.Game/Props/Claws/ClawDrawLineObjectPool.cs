using Housecat.Engine.Graphics.Renderers;
using Housecat.Game.World.Effects;

namespace Housecat.Game.Props.Claws;

/// <summary>The scene's scratch lines. When all are in use, the oldest scratch goes.</summary>
public sealed class ClawDrawLineObjectPool : RingPool<LineRenderer>
{
    internal LineRenderer[] _lineRenderers = [];

    protected override LineRenderer[] Items => _lineRenderers;

    public LineRenderer GetDrawLine() => Take();
}
