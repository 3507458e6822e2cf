/*
 * Furnishes the cold room in its two states: the switched-off freezer with its stock and frozen
 * octopus, and the winter that the story can show. BackOfShop furnishes the octopuses' home first,
 * because Furnish needs the bath from there as the target of the octopus's teleporter. The Add
 * methods each fill one part of the room and tag what hints, tasks and scene points look for.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Props.Octopuses;
using Housecat.Game.World.Catchers;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>A walk-in freezer that has been left switched off, with an octopus in the last of its ice.</summary>
internal static class ColdRoom
{
    /// <summary>Where the boarded door is, along the north wall.</summary>
    public const float WayOn = 3.9f;

    public static RoomStyle Style =>
        new(Patterns.Slabs(Palette.PowderBlue.Darker(0.08f), 0.6f), Ducts.Sheeting(Palette.Frost))
        {
            Wainscot = Patterns.Tiles(Palette.SkyBlue, 0.2f),
            Ceiling = Palette.Frost,
            Trim = Palette.WhiteTile,
            Underfoot = SurfaceMaterial.Stone,
        };

    /// <param name="bath">Where the octopus lives once it has been brought home.</param>
    public static void Furnish(Room room, Transform bath)
    {
        room.Zone(AreaZoneType.FreezeRoom);
        // Stands in the wall to the kitchen, hence the negative z. The room begins 2.6 along the
        // kitchen, so 2.6 here is the doorway that BackOfShop cuts at 5.2 there.
        room.Place(Fridges.ColdRoomDoors(), (2.6f, -Wall.Thickness));
        AddFreezer(room);
        AddOctopus(room, bath);
        AddStock(room);
        AddWinter(room);

        room.Place(BatteredDoors.Boarded(0.8f, 0.9f), (WayOn, room.Depth + 0.03f))
            .Renamed("Octopus door")
            .Tagged<OctopusDoorTag>()
            .Tagged<OctopusDoorHintTag>();
        room.North.Hang(WallArt.Sign("No\noctopuses!", 0.6f, ink: Palette.OxBlood), WayOn, height: 1.3f);
        room.North.Hang(ColdStore.Chiller(), 2.4f, height: 2.05f);
        room.East.Hang(ColdStore.FrostyPipe(), 3.4f, height: 0.66f);
        room.East.Hang(ColdStore.FrostyPipe(3.6f), 2.4f, height: 2.1f);
        room.East.Hang(
            WallArt.Sign("Keep\nfrozen", 0.8f, ink: Palette.Cobalt, board: Palette.China),
            1.7f,
            height: 1.4f
        );
        room.HangFromCeiling(Laden(MeatRails.UnderTheCeiling()), (4, 1.5f));
        // A position with three numbers brings its own height, so the rail has to be given the
        // ceiling's.
        room.Place(Laden(MeatRails.UnderTheCeiling(1.7f)), new Vector3(1.5f, room.Height, 2.2f), turn: 90);
        room.View("from the doors", from: (2.6f, 0.3f), towards: (2, 4.5f))
            .View("east", from: (1, 1.4f), towards: (5.2f, 2.8f))
            .View("back", from: (4.2f, 4.4f), towards: (1, 0.8f));
    }

    /// <summary>Its meat is loot like all that stands on the shelves, but no hint leads to it: it hangs high.</summary>
    private static Prop Laden(Prop rail)
    {
        // The tag goes on each piece that can be grabbed, not on the rail, and it is ColdMeatTag
        // where the shelves use FridgeItemTag. The same rail is returned, so that the call can be
        // wrapped round it while placing.
        foreach (var meat in rail.SceneObject.GetAllInChildren<GrabbableObject>())
            meat.SceneObject.Add<ColdMeatTag>();
        return rail;
    }

    private static void AddFreezer(Room room)
    {
        var freezer = room.North.Place(Fridges.ChestFreezer(), 1.2f, gap: 0.1f);
        // The cast holds only while the chest freezer's plug is a Tumbler; with another control
        // the scene would fail to build here. RestoredBy needs the rocker for its on and off
        // buttons.
        var logic = freezer.Get<FridgeLogic>();
        ((Tumbler)logic.plug).RestoredBy<FreezerOnTag>();
        logic.rotatorArticulation.SceneObject.Add<FridgeControllerTag>();
        room.North.Hang(
            WallArt.Sign("NEVER below\n-19°C", 0.8f, ink: Palette.Tomato, board: Palette.China),
            1.2f,
            height: 1.15f
        );
        room.Place(Boxes.Crate(0.4f), (0.3f, 3.33f), turn: 3).Top.Put(Meats.Steak()).Tagged<FridgeItemTag>();
    }

    private static void AddOctopus(Room room, Transform bath)
    {
        // One spot for both, so that the octopus sits inside the ice.
        var at = (2.6f, 3.9f);
        room.Place(SnowAndIce.IceBlock(0.72f), at).Tagged<ThawHintTag>();
        // The tags and the teleporter belong on the object that has the OctopusPart, not on the
        // root of the placed prop. Without such a part, building stops here with an exception.
        Prop body = room.Place(Octopuses.Frozen(), at).SceneObject.GetInChildren<OctopusPart>()!.SceneObject;
        body.Tagged<RescuedOctopusTag>().Tagged<HomecomingHintTag>().With(new PhysicsTeleporter { _target = bath });
    }

    private static void AddStock(Room room)
    {
        Colour[] flavours = [Palette.Pink, Palette.Mint, Palette.Butter, Palette.Oak];
        var near = room.West.Place(ColdStore.Rack(), 0.8f);
        near.Shelf(0)
            .Spread(1.3f, Meats.Fish(), Meats.Sausage(), Meats.Fish(), Meats.ChickenLeg())
            .Tagged<FridgeItemTag>();
        // Five tubs share four flavours, so the remainder starts again: i = 4 gives pink, as i = 0
        // did. Without it the index would run past the end.
        near.Shelf(1).Row(5, i => ColdStore.IceCream(flavours[i % 4]), gap: 0.08f).Tagged<FridgeItemTag>();
        near.Shelf(2).Row(4, _ => ColdStore.FrozenPack(), gap: 0.1f).Tagged<FridgeItemTag>();
        // No FridgeItemTag here, nor on the ice cubes and parcels elsewhere in the room. The
        // fish's number has to match that of its BlueFish.Search.
        near.Shelf(3).Spread(1.3f, Boxes.Parcel(), BlueFish.Numbered(25), Boxes.Parcel(0.35f, 0.28f));

        var far = room.West.Place(ColdStore.Rack(), 2.33f);
        far.Shelf(0).Row(4, _ => ColdStore.FrozenPack("Chips", Palette.Orange), gap: 0.1f).Tagged<FridgeItemTag>();
        far.Shelf(1).Row(5, _ => ColdStore.IceCube(), gap: 0.12f);
        // Runs through the flavours backwards, from 3 to 0, so this row can't be longer than four.
        far.Shelf(2).Row(4, i => ColdStore.IceCream(flavours[3 - i]), gap: 0.14f).Tagged<FridgeItemTag>();
        far.Shelf(3).Row(3, _ => Boxes.Parcel(), gap: 0.12f);

        var pallet = room.Place(ColdStore.Pallet(), (0.39f, 4.37f)).Top;
        pallet.Stack(3, i => Boxes.Parcel(0.36f - i * 0.04f), x: -0.18f, z: 0.12f);
        pallet.Row(3, _ => ColdStore.FrozenPack("Prawns", Palette.Coral), z: -0.24f).Tagged<FridgeItemTag>();
        pallet.Put(ButchersMeats.Ham(), x: 0.22f, z: 0.12f).Tagged<FridgeItemTag>();
        room.Floor.Put(ColdStore.IceCube(), 3.3f, 2.9f, turn: 30);
        room.Floor.Put(ColdStore.IceCube(), 1.9f, 3.5f, turn: 10);
        room.Place(ColdStore.RubberMat(), (2.6f, 0.5f));
        room.South.Hang(Clocks.Wall(), 4.3f, height: 1.6f);
        room.South.Place(Boxes.Crate(), 1.2f).Top.Stack(3, _ => ColdStore.IceCube());
        room.South.Place(Seaside.Barrel(), 4.1f).Top.Put(ColdStore.IceCream(Palette.Lavender)).Tagged<FridgeItemTag>();
    }

    /// <summary>
    /// Everything of the winter has to be added inside this callback. Changeable runs it first and
    /// then makes the renderers of the group non-static, so a later addition would miss that step.
    /// The one tag on the group lets it be shown or hidden as a whole.
    /// </summary>
    private static void AddWinter(Room room) =>
        room.Changeable(
                "Winter",
                floor =>
                {
                    var winter = floor.Parent;
                    var drift = SnowAndIce.Snowdrift(1.7f, 1.1f).Under(winter, new(4.2f, 0, 1.7f), turn: 90);
                    // Gives the hint a point of its own, just above the drift's origin.
                    drift.Holder("Middle", Vector3.Up * 0.05f).Tagged<SnowdriftHintTag>();
                    SnowAndIce.Snowman().Under(winter, new(4.95f, 0, 4.35f), turn: 35);
                    SnowAndIce.Snowman().Under(winter, new(5, 0, 0.45f), turn: 125);
                    SnowAndIce.Snowman().Under(winter, new(3.3f, 0, 4.45f), turn: -10);
                    // Lines up with the frosty pipe that Furnish hangs on the east wall at 3.4 and
                    // height 0.66. The boarded door has the same hint tag, so a hint for the door
                    // takes in the icicles too.
                    SnowAndIce.Icicles(5).Under(winter, new(5.1f, 0.66f, 3.4f), turn: 90).Tagged<OctopusDoorHintTag>();
                    ColdStore.Snowfall(4.4f).Under(winter, new(2.7f, 2.5f, 2.4f));
                    // The banks lie 0.15 from their walls: 5.4 - 5.25 in the east, 4.8 - 4.65 in
                    // the north, and 0.15 in the south. Each is turned to suit its wall.
                    ColdStore.SnowBank(2).Under(winter, new(5.25f, 0, 1.7f), turn: 90);
                    ColdStore.SnowBank(1.3f).Under(winter, new(2.3f, 0, 4.65f));
                    ColdStore.SnowBank(1).Under(winter, new(4.6f, 0, 0.15f), turn: 180);
                }
            )
            .Tagged<WinterTag>();
}
