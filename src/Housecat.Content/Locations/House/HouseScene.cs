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
        MarkWays(hall, living, kitchen, landing, dormer, hobby);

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

    /// <summary>The doorways lie where they are cut above, and the stairs where the hall has them.</summary>
    private static void MarkWays(Room hall, Room living, Room kitchen, Room landing, Room dormer, Room hobby)
    {
        const float Knob = 0.8f;
        var stairs = hall.Width - Hall.StairWidth / 2;
        var up = new Vector3(0, landing.Corner.Y - hall.Corner.Y, Hall.StairHead - Hall.StairFoot);
        hall.WayTo(new(0, Knob, 3.4f), living)
            .WayTo(new(hall.Width, Knob, 1.4f), kitchen)
            .StairsTo(new(stairs, Knob, Hall.StairFoot), up, landing, dormer, hobby);
        landing
            .WayTo(new(0, Knob, 1.5f), dormer)
            .WayTo(new(landing.Width, Knob, 7.3f), hobby)
            .StairsTo(new(stairs, Knob, Hall.StairHead), -up, hall, living, kitchen);

        living.WayTo(new(living.Width, Knob, 3.4f), hall, kitchen, landing, dormer, hobby);
        kitchen.WayTo(new(0, Knob, 1.4f), hall, living, landing, dormer, hobby);
        dormer.WayTo(new(dormer.Width, Knob, 1.5f), landing, hobby, hall, living, kitchen);
        hobby.WayTo(new(0, Knob, 6.3f), landing, dormer, hall, living, kitchen);
    }

    private static void MarkStorey(Room middle, AreaZoneType zone) =>
        middle.Zone(
            zone,
            new(middle.Width / 2, middle.Height / 2, middle.Depth / 2),
            new(20, middle.Height + Room.Between, 12)
        );
}
