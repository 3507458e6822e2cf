/*
 * Puts the car into the garage, adds the drive behind its gate and tags what the repairs need.
 * AddCar places the set first, for it then looks up the car's moving body inside it to hang a zone
 * there. MarkRepairs gives each tool or loose part the same hint tag as the place it is for, so
 * that the two can be found as a pair.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Garage;

// The car with the marks that its story needs, and the drive that its gate opens on.
internal static partial class Bay
{
    private static void AddCar(Room room, MechanicsCar car)
    {
        room.Place(car.Set, CarPlace);
        // The zone is hung on the rigid body and not on the room, so that it goes along when the
        // car moves.
        var body = car.Set.SceneObject.GetInChildren<CarLogic>()!._carRB.Transform;
        room.Zone(AreaZoneType.Car, CarPlace + new Vector3(-0.15f, 0.6f, 0), new(1, 0.7f, 1.2f))
            .Transform.SetParent(body);
        // Laid flat by a quarter turn about x, which Place can't give, as its turn is about the
        // upright axis.
        room.Place(car.Wheel, new Vector3(4.1f, 0.1f, 1.5f)).Transform.LocalRotation = Quaternion.Euler(90, 0, 0);
        MarkRepairs(car);

        var drive = room.Beside(Side.East, "Drive", width: 6, depth: room.Depth, RoomStyle.Yard, height: 2.3f);
        // Gate, paving and sign all take their place from CarPlace.Z, so the opening stays in line
        // with the car.
        room.DoorwayTo(drive, CarPlace.Z, MechanicsCar.GateWidth, MechanicsCar.GateHeight);
        // Over the gate, the hoist would hang before it.
        room.East.Hang(
            WallArt.Sign("MIND\nTHE GATE", ink: Palette.Ink, board: Palette.SafetyYellow),
            CarPlace.Z - MechanicsCar.GateWidth / 2 - 0.47f,
            height: 1.75f
        );
        drive.Place(
            Prop.Named("Paving")
                .Looks(Shapes.Box(drive.Width, 0.01f, 3, 0.003f), Patterns.Paving(Palette.Concrete))
                .Fixed(),
            (drive.Width / 2, CarPlace.Z)
        );
        drive.Place(Greenery.Bush(1.3f, Palette.Pink), (4.2f, 1));
        drive.Place(Greenery.Bush(1.4f, Palette.Lemon), (4.6f, 6));
        drive.East.Place(Greenery.Ivy(1.9f), at: 2.2f, gap: 0);
    }

    private static void MarkRepairs(MechanicsCar car)
    {
        car.Wheel.Tagged<RepairKitTag>().Tagged<PumpHintTag>().Tagged<AxleHintTag>();
        PartWith<WheelAxleLogic>().Tagged<AxleHintTag>().Tagged<BoltsHintTag>();
        car.Hammer.Tagged<RepairKitTag>().Tagged<DentHintTag>();
        PartWith<CarDentLogic>().Tagged<DentHintTag>();
        PartWith<EngineLiftTag>().Tagged<RepairKitTag>();

        car.Plate.Tagged<TrimKitTag>().Tagged<PlateHintTag>();
        PartWith<LicensePlateTag>().Tagged<PlateHintTag>();
        car.Mirror.Tagged<TrimKitTag>().Tagged<MirrorHintTag>();
        PartWith<SideMirrorTag>().Tagged<MirrorHintTag>();
        car.Saw.Tagged<TrimKitTag>().Tagged<SpoilerHintTag>();
        // The hint goes on the point where the saw is attached, not on the whole spoiler.
        PartWith<SpoilerLogic>().Get<SpoilerLogic>()._sawAttacher.SceneObject.Add<SpoilerHintTag>();
        PartWith<GloveBoxLogic>().Tagged<GloveBoxHintTag>();
        // Includes inactive doors, so that one which is switched off at this moment is tagged too.
        foreach (var door in car.Set.SceneObject.GetAllInChildren<CarDoorTag>(includeInactive: true))
            door.SceneObject.Add<CarPaintHintTag>();

        car.Key.Tagged<IgnitionHintTag>();
        PartWith<CarLogic>().Get<CarLogic>()._attacher.SceneObject.Add<IgnitionHintTag>();

        // Finds the first such component within the set. The car must have it: with none, the null
        // is followed and building the garage fails here.
        Prop PartWith<T>()
            where T : Component => car.Set.SceneObject.GetInChildren<T>()!.SceneObject;
    }
}
