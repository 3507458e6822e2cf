/*
 * Furnishes the attic over the garage bay with stair rails, a rack of car spares, three pigeon
 * roosts, the bears' tea party and the lumber. Furnish is the way in: it marks the room as a zone,
 * calls the four Add methods, then hangs the beams and the lamp and names the views. Floor places
 * are (x, z) in metres, x growing eastwards and z northwards, and a wall's first number is the x
 * or z along it. The chapters in GarageStory find their props by the tags put on here, so a prop
 * that loses its tag drops out of its task.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Cameras;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Garage;

/// <summary>Lumber, pigeons, and the corner where the mechanic has tea with his bears.</summary>
internal static class BayAttic
{
    public static RoomStyle Style =>
        new(Patterns.Planks(Palette.Pine), Patterns.Boards(Palette.Sage))
        {
            Ceiling = Patterns.Boards(Palette.Linen),
            Trim = Palette.Walnut,
        };

    /// <summary>
    /// The car has to be the one that also furnishes the bay, since its loose plate and mirror are
    /// laid out up here.
    /// </summary>
    public static void Furnish(Room room, MechanicsCar car)
    {
        // The errand "Sneak upstairs" is done by reaching this zone.
        room.Zone(AreaZoneType.GarageAttic);
        room.Place(Stairs.Newel(), (Bay.StairWidth, Bay.StairHead - 0.08f));
        // Both rails and the newel are measured from Bay's stair constants, so they follow when
        // the stairs are moved. This one is as long as the run from foot to head.
        room.Place(
            Stairs.Banister(Bay.StairHead - Bay.StairFoot, endsAtPost: true),
            (Bay.StairWidth + Stairs.FromEdge, Bay.StairFoot - 0.06f)
        );
        room.Place(Stairs.Banister(Bay.StairWidth - 0.01f, endsAtPost: true), (0.05f, Bay.StairFoot - 0.06f), turn: 90);
        AddSpares(room, car);
        AddRoosts(room);
        AddTeaParty(room);
        AddLumber(room);

        // With a depth of 7.4 the middle beam hangs at half, 3.7, and the others 1.3 from either
        // end. The x follows the room's width, but these z values are fixed and need changing by
        // hand if the bay's depth does.
        foreach (var z in new[] { 1.3f, 3.7f, 6.1f })
            room.HangFromCeiling(Timber.RoofBeam(room.Width), (room.Width / 2, z));
        room.HangFromCeiling(Lamps.Pendant(0.4f), (3.4f, 4.9f));
        room.View("from the stairs", from: (1.4f, 6.8f), towards: (5, 2.5f))
            .View("from the tea table", from: (5, 2.6f), towards: (2.4f, 6))
            .View("of the tea party", from: (3.2f, 3), towards: (5.4f, 0.9f));
    }

    private static void AddSpares(Room room, MechanicsCar car)
    {
        // The rack stands 3 m along the north wall, and the SPARES sign hangs at the same 3 to
        // stay above it.
        var rack = room.North.Place(Workbenches.SteelRack(shelves: 3, paint: Palette.Tomato), 3);
        rack.Shelf(0).Put(car.Plate, x: -0.25f, z: -0.08f);
        rack.Shelf(0).Put(car.Mirror, x: 0.25f, z: -0.08f);
        rack.Shelf(1)
            .Spread(
                1.1f,
                Canisters.Oiler(Palette.Cobalt),
                Canisters.PaintTin(),
                Crockery.Bottle(),
                HandTools.Spanner()
            );
        rack.Top.Spread(1.1f, Clocks.Mantel(), Crockery.Vase(Palette.Mustard), Boxes.Parcel());
        room.North.Hang(WallArt.Sign("SPARES", ink: Palette.Ink), 3, height: 1.75f);
        room.North.Hang(WallArt.Poster("RALLY", Palette.Leaf), 1.6f, height: 1.3f);

        room.Place(Tyres.Stack(), (4.1f, 7));
        room.North.Place(Storage.ChestOfDrawers(), 5.6f)
            .Top.Front(0.12f)
            .Spread(0.8f, Lamps.Table(), Crockery.Vase(), Ornaments.Gnome());
        room.North.Hang(WallMirrors.Oval(), 5.6f, height: 1.6f);
    }

    private static void AddRoosts(Room room)
    {
        // Three roosts make three birds, which is the count that "Scatter the pigeons" asks for
        // with Times(3).
        Roost(from: (2.6f, 5.3f), to: (5.9f, 5.2f));
        Roost(from: (4.2f, 4.2f), to: (1.9f, 2.9f));
        Roost(from: (3, 1.6f), to: (6, 3.4f));

        // The perches are low, so that a cat on the floor can take a bird from behind.
        void Roost((float X, float Z) from, (float X, float Z) to)
        {
            // The turns are worked out from the coordinates, so the cartons lie at odd angles that
            // are the same in each build: from.X 2.6 gives 78 degrees here, and to.Z 5.2 gives 130
            // below.
            var first = room.Place(Boxes.Carton(0.5f, 0.3f, 0.4f), from, turn: from.X * 30).Top.Middle;
            var second = room.Place(Boxes.Carton(0.5f, 0.28f, 0.4f), to, turn: to.Z * 25).Top.Middle;
            // The bird sits on the first carton and gets the second as an offset, not as a place
            // in the room: for the first roost that is 3.3 in x and -0.1 in z. The tag is on the
            // bird alone, so the cartons are not held back with it until the chapter begins.
            room.Place(Pigeons.GaragePigeon(otherPerch: second - first), first).Tagged<RoostTag>();
            room.Place(FloorMarks.OilStain(0.2f, Palette.China), (from.X + 0.45f, from.Z + 0.3f), turn: to.X * 50);
        }
    }

    private static void AddTeaParty(Room room)
    {
        // The rug counts too: a picture aimed a little low still has the bears in it.
        room.Place(Fabrics.RoundRug(2, first: Palette.Pink, second: Palette.Cream), (5.2f, 1.3f))
            .With(new BoxCollider { Size = new Vector3(2, 0.01f, 2) })
            .Tagged<PhotoTag>();
        var table = room.Place(Tables.Coffee(), (5.2f, 1.3f)).Tagged<PhotoTag>();
        table.Top.Spread(0.8f, Crockery.Teacup(), Crockery.Teapot(Palette.Pink), Crockery.Teacup(Palette.Mint));
        // A guest's pouffe gets PhotoTag before the teddy is put on it; the tags after Put go to
        // the teddy, which also carries the hint. The three places lie within the rug's 2 m box,
        // which reaches from x 4.2 to 6.2 and z 0.3 to 2.3.
        Guest((4.8f, 0.55f), turn: 190, Palette.Honey);
        Guest((5.6f, 0.55f), turn: 165, Palette.Cream);
        Guest((6.15f, 1.4f), turn: 90, Palette.Lavender);
        room.South.Window(5.2f, width: 1.2f, height: 0.8f, sill: 0.9f)
            .Spread(1, Plants.Geranium(), Ornaments.ChinaDuck());
        room.South.Hang(Parties.Bunting(2.4f), 5.2f, height: 2.05f, gap: 0.12f);
        room.East.Hang(WallArt.Sign("Best\nfriends"), 1.4f, height: 1.3f);

        // The hint goes on the object inside the prop that holds the InstantCamera component, not
        // on the prop's root. The camera must have that component, or building the room throws
        // here.
        room.Place(PhotoCameras.InstantCamera(), (3.5f, 6.1f), turn: 150)
            .With(set => set.SceneObject.GetInChildren<InstantCamera>()!.SceneObject.Add<TeaPartyHintTag>());

        void Guest((float X, float Z) at, float turn, Colour fur) =>
            room.Place(Seats.Pouffe(Palette.DustyRose), at, turn)
                .Tagged<PhotoTag>()
                .Top.Put(Toys.Teddy(fur))
                .Tagged<PhotoTag>()
                .Tagged<TeaPartyHintTag>();
    }

    private static void AddLumber(Room room)
    {
        room.South.Place(Storage.Trunk(), 2.9f)
            .Top.Spread(0.7f, Lamps.Candlestick(), Ornaments.Photograph(), Ornaments.ChinaCat());
        room.South.Hang(WallArt.Painting(Pictures.Sailboat), 2.9f, height: 1.3f);
        room.South.Place(Storage.Wardrobe(), 1.6f);
        // One of the three fish, 6 to 8, that AddBaySideTasks sends the player to find, so the
        // number has to stay in that range.
        room.Place(BlueFish.Numbered(8), (0.4f, 0.35f), turn: 50);
        room.West.Window(1.1f, width: 0.9f, height: 0.8f, sill: 0.9f);
        room.West.Hang(WallArt.Painting(), 4.4f, height: 1.1f);
        room.East.Window(4.3f, width: 1.2f, height: 0.8f, sill: 0.9f)
            .Spread(1, Crockery.Bottle(), Crockery.JamJar(), Plants.Cactus());
        room.Place(Seats.Armchair(Palette.Mustard), (1.75f, 4.2f), turn: 270);
        room.Place(Lamps.Floor(), (1.45f, 5));
        room.Place(Fabrics.Rug(2.6f, 1.7f, Palette.Teal, Palette.Coral), (3.3f, 4), turn: 84);
        room.East.Hang(WallArt.Painting(Pictures.Bouquet, 0.5f), 6.2f, height: 1.2f);
        room.Place(Insects.Beetle(), (3.3f, 3.2f));
        room.Floor.Stack(4, Books.Lying, x: 3.9f, z: 0.4f);
        // The index runs from 0 to 3, so Brights needs at least four colours.
        room.Floor.Row(4, skittle => Toys.Skittle(Palette.Brights[skittle]), x: 4.9f, z: 5.9f);
    }
}
