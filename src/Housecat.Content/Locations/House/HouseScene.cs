/*
 * Puts the house together and spawns it with its stage and Granny. Build lays out the rooms, each
 * new one set beside or above an earlier one, then furnishes them, marks the two storeys, and
 * after that turns the building into scene objects, so the rooms must be complete by then. The
 * stage takes its start from Hall, and Granny her round from three of the rooms.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Characters.Granny;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Startup;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.House;

/// <summary>
/// Two floors round a hall that runs north from the front door. The living room and the dormer above it lie to the
/// west, the kitchen and the hobby room above it to the east.
/// </summary>
public static class HouseScene
{
    /// <summary>Metres. Wide enough for Granny and her broom.</summary>
    private const float WideDoor = 1.4f;

    public static void Build(Scene scene)
    {
        Ahead.Make(() => Graphs.Of(GrannyClips.Graph), () => GrannyBody.Design, Ornaments.SittingCat);
        WholeCat.MakeAhead();
        var house = new Building("Granny's house", Daylight.Homely())
        {
            HidesUnseenRooms = true,
            LargestTile = 2.4f,
            FarDetail = 0.03f,
            Print = Books.Binding,
        };
        var hall = house.Room("Hall", width: 3.6f, depth: 8, RoomStyle.Hall);
        var living = hall.Beside(Side.West, "Living room", width: 6.4f, depth: 7, RoomStyle.Parlour);
        var kitchen = hall.Beside(Side.East, "Kitchen", width: 5.8f, depth: 5.4f, RoomStyle.Kitchen);
        hall.DoorwayTo(living, at: 3.4f, WideDoor).DoorwayTo(kitchen, at: 1.4f, WideDoor);

        var landing = hall.Above("Landing", hall.Width, hall.Depth, RoomStyle.Hall);
        var dormer = landing.Beside(Side.West, "Dormer", width: 5.4f, depth: 5.4f, RoomStyle.Bedroom, height: 2.9f);
        var hobby = landing.Beside(Side.East, "Hobby room", width: 6.4f, depth: 7, HobbyRoom.Style, shift: 1);
        landing.DoorwayTo(dormer, at: 1.5f, width: 1.1f).DoorwayTo(hobby, at: 7.3f, width: 1.1f);

        // Made once here and handed to the rooms that need them, so that they agree on one
        // instance: the key goes to the hall's lock and the dormer's crate, the drive to the
        // dormer's safe and the hobby room's computer.
        var garageKey = Keys.DoorKey(Palette.SafetyYellow, "Garage key").Tagged<GarageKeyTag>().Tagged<GarageHintTag>();
        var secretDrive = Computers.FlashDrive().Tagged<FlashkaPronTag>();
        Hall.Furnish(hall, landing, garageKey);
        Porch.Furnish(hall.Beside(Side.South, "Porch", width: 5, depth: 4, RoomStyle.Yard, shift: -1, height: 1.6f));
        LivingRoom.Furnish(living);
        Kitchen.Furnish(kitchen);
        Landing.Furnish(landing);
        Dormer.Furnish(dormer, secretDrive, garageKey);
        HobbyRoom.Furnish(hobby, secretDrive);
        MarkStorey(hall, AreaZoneType.Floor1st);
        MarkStorey(landing, AreaZoneType.Floor2nd);

        scene.Spawn(house.Build());
        new Stage(
            scene,
            SceneType.GrannyHouseScene,
            new GrannyHouseSceneController(),
            Hall.Start,
            Hall.StartYaw
        ).WithMirrors();
        GrannyActor.Spawn(scene, HouseRound.Through(living, hall, kitchen)).Voice._playOnlyAtFirstFloor = true;
    }

    /// <summary>
    /// The box is centred on the hall or landing. Its 10 to either side outreach half the hall and
    /// the widest neighbour, 1.8 + 6.4 = 8.2, with room for the walls. Room.Between makes it reach
    /// a little past floor and ceiling, half of it at each end.
    /// </summary>
    private static void MarkStorey(Room middle, AreaZoneType zone) =>
        middle.Zone(
            zone,
            new(middle.Width / 2, middle.Height / 2, middle.Depth / 2),
            new(20, middle.Height + Room.Between, 12)
        );
}
