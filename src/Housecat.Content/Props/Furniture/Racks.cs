using Housecat.Content.Kit;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What all open racks have in common, whose shelves a cat fits between.</summary>
internal static class Racks
{
    // Metres: where a cat feels for a wall, and what is open there.
    private const float Chest = 0.22f;
    private const float Gap = 0.06f;

    /// <summary>
    /// Gives the rack its ledges, and a front that can be climbed. That has a gap before the chest of a cat on a shelf,
    /// which would else climb up from within instead of walking off.
    /// </summary>
    public static Prop WithShelves(this Prop rack, int count, float lowest, float spacing, float width, float depth)
    {
        var foot = 0f;
        for (var i = 0; i < count; i++)
        {
            var shelf = lowest + i * spacing;
            var head = i == count - 1 ? shelf : shelf + Chest - Gap / 2;
            rack.WithLedge(shelf).Climbable(across: Block(width, head - foot, 0.02f).At(0, foot, 0.01f - depth / 2));
            foot = head + Gap;
        }
        return rack;
    }
}
