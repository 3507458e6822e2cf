namespace Housecat.Engine.Graphics;

/// <summary>
/// Data that a device keeps a copy of. It belongs to no runtime, so it can be built on any thread and shared between
/// scenes; the copy is made when it is first drawn and freed with the scene.
/// </summary>
public abstract class GraphicsResource : IDisposable
{
    private static int _lastId;

    public int Id { get; } = Interlocked.Increment(ref _lastId);

    public string Name { get; set; } = "";

    /// <summary>Changes with the contents, which tells a device that its copy is stale.</summary>
    public int Version { get; protected set; }

    public bool IsDisposed { get; private set; }

    /// <summary>Lets the device free its copy before the scene ends.</summary>
    public void Dispose() => IsDisposed = true;

    public override string ToString() => Name;
}
