/*
 * Builds the whole garage level in one call to Build. The rooms are made first, each placed
 * against one that exists already, and then furnished, because several Furnish methods need more
 * than one room or share an object. Two objects are shared: the car, whose parts are spread over
 * bay, attic and gym, and the pass key, known to the workshop and its attic. Only when the rooms
 * are complete is the building spawned, followed by the stage and the mechanic.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Characters.Mechanic;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Content.Locations.Garage;

/// <summary>
/// The car's bay, with its gate to the east. North of it, behind the roller gate, lie the workshop and then the gym.
/// The bay and the workshop each have an attic.
/// </summary>
public static class GarageScene
{
    /// <summary>Metres from the workshop's west wall.</summary>
    private const float LoftShift = 3.6f;

    private static Lighting Light =>
        Daylight.Indoors(key: new(0.34f, 0.3f, 0.2f), above: new(0.7f, 0.71f, 0.77f), below: new(0.9f, 0.9f, 0.95f));

    public static void Build(Scene scene)
    {
        // Asked for before the rooms, as functions to call, so that the work can be under way
        // before the mechanic is spawned at the end.
        Ahead.Make(() => Graphs.Of(MechanicClips.Graph), () => MechanicBody.Design);
        WholeCat.MakeAhead();
        var building = new Building("Granny's garage", Light)
        {
            HidesUnseenRooms = true,
            LargestTile = 2.5f,
            WorthTiling = 1000,
            FarDetail = 0.03f,
        };
        var bay = building.Room("Bay", width: 9.6f, depth: 7.4f, Bay.Style, height: 3);
        var workshop = bay.Beside(Side.North, "Workshop", width: 9.6f, depth: 6, WorkshopFloor.Style);
        var attic = bay.Above("Attic", width: 6.6f, bay.Depth, BayAttic.Style, height: 2.3f);
        bay.DoorwayTo(workshop, Bay.RollerGateAt, RollerGates.Width, RollerGates.Height);

        // One car for the whole level: the attic lays out its plate and mirror, and the gym takes
        // its key.
        var car = new MechanicsCar(GarageStory.CarSteps);
        Bay.Furnish(bay, attic, car);
        BayAttic.Furnish(attic, car);
        MechanicsCorner.Furnish(workshop);

        // The loft is 6 m wide and shifted by 3.6, so it ends flush with the workshop's east wall
        // at 9.6.
        var loft = workshop.Above(
            "Workshop attic",
            width: 6,
            workshop.Depth,
            WorkshopAttic.Style,
            shift: (LoftShift, 0),
            height: 2.2f
        );
        var gym = workshop.Beside(Side.North, "Gym", width: 9.6f, depth: 8, GymHall.Style, height: 3.6f);
        var pass = ShaftDoors.PassKey();
        WorkshopFloor.Furnish(workshop, loft, gym, pass);
        WorkshopAttic.Furnish(loft, pass);
        GymHall.Furnish(gym, car.Key);

        // Each way is given in the coordinates of the room it leaves. The pole is known by its
        // place in the workshop, so LoftShift comes off its x: 5 there would be 1.4 in the loft.
        workshop.WayTo(new(WorkshopFloor.Lift.X, 0.3f, WorkshopFloor.Lift.Z), loft);
        loft.WayTo(new(WorkshopFloor.Pole.X - LoftShift, 0.3f, WorkshopFloor.Pole.Z), bay, attic, workshop, gym);

        scene.Spawn(building.Build());
        new Stage(
            scene,
            SceneType.GrannyGarageScene,
            new GrannyGarageSceneController(),
            Bay.Start,
            yaw: 55
        ).WithMirrors();
        MechanicActor.Spawn(scene, MechanicsCorner.Round(bay, workshop));
    }
}
