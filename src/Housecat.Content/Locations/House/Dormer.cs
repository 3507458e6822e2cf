/*
 * Furnishes the dormer and lays two trails through it, one to the safe and one to the garage. The
 * flash drive and the garage key come ready made, since other rooms refer to the same instances:
 * the hobby room's computer lists the drive, and the hall's cat hole is locked with the key.
 * Furnish passes the drive on to the dressing table's corner and the key to the big watch's.
 * Positions are metres in the room's own frame; along a wall a single number does.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Locks;
using Housecat.Game.Quests.ScenePoints.Breaking;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.House;

/// <summary>Granny's bedroom under the roof, where she keeps her secrets.</summary>
internal static class Dormer
{
    public static void Furnish(Room room, Prop secretDrive, Prop garageKey)
    {
        room.Zone(AreaZoneType.Dormer);
        AddBed(room);
        AddWardrobe(room);
        AddDressingTable(room, secretDrive);
        AddHairdressing(room);
        AddBigWatch(room, garageKey);

        room.Place(Fabrics.RoundRug(2.2f, first: Palette.Lavender, second: Palette.Cream), (2.7f, 1.9f));
        // At 0.9 and 2.9 the beams leave the pendant, hung at 1.9, midway between them.
        room.HangFromCeiling(Timber.RoofBeam(room.Width), (room.Width / 2, 0.9f));
        room.HangFromCeiling(Timber.RoofBeam(room.Width), (room.Width / 2, 2.9f));
        room.West.Window(2.2f, width: 0.9f, height: 0.9f, sill: 1.5f).Put(Plants.Cactus());
        room.HangFromCeiling(Lamps.Pendant(), (2.7f, 1.9f));
        room.View("from the door", from: (5.2f, 1.5f), towards: (0.8f, 3.2f))
            .View("east", from: (0.8f, 1.6f), towards: (5f, 3.4f));
    }

    private static void AddBed(Room room)
    {
        room.North.Place(Beds.Quilted(1.4f), 2.3f)
            .Top.Spread(1.1f, Fabrics.Cushion(Palette.Pink), Fabrics.Cushion(Palette.Lavender));
        // The tables stand 1.05 either side of the bed's middle at 2.3, so they and the painting
        // move with it.
        room.North.Place(Storage.BedsideTable(), 1.25f).Top.Put(Lamps.Table());
        room.North.Place(Storage.BedsideTable(), 3.35f).Top.Spread(0.44f, Clocks.Mantel(), Crockery.Teacup());
        room.North.Hang(WallArt.Painting(Pictures.Bouquet, 0.5f), 2.3f, height: 1.75f);
        room.Place(Storage.Trunk(), (2.3f, 3f)).Top.Spread(0.8f, Toys.Teddy(Palette.Cream), Books.Lying(2));
        room.Place(Fabrics.Slipper(), (3.3f, 4.3f), turn: 70);
        room.Spot("Beside the slipper", new(3.3f, 0.1f, 4.3f)).Tagged<PoopHintTag>();
        room.Place(Seats.Armchair(Palette.DustyRose), (0.62f, 4.2f), turn: -60);
    }

    /// <summary>The bookcase is the way up.</summary>
    private static void AddWardrobe(Room room)
    {
        // The wardrobe takes up 4.0 to 5.3 along the wall and the bookcase 3.05 to 3.95. Keep that
        // gap of 5 cm small, or the cat loses its way up.
        var top = room.East.Place(Storage.Wardrobe(1.3f), 4.65f).Top;
        top.Put(Boxes.Parcel(), x: -0.45f);
        // Reaches from 0.2 to 1.0 above the top, so a cat on the wardrobe is inside and one on the
        // floor is not.
        room.Zone(AreaZoneType.HighestPoint, top.Middle + Vector3.Up * 0.6f, new(0.6f, 0.8f, 1.3f));
        room.Spot("Highest point", top.Middle).Tagged<HighestHousePointHintTag>();

        var bookcase = room.East.Place(Storage.Bookcase(0.9f, wood: Palette.Pine), 3.5f);
        bookcase.Shelf(0).Put(Books.Run(0.75f, firstNumber: 3));
        bookcase.Shelf(1).Spread(0.75f, Ornaments.ChinaDuck(Palette.Pink), Ornaments.Photograph());
        bookcase.Shelf(2).Put(Books.Run(0.75f, firstNumber: 7));
        bookcase.Shelf(3).Spread(0.75f, Crockery.Vase(Palette.Plum), Ornaments.Gnome());
        top.Put(BlueFish.Numbered(4), x: -0.1f, z: 0.1f);
    }

    private static void AddDressingTable(Room room, Prop secretDrive)
    {
        room.South.CurtainedWindow(2.7f, Palette.Lavender)
            .Spread(1.1f, Plants.Geranium(Palette.China), Ornaments.ChinaCat(Palette.PowderBlue));
        var chest = room.South.Place(Storage.ChestOfDrawers(1.1f, drawers: 3), 4.5f);
        chest.Top.Put(Crockery.VaseOfFlowers(Palette.Lavender), x: 0.4f, z: -0.1f);
        // The same key goes into the piggy bank and to the strongbox as the one that fits, so it
        // has to be made before both.
        var key = Keys.DoorKey(Palette.Tomato, "Safe key").Tagged<SafeKeyTag>().Tagged<SafeHintTag>();
        chest
            .Top.Put(PiggyBanks.PiggyBank(savings: key), x: -0.15f, z: -0.05f)
            .Tagged<PigBankTag>()
            .Tagged<BreakPiggyHintTag>();
        var safe = room.South.Place(Keys.Strongbox(key), 1.1f).Renamed("Safe");
        safe.Top.Put(secretDrive, z: -0.05f, turn: 70);
        // The tags belong on the attacher inside the safe, so its scene object is wrapped in a
        // Prop of its own. SafeHintTag is on the key too, and finds the pair.
        new Prop(safe.Get<Safe>()._attacher!.SceneObject).Tagged<SafeSecretTag>().Tagged<SafeHintTag>();
        room.Place(Seats.Pouffe(Palette.Pink), (3.65f, 0.6f));
        room.South.Hang(WallMirrors.Oval(), 4.5f, height: 1.35f);
        room.South.Hang(WallArt.Painting(Pictures.CatPortrait(Palette.Ginger), 0.45f), 1.1f, height: 1.2f);
        room.Place(Lamps.Floor(), (0.35f, 0.4f));
    }

    private static void AddHairdressing(Room room)
    {
        room.Place(Tables.Plain(0.9f, 0.35f, height: 0.3f, Palette.Pine), (2.6f, 0.4f))
            .Top.Spread(0.85f, HairTools.Clipper(), HairTools.Clamp(), Sprayers.HairSpray(), FootTraps.DrawingPin());
        room.Place(WaterGuns.HairGrowingGun(), (1.8f, 0.45f), turn: 30);
        room.Place(JuiceMugs.JuiceMug(volume: 1), new Vector3(1.8f, 0.14f, 0.45f)).Renamed("Hair tonic");
    }

    /// <summary>It covers a hole in the wall, with a cubby behind that leads on to the secret room.</summary>
    private static void AddBigWatch(Room room, Prop garageKey)
    {
        const float At = 2.2f;
        const float Cubby = 1.7f;
        var style = new RoomStyle(Patterns.Planks(Palette.Walnut), Patterns.Bricks(Palette.Brick))
        {
            Ceiling = Patterns.Boards(Palette.Oak),
            Trim = Palette.Oak,
        };
        // The shift of 2.2 - 0.85 = 1.35 centres the cubby on At, so the watch, the doorway and
        // the cat hole stand in one line. The hole is placed at Cubby / 2 because it counts from
        // the cubby's corner, not the bedroom's.
        var cubby = room.Beside(Side.West, "Cubby", Cubby, Cubby, style, shift: At - Cubby / 2, height: 1.3f)
            .Zone(AreaZoneType.Hole);
        room.DoorwayTo(cubby, At, width: 0.55f, height: 0.62f);
        var way = cubby.West.Place(CatHoles.Open(SceneType.SecretRoomScene, "Secret", Palette.Plum), Cubby / 2, gap: 0);

        // In front of the watch: a cat that has started over in the secret room would be shut in behind it.
        way.SceneObject.GetInChildren<SpawnPoint>()!.Transform.Position = room.Point(0.8f, 0.02f, At);
        cubby.Place(Boxes.Crate(0.25f), (1.2f, 1.45f)).Top.Put(garageKey, turn: 60);

        // In x this runs from -2.0 to 1.2: through the cubby, and far enough into the bedroom to
        // take in the spawn point at 0.8. The watch is built with the zone, so the zone comes
        // first.
        var beside = room.Zone(AreaZoneType.BigWatchArea, new(-0.4f, 0.6f, At), new(3.2f, 1.4f, Cubby + 0.1f));
        room.West.Place(Entrances.BigWatch(beside), At, gap: 0.04f).Tagged<BigWatchHintTag>();
    }
}
