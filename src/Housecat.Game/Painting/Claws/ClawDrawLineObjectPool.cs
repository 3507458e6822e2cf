using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Painting.Claws;

/// <summary>The scene's scratch lines. When all are in use, the oldest scratch goes.</summary>
public sealed class ClawDrawLineObjectPool : Behaviour
{
    internal LineRenderer[] _lineRenderers = [];

    private int _next;

    public LineRenderer GetDrawLine()
    {
        var line = _lineRenderers[_next];
        _next = (_next + 1) % _lineRenderers.Length;
        line.SceneObject.SetActive(true);
        return line;
    }

    protected override void OnStart()
    {
        foreach (var line in _lineRenderers)
            line.SceneObject.SetActive(false);
    }
}
