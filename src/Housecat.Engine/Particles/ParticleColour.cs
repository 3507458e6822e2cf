using Housecat.Engine.Maths;

namespace Housecat.Engine.Particles;

/// <summary>A colour, or a gradient from which each particle draws one. Either converts to it.</summary>
public readonly struct ParticleColour
{
    private ParticleColour(Colour colour, Gradient? gradient) => (Colour, Gradient) = (colour, gradient);

    /// <summary>The colour, or the gradient's first.</summary>
    public Colour Colour { get; }

    public Gradient? Gradient { get; }

    public static implicit operator ParticleColour(Colour colour) => new(colour, null);

    public static implicit operator ParticleColour(Gradient gradient) => new(gradient.Evaluate(0f), gradient);

    public Colour Draw(SeededRandom random) => Gradient?.Evaluate(random.Value) ?? Colour;
}
