using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Interaction.Tags;

namespace Housecat.Content.Locations.House;

/// <summary>Five snacks hidden about the house, each to be found and eaten once.</summary>
internal static class BlueFish
{
    public const int Count = 5;

    /// <summary>Metres. A nose this near is near enough, since most lie where the cat can't get its head down.</summary>
    private const float Scent = 0.16f;

    /// <param name="number">From 1.</param>
    public static Prop Numbered(int number) =>
        Fishes
            .Sardine(Palette.Cobalt)
            .Renamed($"Blue fish {number}")
            .With(
                new SphereCollider
                {
                    IsTrigger = true,
                    Centre = Vector3.Up * Scent / 2,
                    Radius = Scent,
                }
            )
            .With(new BlueFishTag { OrdinalNumber = number });
}
