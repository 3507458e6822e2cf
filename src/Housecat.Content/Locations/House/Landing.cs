/*
 * Furnishes the upstairs landing: first the rails round the stairwell, then the rug, seats,
 * ornaments and pots. Furnish does it all in one pass on the room it is given. The rails are
 * worked out from the Hall's stair measures, so they follow the staircase when it changes, while
 * the rest sits at fixed positions that don't.
 */
using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;

namespace Housecat.Content.Locations.House;

/// <summary>The gallery round the stairwell, with a reading nook at its south end.</summary>
internal static class Landing
{
    public static void Furnish(Room room)
    {
        // The open side of the stairwell, found by taking the stair's width off the room's. The
        // post and the long banister are set from it.
        var edge = room.Width - Hall.StairWidth;
        room.Place(Stairs.Newel(), (edge, Hall.StairHead - 0.08f));
        room.Place(
            Stairs.Banister(Hall.StairHead - Hall.StairFoot, endsAtPost: true),
            (edge - Stairs.FromEdge, Hall.StairFoot - 0.05f)
        );
        // Closes the end over the foot of the stairs. Edge plus the stair's width is the room's
        // full width again, so this begins 0.05 short of the east wall and, turned by -90, runs
        // across the well.
        room.Place(
            Stairs.Banister(Hall.StairWidth, endsAtPost: true),
            (edge + Hall.StairWidth - 0.05f, Hall.StairFoot - 0.05f),
            turn: -90
        );
        // The tag needs an arrow made over this very spot, so it is added in a callback once the
        // spot exists, not with Tagged. The position is fixed and must be moved by hand if
        // Hall.StairHead changes.
        room.Spot("Head of the stairs", new(3f, 0.1f, 7.1f))
            .With(spot => spot.With(new SecondFloorHintTag { closeArrow = HintArrows.Over(spot) }));

        room.Place(Fabrics.Rug(3.6f, 1.3f, Palette.Teal, Palette.Cream), (1.3f, 4.6f), turn: 90);
        room.South.CurtainedWindow(1.8f, Palette.Teal)
            .Spread(1.1f, Plants.Geranium(), Ornaments.Gnome(Palette.Leaf), Plants.Cactus());
        room.Place(Seats.Armchair(Palette.Plum), (2.95f, 1.1f), turn: 115).Top.Put(Fabrics.Cushion());
        room.Place(Tables.Pedestal(), (3.2f, 2.1f)).Top.Stack(3, Books.Lying);
        // Centred at 4.6 like the painting, the rug and the lamp, so these four belong together.
        room.West.Place(Storage.Sideboard(1.4f, Palette.Sage), 4.6f)
            .Top.Front(0.12f)
            .Spread(
                1.35f,
                Crockery.Vase(Palette.Berry),
                Ornaments.Photograph(),
                Trophies.Owl(),
                Ornaments.ChinaCat(),
                Crockery.Vase()
            );
        room.Place(Seats.Stool(), (0.35f, 5.6f));

        room.West.Hang(WallArt.Painting(Pictures.Sailboat, 0.9f), 4.6f, height: 1.6f);
        room.North.CurtainedWindow(1.5f, Palette.Teal).Spread(1.1f, Plants.Fern(), Crockery.VaseOfFlowers());
        room.Place(Plants.RubberPlant(), (0.35f, 7.6f));
        room.HangFromCeiling(Lamps.Pendant(), (1.8f, 4.6f));
        room.View("from the stairs", from: (1.9f, 7.3f), towards: (1.3f, 0));
        room.West.Place(Storage.Trunk(Palette.Forest), 2.9f).Top.Put(Televisions.RateUs());
        room.Place(FlowerPots.Potted(), (1.25f, 0.65f));
        room.Place(FlowerPots.Empty().Renamed("Empty pot"), (1.8f, 0.65f));
        room.Place(FlowerPots.PotBound(), (0.4f, 0.45f));
        room.Place(Tables.Pedestal(), (0.4f, 6.35f)).Top.Put(FlowerPots.Rooted());
    }
}
