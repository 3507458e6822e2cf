/*
 * Builds the scene for tests that need the mechanic on his round: two joined rooms, the things he
 * stops at, his car, the door switch and the mechanic himself. Round and Build have to agree,
 * because Round gives his stations in world coordinates while Build places the furniture from each
 * room's own corner.
 */
using Housecat.Content.Characters.Mechanic;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Characters.Mechanic;

/// <summary>A garage with the car, and a workshop south of it. The roller door is only its switch.</summary>
internal static class TwoRooms
{
    public static readonly Vector3 Bay = new(4, 0, 4.4f);

    /// <summary>
    /// The floor spans both rooms, z from -4 to 7. Each stop is turned towards its object: the
    /// crate is at x 0.65, so he stands at 1.3 with yaw 270, facing -X.
    /// </summary>
    public static MechanicRound Round =>
        new()
        {
            Floor = new Rect(0, -4, 9, 11),
            Car = new(new(3, 0, 1.9f)),
            Wreck = new(new(5.4f, 0, 2.3f)),
            Posters = new(new(1.2f, 0, 1.5f), Yaw: 270),
            Crate = new(new(1.3f, 0, -2), Yaw: 270),
            Bench = new(new(3, 0, -2.85f), Yaw: 180),
            Stool = new(new(5.5f, 0, -2), Yaw: 90),
        };

    public static MechanicBody Build(Scene scene)
    {
        var building = new Building("Garage", Daylight.Homely());
        var garage = building.Room("Garage", 9, 7, RoomStyle.Garage);
        // Less deep by Room.Between, which keeps that gap between its far side and the garage at z
        // 0.
        var workshop = building.Room("Workshop", 9, 4 - Room.Between, RoomStyle.Garage, corner: new(0, 0, -4));
        garage.DoorwayTo(workshop, at: 4.5f, width: 2).Zone(AreaZoneType.Garage, new(4.5f, 1, 3.5f), new(9, 3, 7));
        workshop.Place(Boxes.Crate(), (0.65f, 2));
        // A depth of 0.4 from the corner at z -4 is -3.6 in the world, beyond the bench stop at
        // -2.85.
        workshop.Place(Tables.Plain(height: MechanicClips.Nail.Y), (3, 0.4f));
        workshop.Place(Seats.Stool(0.45f), (5.5f - MechanicClips.SeatDistance, 2));
        workshop.Place(Tables.Plain(), (6.2f, 2), turn: 90);
        // Lifted from the floor to the height of the table.
        workshop.Place(Tablets.Tablet(), (5.95f, 2), turn: 90).Transform.LocalPosition += Vector3.Up * 0.75f;
        garage.Place(Crockery.Plate(), (1, 0.4f));
        for (var i = 0; i < 2; i++)
            garage.Place(Magnets.Nut(), (1.4f + i * 0.2f, 0.4f));
        scene.Spawn(building.Build());
        scene.Spawn(MechanicsCar.Roadster(), Bay, Quaternion.Identity);

        var panel = Prop.Named("Door panel");
        panel
            .RockerSwitch("Door switch", new Model().Add(Shapes.Box(0.06f, 0.02f, 0.1f), Palette.Tomato), default)
            .Tagged<RollersTag>();
        scene.Spawn(panel, new(8.5f, 0.02f, 0.5f), Quaternion.Identity);
        return MechanicActor.Spawn(scene, Round);
    }
}
