using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit;

/// <summary>
/// What a part is covered with. A colour, a texture or a material can be given wherever one is wanted.
/// </summary>
/// <param name="Repeat">Metres after which the texture repeats; with 0 it is stretched over the shape once.</param>
/// <param name="IsLengthwise">The pattern runs along each part, however that lies.</param>
public readonly record struct Finish(Material Material, Colour Colour, float Repeat = 0, bool IsLengthwise = false)
{
    public static implicit operator Finish(Colour colour) => new(Materials.Matte, colour);

    public static implicit operator Finish(Texture picture) => new(Materials.Textured(picture), Colour.White);

    public static implicit operator Finish(Material material) => new(material, Colour.White);

    /// <summary>
    /// For a pattern that follows each part: the grain of a post and of a rail, bricks laid along an edge.
    /// </summary>
    public Finish Lengthwise() => this with { IsLengthwise = true };

    public Finish Darker(float amount = 0.2f) => this with { Colour = Colour.Darker(amount) };
}
