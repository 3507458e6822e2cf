using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Claws;

/// <summary>The scene's scratch lines. When all are in use, the oldest scratch goes.</summary>
public sealed class ClawDrawLineObjectPool : RingPool<LineRenderer>
{
    internal LineRenderer[] _lineRenderers = [];

    /// <summary>What the lines lie on.</summary>
    public SeenScenery Scenery => field ??= new SeenScenery(Scene);

    protected override LineRenderer[] Items => _lineRenderers;

    public LineRenderer GetDrawLine() => Take();

    /// <summary>Removes the scratches that touch a thing, which would stay in the air once it is gone.</summary>
    public void EraseWithin(Bounds box)
    {
        box.Size += new Vector3(2f * ClawLineDrawer.Bulge);
        foreach (var line in _lineRenderers)
            if (line.Points.Exists(box.Contains))
                line.Points.Clear();
    }
}
