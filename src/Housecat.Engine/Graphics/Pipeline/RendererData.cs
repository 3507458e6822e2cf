namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>One way of drawing a scene: the features that its cameras run, in order.</summary>
public sealed class RendererData(string name, params IEnumerable<RendererFeature> features)
{
    public string Name => name;

    public List<RendererFeature> Features { get; } = [.. features];

    public override string ToString() => Name;
}
