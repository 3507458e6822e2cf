namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>The passes of one camera in one frame: by event, then in the order they came.</summary>
public sealed class PassQueue
{
    private readonly List<RenderPass> _passes = [];
    private int _next;

    public void Enqueue(RenderPass pass)
    {
        var place = _passes.Count;
        while (place > _next && _passes[place - 1].Event > pass.Event)
            place--;
        _passes.Insert(place, pass);
    }

    internal void Clear()
    {
        _passes.Clear();
        _next = 0;
    }

    internal RenderPass? TakeBefore(int passEvent) =>
        _next < _passes.Count && _passes[_next].Event < passEvent ? _passes[_next++] : null;
}
