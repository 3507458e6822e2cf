using Housecat.Engine.UI;

namespace Housecat.Content.Kit.Stories;

/// <summary>What a cat says at the start of a phase. A text will do.</summary>
public sealed record Transmission(string Text)
{
    /// <summary>Pinned to the message.</summary>
    public Sprite? Photo { get; init; }

    /// <summary>Seconds before the watch rings, for what has just happened to sink in.</summary>
    public float Delay { get; init; }

    /// <summary>The watch stays dark until it rings.</summary>
    public bool IsSecret { get; init; }

    public static implicit operator Transmission(string text) => new(text);
}
