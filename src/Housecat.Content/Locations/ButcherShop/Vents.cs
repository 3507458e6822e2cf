/*
 * Lays out three joined rooms behind the kitchen wall and furnishes them. Add places them first,
 * each beside the one before it or the duct, then cuts the doorways, and only then fills them. The
 * octopus sits in the duct before the side vent branches off, so both the larder and the shaft lie
 * beyond it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>A duct from the kitchen, past the octopus's toll and a mouse's larder, to the foot of a ladder.</summary>
internal static class Vents
{
    /// <summary>
    /// Width and height of the duct at once; half of it is the middle line on which the doorways,
    /// flanges and fan are centred.
    /// </summary>
    private const float Bore = 0.8f;

    private static RoomStyle Style =>
        new(Ducts.Sheeting(Palette.Slate.Lighter(0.25f)), Ducts.Sheeting(Palette.Steel))
        {
            Ceiling = Ducts.Sheeting(Palette.Steel),
            Trim = Palette.Slate,
            Underfoot = SurfaceMaterial.Metal,
        };

    /// <summary>Returns the rooms, from the kitchen's grille to the foot of the ladder.</summary>
    public static Room[] Add(Room kitchen, Prop banknote)
    {
        // The shifts and the doorways belong together. The duct is shifted by 0.4, so its middle
        // is at 0.8 along the kitchen wall, where the grille's opening is cut. The side vent
        // starts at 2.5, so its opening is at 2.9. The shaft, twice as wide, starts at -0.4 to be
        // centred on the duct.
        var duct = kitchen
            .Beside(Side.North, "Vent", Bore, depth: 3.6f, Style, shift: 0.4f, height: Bore)
            .Zone(AreaZoneType.Vents);
        var branch = duct.Beside(Side.West, "Side vent", width: 2.2f, Bore, Style, shift: 2.5f);
        var shaft = duct.Beside(
            Side.North,
            "Vent shaft",
            width: 1.6f,
            depth: 1.4f,
            Style,
            shift: -0.4f,
            Room.UsualHeight
        );
        kitchen.DoorwayTo(duct, at: 0.8f, Bore, height: 0.75f);
        // As wide as the duct, or a cat that trots along its side would be held up by a jamb.
        duct.DoorwayTo(branch, at: 2.9f, Bore, height: 0.68f).DoorwayTo(shaft, at: Bore / 2, Bore, height: 0.7f);

        duct.Place(Octopuses.InTheVents(banknote), (Bore / 2, 1.3f));
        foreach (var z in (float[])[0.7f, 2.1f])
            duct.Place(Ducts.Flange(), (Bore / 2, z));
        duct.West.Hang(WallArt.Sign("Toll\nahead", 0.3f, ink: Palette.Forest), 1, height: 0.45f);
        duct.View("toll", from: (0.4f, 0.2f), towards: (0.4f, 3.5f));

        FurnishLarder(branch);
        FurnishShaft(shaft);
        return [duct, branch, shaft];
    }

    private static void FurnishLarder(Room room)
    {
        room.West.Hang(Ducts.Fan(), Bore / 2, height: 0.42f);
        room.Place(Ducts.Flange(), (1.2f, Bore / 2), turn: 90);
        room.Floor.Put(Pantry.Cheese(), 0.75f, 0.62f, turn: 30);
        room.Floor.Put(Pantry.Cookie(), 1f, 0.2f);
        room.Floor.Put(CatThings.ToyMouse(), 0.5f, 0.22f, turn: -70);
        room.Floor.Put(CatThings.Yarn(Palette.Teal), 1.5f, 0.62f);
        room.Floor.Put(BlueFish.Numbered(24), 0.35f, 0.5f);
        room.View("fan", from: (2.2f, 0.4f), towards: (0, 0.4f));
    }

    private static void FurnishShaft(Room room)
    {
        // Longer than the room is high by the thickness between rooms, so that it reaches through
        // the ceiling.
        room.North.Place(Ducts.Ladder(room.Height + Room.Between, width: 1), 0.8f, gap: 0);
        room.West.Hang(Ducts.Fan(), 0.7f, height: 1.3f);
        room.East.Hang(
            WallArt.Sign("Attic\nupstairs", 0.5f, ink: Palette.Navy, board: Palette.Butter),
            0.8f,
            height: 0.6f
        );
        room.Floor.Stack(3, _ => PiggyBanks.Coin(), 0.15f, 0.3f);
        room.View("ladder", from: new Vector3(0.7f, 0.35f, 0), towards: new(0.9f, 1.1f, 1.4f));
    }
}
