using Housecat.Engine;
using Housecat.Engine.Graphics.Pipeline;

namespace Housecat.Toolkit.Painting;

/// <summary>
/// Draws every open instance once a frame, seen or not. On one paintable, later painters cover earlier ones.
/// </summary>
internal sealed class PaintingPass(Dictionary<int, SortedList<int, PaintingInstance>> instances)
    : RenderPass(PassEvents.AfterRendering)
{
    public override void Execute(CommandBuffer commands, in RenderingData data)
    {
        if (data.Camera != Runtime.Current.Graphics.MainCamera)
            return;

        foreach (var (_, open) in instances)
        {
            for (var i = 0; i < open.Count; i++)
            {
                if (open.GetValueAtIndex(i) is { Paintable.IsDestroyed: false } instance)
                    instance.Paintable.Draw(instance);
            }
        }
    }
}
