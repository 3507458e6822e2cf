using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Puts the four renderers of a pair of dressed paws back as the wardrobe wants them: all on but the second.
/// </summary>
public sealed class PawRenderingResetter : Component
{
    private const int Count = 4;
    private const int Hidden = 1;

    internal Renderer[] _pawRenderers = [];

    protected override void OnEnable()
    {
        foreach (var (index, renderer) in _pawRenderers.Take(Count).Index())
            renderer.Enabled = index != Hidden;
    }
}
