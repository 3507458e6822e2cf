/*
 * Holds the five colours that a duck is painted in, with three ready-made sets. As a record it
 * compares by its colours, so it can be the key under which ducks share a mesh.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.Ducks;

/// <summary>A duck's colours.</summary>
public sealed record Plumage(Colour Head, Colour Breast, Colour Body, Colour Wing, Colour Beak)
{
    public static Plumage Farmyard { get; } =
        new(Palette.China, Palette.China, Palette.China, Palette.Cream.Darker(0.06f), Palette.Orange);
    public static Plumage Drake { get; } =
        new(Colour.Hex(0x239A6B), Palette.Walnut, Palette.Silver, Palette.Slate, Palette.SafetyYellow);
    public static Plumage Hen { get; } =
        new(Palette.Honey, Palette.Pine, Palette.Cardboard, Palette.Walnut, Palette.Orange);
}
