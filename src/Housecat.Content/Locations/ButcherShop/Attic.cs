/*
 * Fits out the attic, from the hatch and the case with its lighters to the old things around them.
 * BackOfShop makes the room with Style, cuts the openings from the vent shaft and the cold room,
 * and then calls Furnish, which passes the room on to AddCase and AddLumber. Floor positions are
 * (x, z), counted east and north from the south-west corner, while props on a wall take their
 * distance along it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>
/// The shop's old things. The ladder comes up in the west, and the hatch over the cold room is in the east.
/// </summary>
internal static class Attic
{
    public static RoomStyle Style =>
        new(Patterns.Planks(Palette.Oak), Patterns.Bricks(Palette.Brick.Lighter(0.1f)))
        {
            Ceiling = Patterns.Boards(Palette.Honey),
            Trim = Palette.Walnut,
        };

    public static void Furnish(Room room)
    {
        // Tasks know the room by this zone, which is what Tasks.Reaching and its neighbours take.
        room.Zone(AreaZoneType.Attic);
        // Has to cover the hole that BackOfShop cuts. The middle of that hole is (2.6, 2.3) in the
        // cold room, since 2.15 + 0.9 / 2 = 2.6 and 1.85 + 0.9 / 2 = 2.3, and that is (5.2, 1.1)
        // here. ShowTheWay names the same spot, so move them together.
        room.Place(Ducts.SlidingPanel(Ducts.Hatch(), Vector3.Forward), (5.2f, 1.1f))
            .Renamed("Attic hatch")
            .Tagged<AtticHatchTag>();
        AddCase(room);
        AddLumber(room);

        // A beam is as long as the room is wide, so it hangs by its middle at x = 3.2. The lamp at
        // z = 2.6 is midway between two beams.
        foreach (var z in (float[])[0.5f, 1.9f, 3.3f, 4.6f])
            room.HangFromCeiling(Timber.RoofBeam(room.Width), (room.Width / 2, z));
        room.HangFromCeiling(Lamps.Pendant(), (3.2f, 2.6f));
        // These guard the ladder's hole, which runs from 0.25 to 1.35 along x and from 3.2 to 4
        // along z. They meet at (1.45, 3.1), as 0.15 + 1.3 = 1.45.
        room.Place(Stairs.Banister(0.9f), (1.45f, 3.1f));
        room.Place(Stairs.Banister(1.3f, endsAtPost: true), (0.15f, 3.1f), turn: 90);
        room.Place(Fabrics.Rug(2.6f, 1.7f, Palette.OxBlood, Palette.Mustard), (3.3f, 2.7f));
        room.North.Window(3.2f, width: 1, height: 1, sill: 0.75f).Spread(0.9f, Plants.Cactus(), Crockery.Bottle());
        room.View("from the ladder", from: (2.3f, 4.1f), towards: (6, 2.6f))
            .View("west", from: (5.6f, 2.7f), towards: (0.5f, 1.6f));
    }

    /// <summary>
    /// One button works both the case and the hatch. There is a spare lighter, in case one rolls away.
    /// </summary>
    private static void AddCase(Room room)
    {
        var inside = room.Place(Cases.AtticCase(), (5.9f, 2.8f), turn: 90).Top;
        // The ice block in the cold room has the same tag, so one hint covers both the tool and
        // what it is for.
        inside.Spread(0.3f, Lighters.FlipLighter(), Lighters.FlipLighter()).Tagged<ThawHintTag>();

        var panel = Prop.Named("Attic panel")
            .Looks(
                new Model()
                    .Add(Panels.Plate(0.3f, 0.3f, 0.06f, Palette.SafetyYellow), new Vector3(0, 0, 0.03f))
                    .Solid(Shapes.Block(0.3f, 0.3f, 0.06f))
                    .Add(Shapes.Torus(0.095f, 0.011f, sides: 26).Facing().At(0, 0.15f, -0.03f), Palette.Charcoal)
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);
        room.East.Hang(panel, 3.5f, height: 0.18f)
            .PushButton(
                "Attic button",
                ControlLooks.Button(Palette.Tomato, 0.08f),
                new(0, 0.15f, -0.032f),
                Links.OnFront
            )
            .Tagged<AtticButtonTag>();
        room.East.Hang(
            WallArt.Sign("In case\nof ice", 0.7f, ink: Palette.Tomato, board: Palette.China),
            3.15f,
            height: 0.85f
        );
        // On the east wall the distance is z, so 1.1 puts the sign level with the hatch.
        room.East.Hang(
            WallArt.Sign("Cold room\nbelow", 0.6f, ink: Palette.Cobalt, board: Palette.Frost),
            1.1f,
            height: 0.7f
        );
    }

    private static void AddLumber(Room room)
    {
        // Takes the year from the constant that the den's console is made with, so clue and
        // password can't drift apart.
        room.North.Hang(
            WallArt.Sign(
                $"Grand opening\n{ButcherShopScene.Founded}",
                1.3f,
                ink: Palette.OxBlood,
                board: Palette.Butter
            ),
            5.1f,
            height: 1.25f
        );
        room.North.Place(Storage.Trunk(Palette.Teal), 5.1f)
            .Top.Spread(0.8f, Clocks.Mantel(), Ornaments.Photograph(), Lamps.Candlestick());
        room.North.Place(Seats.Pouffe(Palette.Mustard), 3.2f);
        room.Place(Trophies.Owl(), (4.1f, 4.6f));
        room.Place(Fabrics.RoundRug(1, first: Palette.Cream, second: Palette.Mustard), (5.8f, 2.9f));
        room.Place(Seaside.Barrel(), (6.1f, 0.35f)).Top.Put(Ornaments.PlasterPig());
        room.East.Hang(ShopSigns.ButcherOfTheMonth("Once"), 2.55f, height: 1.4f);
        room.South.Hang(WallMirrors.Oval(), 5.2f, height: 1.3f);

        var shelves = room.South.Place(Storage.Bookcase(1.2f, shelves: 3), 3.3f);
        shelves.Shelf(0).Put(Books.Run(1, firstNumber: 5));
        shelves.Shelf(1).Row(5, i => Crockery.JamJar(Palette.Brights[i]), gap: 0.09f);
        shelves.Shelf(2).Spread(1, Ornaments.ChinaDuck(), Crockery.Teapot(), Ornaments.Gnome());
        shelves.Top.Spread(1, Crockery.Vase(Palette.Teal), Crockery.Vase(Palette.Mustard)).Tagged<VaseTag>();

        room.Place(Seats.Armchair(Palette.Forest), (0.8f, 0.9f), turn: -130).Top.Put(Toys.Teddy());
        room.Place(Lamps.Floor(), (0.3f, 1.8f));
        room.South.Place(Clocks.Longcase(), 2.1f);
        room.West.Hang(Trophies.WolfHead(), 2.3f, height: 1.5f);
        room.West.Hang(WallArt.Painting(Pictures.Sailboat), 1, height: 1.5f);
        // The second parcel is 0.26 against 0.34, so the smaller one lies on top.
        room.Place(Boxes.Carton(), (5.95f, 4.5f), turn: 12).Top.Stack(2, i => Boxes.Parcel(0.34f - i * 0.08f));
        room.Place(Boxes.Crate(), (4.3f, 0.35f), turn: -6).Top.Stack(4, _ => Crockery.Plate(Palette.OxBlood));
        room.Place(Boxes.Open(), (2.1f, 2.2f), turn: 25).Top.Put(CatThings.Yarn(Palette.Berry));
        room.Floor.Row(5, i => Toys.Skittle(Palette.Brights[i]), 3.6f, 1.5f, gap: 0.07f);
    }
}
