/*
 * Turns points in the three ground-floor rooms into one GrannyRound, so that her places move with
 * the rooms when the house is laid out differently.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Kit.Rooms;
using Housecat.Engine.Maths;

namespace Housecat.Content.Locations.House;

/// <summary>Granny's five places. She keeps to the ground floor.</summary>
internal static class HouseRound
{
    /// <summary>
    /// Floor runs from the living room's west side to the kitchen's east side. The hall's depth of
    /// 8 does for the three of them, since the others are 7 and 5.4 deep; the porch to the south
    /// stays outside.
    /// </summary>
    public static GrannyRound Through(Room living, Room hall, Room kitchen) =>
        new()
        {
            Floor = new Rect(living.Corner.X, 0, kitchen.Corner.X + kitchen.Width - living.Corner.X, hall.Depth),
            Sofa = new(living.Point(2.5f, 0, 4.35f)),
            Screen = living.Point(2.5f, 0.55f, 6.55f),
            TableArea = new Bounds(living.Point(2.5f, 0.85f, 5.25f), new(1.2f, 0.8f, 0.7f)),
            Window = new(living.Point(0.9f, 0, 1.6f), Yaw: 270),
            WindowView = living.Point(-2, 1.5f, 1.6f),
            Shelf = new(living.Point(5f, 0, 5.85f)),
            ShelfSights =
            [
                living.Point(4.7f, 1.1f, 6.8f),
                living.Point(5.75f, 1.4f, 6.8f),
                living.Point(4.7f, 0.6f, 6.8f),
            ],
            Entrance = new(hall.Point(1.7f, 0, 1.7f), Yaw: 180),
            Kitchen = new(kitchen.Point(3.4f, 0, 3.9f)),
        };
}
