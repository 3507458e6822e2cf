using System.Collections.Concurrent;

namespace Housecat.Engine.Graphics.Materials;

/// <summary>
/// A property's name, looked up once. Strings convert to it; keep one in a static field for per-frame use.
/// </summary>
public sealed class ShaderProperty
{
    private static readonly ConcurrentDictionary<string, ShaderProperty> ByName = new();
    private static int _lastId;

    private ShaderProperty(string name) => Name = name;

    public string Name { get; }

    internal int Id { get; } = Interlocked.Increment(ref _lastId);

    /// <summary>The vector that holds this texture's tiling (x, y) and offset (z, w).</summary>
    public ShaderProperty Tiling => field ??= Named(Name + "_ST");

    public static ShaderProperty Named(string name) => ByName.GetOrAdd(name, static name => new ShaderProperty(name));

    public static implicit operator ShaderProperty(string name) => Named(name);

    public override string ToString() => Name;
}
