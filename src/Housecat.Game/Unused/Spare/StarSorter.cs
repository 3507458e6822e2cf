using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Fixes the order in which the renderers below it are drawn, so that they never flicker over each other.
/// </summary>
public sealed class StarSorter : Behaviour
{
    private const int FirstQueue = 2010;

    private static readonly ShaderProperty QueueOffset = "_QueueOffset";

    protected override void OnStart()
    {
        foreach (var (index, star) in GetAllInChildren<Renderer>().Index())
        {
            star.Material.RenderQueue = FirstQueue + index;
            star.Material.SetFloat(QueueOffset, FirstQueue + index);
        }
    }
}
