using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Interaction.Tags;

namespace Housecat.Content.Locations.House;

/// <summary>Five snacks hidden about the house, each to be found and eaten once.</summary>
internal static class BlueFish
{
    public const int Count = 5;

    /// <param name="number">From 1.</param>
    public static Prop Numbered(int number) =>
        Fishes.Sardine(Palette.Cobalt).Renamed($"Blue fish {number}").With(new BlueFishTag { OrdinalNumber = number });
}
