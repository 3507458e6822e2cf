/*
 * Dresses a room of the house through the Room it is handed. Furnish marks the room's zone, calls
 * one helper for each group of things, then hangs the lamp and names the viewpoints. The helpers
 * keep no state and pass nothing to each other; they agree only through literal positions in
 * metres, with x running along the south and north walls and z from the south wall to the north.
 * Moving a piece therefore means moving by hand what belongs with it, such as the painting in
 * AddMusic that hangs above the television from AddSeating.
 */
using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Hud.Notes;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.House;

/// <summary>Where Granny spends her day, between the television, her books and her flowers.</summary>
internal static class LivingRoom
{
    public static void Furnish(Room room)
    {
        room.Zone(AreaZoneType.LivingRoom);
        AddSeating(room);
        AddLibrary(room);
        AddWindows(room);
        AddSideboard(room);
        AddMusic(room);
        AddAquarium(room);

        room.HangFromCeiling(Lamps.Pendant(0.4f), (3.2f, 3.5f));
        room.View("from the door", from: (6.2f, 3.4f), towards: (1.5f, 5))
            .View("south", from: (4.4f, 4.4f), towards: (2.6f, 0))
            .View("east", from: (1f, 5.9f), towards: (6.4f, 3.4f))
            .View("west", from: (3.6f, 2.3f), towards: (0, 2.4f));
    }

    private static void AddSeating(Room room)
    {
        room.Place(Fabrics.Rug(3.2f, 2.3f), (2.5f, 5f));
        // Sofa, coffee table and television share x = 2.5, so that they stand in one line towards
        // the north wall.
        var sofa = room.Place(Seats.Sofa(), (2.5f, 3.6f), turn: 180).Tagged<CoachTag>();
        // Centre first, then size: the zone runs from x 1.2 to 3.8 and z 3.2 to 6.6, which takes
        // in the sofa and the coffee table. It doesn't follow them if they are moved.
        room.Zone(AreaZoneType.DangerZoneA, new(2.5f, 0.6f, 4.9f), new(2.6f, 1.4f, 3.4f));

        // The middle place is Granny's.
        foreach (var (x, cloth) in new[] { (-0.62f, Palette.Mustard), (0.62f, Palette.Coral) })
            sofa.Top.Put(Fabrics.Cushion(cloth), x).Tagged<PillowTag>().Tagged<PillowHintTag>();
        // Must stand before the television is made, because the remote is put on this table inside
        // the television's own argument and handed on from there.
        var table = room.Place(Tables.Coffee(), (2.5f, 5.25f));
        table.Top.Put(Crockery.Teapot(), x: -0.3f, z: 0.1f);
        table.Top.Put(Crockery.Teacup(), x: 0.24f, z: 0.15f);

        // Between the cat that uses it and the screen.
        room.North.Place(Televisions.Television(table.Top.Put(Televisions.Remote(), x: 0.04f, z: 0.1f)), 2.5f);
        room.Place(Lamps.Floor(), (0.45f, 6.55f));
        room.Place(Storage.KnittingBasket(), (3.85f, 3.45f));
        room.Place(Tables.Pedestal(), (3.55f, 6.6f)).Top.Put(Lamps.Table(Palette.Coral));
    }

    private static void AddLibrary(Room room)
    {
        var left = room.North.Place(Storage.Bookcase(), 4.7f);
        var right = room.North.Place(Storage.Bookcase(), 5.75f);
        // Lies about midway between the bookcases at 4.7 and 5.75, close to the north wall that
        // they stand against. Shift it along with them.
        room.Spot("Refuge", new(5.2f, 1.8f, 6.8f)).With(new Refuge("right to the top of the bookcases"));
        left.Shelf(0).Put(Books.Run(0.7f), x: -0.1f);
        left.Shelf(1).Put(Books.Run(0.5f, firstNumber: 6), x: -0.2f);
        left.Shelf(2).Spread(0.85f, Ornaments.ChinaCat(Palette.Pink), Clocks.Mantel(), Crockery.Vase());
        left.Shelf(3).Put(Books.Run(0.6f, firstNumber: 5), x: 0.14f);
        right.Shelf(0).Put(Books.Run(0.6f, firstNumber: 12), x: 0.15f);
        right.Shelf(1).Put(Books.Run(0.6f, firstNumber: 9), x: -0.14f);
        right.Shelf(2).Put(Books.Run(0.5f, firstNumber: 2), x: 0.1f);
        right.Shelf(3).Spread(0.85f, Ornaments.Photograph(), Ornaments.ChinaDuck());
        right.Top.Put(Crockery.Vase(Palette.Mustard), x: -0.3f);
        right.Top.Put(BlueFish.Numbered(2), x: 0.27f);

        // Clear of the walls, so that books can be swiped out of it from either side.
        var rack = room.Place(Storage.BookRack(), (4.35f, 5.1f), turn: -90);
        Books.Shelved(rack.Shelf(0), count: 10);
        Books.Shelved(rack.Shelf(1), count: 10, firstNumber: 5);
        // This zone has no type of its own and is there to carry the hint. It reaches 1.2 m to
        // either side of the rack in x and 1.3 m in z, and its object owns the three pooled
        // arrows.
        room.Zone(AreaZoneType.None, new(4.35f, 0.45f, 5.1f), new(2.4f, 1, 2.6f))
            .SceneObject.Add(new BooksHintTag { hintArrowsContainer = HintArrows.Pool(room.SceneObject, count: 3) });
    }

    private static void AddWindows(Room room)
    {
        // The plants are chained onto what the window returns, so their places are reckoned from
        // the window and not from the room.
        room.West.CurtainedWindow(1.6f, Palette.Berry)
            .Spread(1.1f, Plants.Geranium(), Plants.Cactus(), Plants.Geranium(Palette.Pink));
        room.West.CurtainedWindow(5.3f, Palette.Berry).Put(Plants.Fern(), x: 0.5f);
        room.Place(Seats.Stool(paint: Palette.Lemon), (0.6f, 5.3f));
        // Shares 1.6 with the first window, which puts it right beneath the sill.
        room.West.Place(Heaters.Radiator(), 1.6f, gap: 0.03f);
        room.Place(Plants.RubberPlant(), (0.4f, 0.4f));

        // On a sill a swipe only pushes them against the window.
        foreach (
            var (x, z, plant) in new[]
            {
                (1.6f, 2.3f, Plants.Fern()),
                (2.5f, 2.05f, Plants.Geranium(Palette.Lemon)),
                (3.35f, 2.35f, Plants.Fern()),
            }
        )
            room.Place(Seats.Stool(paint: Palette.Sage), (x, z)).Top.Put(plant).Tagged<BreakPotsHintTag>();
    }

    private static void AddSideboard(Room room)
    {
        var sideboard = room.South.Place(Storage.Sideboard(1.8f), 4.7f);
        sideboard.Top.Put(Crockery.VaseOfFlowers(Palette.Teal), x: -0.8f, z: -0.1f);
        Texture[] pictures = [Pictures.Sailboat, Pictures.Bouquet, Pictures.Cottage];
        // The pictures hang at x 4, 4.7 and 5.4, so the narrower middle one is centred over the
        // sideboard at 4.7. They are placed through the room and not through the wall, which is
        // why the half turn is given by hand.
        for (var i = 0; i < pictures.Length; i++)
        {
            var nail = room.Place(
                WallArt.SwingingPainting(pictures[i], width: i == 1 ? 0.3f : 0.42f),
                room.South.Point(4 + i * 0.7f, 1.7f, away: 0.06f),
                turn: 180
            );
            // The hint goes on the child that carries PaintTag, not on the nail that is placed.
            // SwingingPainting has to supply such a child, since the lookup is used without a null
            // check.
            nail.SceneObject.GetInChildren<PaintTag>()!.SceneObject.Add<TouchPaintingsHintTag>();
        }
        room.Place(Seats.Stool(), (3.5f, 0.35f));

        var mantel = room.East.Place(Heaters.Mantelpiece(), 1.6f, gap: 0).Top;
        mantel.Spread(
            1.4f,
            Lamps.Candlestick(),
            Ornaments.ChinaDuck(),
            Clocks.Mantel(),
            Ornaments.Photograph(),
            Ornaments.ChinaCat()
        );
        // Hangs at the mantelpiece's own place along the wall, 1.6, and high enough to clear the
        // ornaments.
        room.East.Hang(WallArt.Painting(Pictures.CatPortrait(Palette.Ginger), 0.5f), 1.6f, height: 1.8f);
        room.East.Place(Seats.Armchair(), 4.85f);
        room.Place(Helmets.Diving(), (0.93f, 0.38f), turn: 180);
        room.Place(Fabrics.RoundRug(1.9f), (3.6f, 1.8f));
    }

    private static void AddMusic(Room room)
    {
        room.South.Place(Pianos.Upright(), 1.75f)
            .Top.Spread(1f, Ornaments.Photograph(), Lamps.Candlestick(), Crockery.Vase(Palette.Berry));
        room.Place(Seats.Stool(paint: Palette.Berry), (2.1f, 0.85f));
        room.South.Hang(WallArt.Sign("Granny Rose\nPiano, 1957", width: 0.6f), 1.75f, height: 1.7f);
        room.North.Place(Tables.Plain(0.7f, 0.4f, height: 0.4f, Palette.Walnut), 1.3f).Top.Put(Radios.Wireless());
        room.North.Hang(WallArt.Painting(Pictures.Cottage, 1f), 2.5f, height: 1.75f);
    }

    private static void AddAquarium(Room room)
    {
        // Comes first because both the food and the lost fish are got from this very aquarium.
        var aquarium = room.Place(Aquariums.Aquarium(), (0.39f, 3.45f), turn: -90);
        Aquariums.FishFoodOf(aquarium).Tagged<FoodFishHintTag>();
        // A Vector3 sets the height as well, where a pair gives only the place on the floor. The
        // fish lies 0.04 m up, about 0.9 m from the middle of the tank.
        room.Place(Aquariums.Fish(aquarium, Palette.Pink), new Vector3(0.95f, 0.04f, 2.75f))
            .Renamed("Lost fish")
            .Tagged<LostFishTag>();
        room.Spot("Fishing place", new(0.39f, 0.7f, 3.19f)).Tagged<FishHintTag>();
        room.West.Hang(Clocks.Wall(), 3.45f, height: 1.8f);
    }
}
