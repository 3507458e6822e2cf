/*
 * Builds a house of four rooms and checks where its hint waypoints stand and which rooms each
 * leads to. Each joined pair of rooms gets a waypoint on both sides, pointing the opposite way.
 * The kitchen and the pantry have two doorways between them, so neither gets one there.
 */
using Housecat.Content.Kit.Rooms;
using Housecat.Engine.Maths;
using Housecat.Game.Hud.Hints;
using Housecat.Testing;

namespace Housecat.Content.Tests.Kit;

public sealed class WaysTests
{
    [Fact]
    public void Hints_lead_through_each_doorway_and_up_the_stairs_unless_there_are_two_ways()
    {
        using var game = new TestRuntime();
        var house = new Building("House", Daylight.Homely());
        var hall = house.Room("Hall", 4, 6, RoomStyle.Hall);
        var kitchen = hall.Beside(Side.East, "Kitchen", 4, 6, RoomStyle.Kitchen);
        var pantry = kitchen.Beside(Side.East, "Pantry", 4, 6, RoomStyle.Kitchen);
        var landing = hall.Above("Landing", 4, 6, RoomStyle.Hall);
        // The stairwell spans X from 0 to 1 and Z from 1 to 5, so its waypoints are expected at
        // (0.5, 1) in the hall and (0.5, 5) on the landing.
        hall.DoorwayTo(kitchen, at: 2).StairwellTo(landing, new Rect(0, 1, 1, 4));
        kitchen.DoorwayTo(pantry, at: 1).DoorwayTo(pantry, at: 4);

        var ways = house.Build().GetAllInChildren<HintWaypoint>();

        // The names expected below follow this order, and each room is probed at the middle of its
        // 4 by 6 floor.
        Room[] rooms = [hall, kitchen, pantry, landing];
        Assert.Equal(
            [
                (new(4, 2), "Kitchen Pantry"),
                (new(0.5f, 1), "Landing"),
                (new(0, 2), "Hall Landing"),
                (new(0.5f, 5), "Hall Kitchen Pantry"),
            ],
            ways.Select(way =>
                (
                    way.Transform.LocalPosition.XZ,
                    string.Join(
                        ' ',
                        rooms.Where(room => way.LeadsTo(room.Point(2, 1, 3))).Select(room => room.SceneObject.Name)
                    )
                )
            )
        );
    }
}
