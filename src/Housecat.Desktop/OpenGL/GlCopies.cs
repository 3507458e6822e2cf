using Housecat.Engine.Graphics;

namespace Housecat.Desktop.OpenGL;

/// <summary>The device's copies of one kind of resource. They don't keep the resources alive.</summary>
internal sealed class GlCopies<TResource, TCopy>(Func<TResource, TCopy> create)
    where TResource : GraphicsResource
    where TCopy : IDisposable
{
    private readonly Dictionary<int, (WeakReference<TResource> Resource, TCopy Copy)> _byId = [];

    public int Count => _byId.Count;

    public TCopy Of(TResource resource)
    {
        if (!_byId.TryGetValue(resource.Id, out var entry))
            _byId[resource.Id] = entry = (new WeakReference<TResource>(resource), create(resource));
        return entry.Copy;
    }

    /// <param name="isDone">Gets null for a resource that has been collected.</param>
    public void Release(Predicate<GraphicsResource?> isDone)
    {
        foreach (var (id, (reference, copy)) in _byId)
        {
            reference.TryGetTarget(out var resource);
            if (!isDone(resource))
                continue;

            copy.Dispose();
            _byId.Remove(id);
        }
    }
}
