using System.Collections.Concurrent;
using System.Reflection;

namespace Housecat.Engine.Graphics.Materials;

/// <summary>
/// One GLSL file that holds both stages, under <c>#ifdef VERTEX</c> and <c>#ifdef FRAGMENT</c>. Common.glsl explains
/// what a file can rely on.
/// </summary>
public sealed class Shader
{
    /// <summary>
    /// A device keeps the programs of every shader it has seen, so a file must always give the same one.
    /// </summary>
    private static readonly ConcurrentDictionary<(Assembly Assembly, string File, string Name), Shader> Loaded = new();

    public Shader(string name, string source, Assembly? includesFrom = null)
    {
        Name = name;
        var parsed = new ShaderParser(source, includesFrom ?? typeof(Shader).Assembly);
        (Source, Defaults) = (parsed.Source, parsed.Defaults);
        (RenderQueue, StencilReference) = (parsed.RenderQueue, parsed.StencilReference);
        ReadsDepth = Mentions("cameraDepth");
        OptionalProperties = parsed.FindOptionalProperties();
    }

    public string Name { get; }

    /// <summary>With its includes filled in, and without a version line.</summary>
    public string Source { get; }

    public int RenderQueue { get; }

    /// <summary>What the source asks after with a HAS_ define; each doubles its variants.</summary>
    public IReadOnlyList<ShaderProperty> OptionalProperties { get; }

    internal PropertyBlock Defaults { get; }

    /// <summary>Whether it needs the depth texture of the camera.</summary>
    internal bool ReadsDepth { get; }

    internal ShaderProperty StencilReference { get; }

    /// <summary>Loads a .glsl file, by its bare name, from anywhere in the project that declares the type.</summary>
    public static Shader Load(Type neighbour, string fileName, string? name = null) =>
        Loaded.GetOrAdd(
            (neighbour.Assembly, fileName, name ?? Path.GetFileNameWithoutExtension(fileName)),
            static key => new(key.Name, ShaderParser.ReadFile(key.File, key.Assembly), key.Assembly)
        );

    /// <summary>The value of a property that neither a material nor the globals set.</summary>
    public bool TryGetDefault(ShaderProperty property, out PropertyValue value) => Defaults.TryGet(property, out value);

    public override string ToString() => Name;

    internal bool Mentions(string keyword) => Source.Contains(keyword, StringComparison.Ordinal);
}
