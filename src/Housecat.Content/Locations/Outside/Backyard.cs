/*
 * Furnishes the backyard through the Room it is handed, in yard coordinates except where a line
 * says otherwise. Furnish marks the zone, has Heights add its share, then runs one helper for each
 * corner and names the viewpoints. Paths is the one table shared between members: AddPlants lays
 * the stepping stones from it, and Stones reckons their middles from the same rows, so a changed
 * row moves both. Stones is lazy and works its points out afresh at each enumeration, 10 + 9 + 7 =
 * 26 of them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Outside;

/// <summary>
/// All of the backyard but the dog's corner and the pond: what a cat gets up to when no one has asked it to.
/// </summary>
internal static class Backyard
{
    /// <summary>
    /// Has to equal the number of rows in the walls table of AddGraffiti. Nothing ties the two
    /// together, so change both.
    /// </summary>
    public const int GraffitiWalls = 3;
    /// <summary>
    /// AddChores renames the buried treasure to this, so code that looks for it by name should use
    /// the constant.
    /// </summary>
    public const string Hoard = "Dog's hoard";

    /// <summary>How many stepping stones each has, where it begins, and where it leads.</summary>
    private static readonly (int Stones, Vector2 From, float Turn)[] Paths =
    [
        (10, new(17, 0.8f), -68),
        (9, new(10.3f, 2.4f), -95),
        (7, new(4.6f, 6.6f), -26),
    ];

    /// <summary>The middle of every stepping stone.</summary>
    public static IEnumerable<Vector2> Stones =>
        from path in Paths
        from stone in Enumerable.Range(0, path.Stones)
        select path.From + (Quaternion.Euler(0, path.Turn, 0) * GardenFurniture.SteppingStone(stone)).XZ;

    public static void Furnish(Room yard)
    {
        yard.Zone(AreaZoneType.Backyard);
        Heights.Furnish(yard);
        AddGreenhouse(yard);
        AddRange(yard);
        AddGraffiti(yard);
        AddChores(yard);
        AddRubbish(yard);
        AddPlants(yard);

        // Backdrop and camera belong together: the camera stands 1 m out from the backdrop and is
        // turned back towards the yard's west side.
        yard.Place(PhotoCameras.SelfieBackdrop(), (0.1f, 8.6f), turn: -90);
        yard.Place(PhotoCameras.SelfieCamera(), new Vector3(1.1f, 0.002f, 8.2f), turn: -70);
        yard.View("from the passage", from: (17.5f, 0.8f), towards: (6, 5))
            .View("greenhouse", from: (5, 7.4f), towards: (2.5f, 11))
            .View("range", from: (8.6f, 9.2f), towards: (8.2f, 13))
            .View("graffiti", from: (11.5f, 3.6f), towards: (9.5f, 0))
            .View("rubbish", from: (16.5f, 2), towards: (19.8f, 3.6f))
            .View("from the far corner", from: (10.5f, 13), towards: (5, 3));
    }

    private static void AddGreenhouse(Room yard)
    {
        yard.Place(Greenhouses.Greenhouse(), (2.8f, 12));
        // Stands at the back of the greenhouse, with the undercroft at the same x. The six things
        // on it are spread over 3.2 m of its 3.4 m length, which keeps them off the ends.
        var staging = yard.Place(Tables.Plain(3.4f, 0.55f, height: 0.5f, Palette.Sage), (2.8f, 12.8f)).Top;
        yard.Place(Greenhouses.Undercroft(), (2.8f, 12.82f));
        staging.Spread(
            3.2f,
            Plants.Cactus(),
            GardenFurniture.ClayPot(),
            Plants.Geranium(),
            Vegetables.Tomato(),
            Vegetables.Cucumber(),
            GardenFurniture.ClayPot()
        );
        yard.Place(Greenery.Sunflower(1.3f), (1.2f, 11.4f), turn: -40);
        yard.Place(Greenery.Bush(0.7f, Palette.Tomato), (4.4f, 11.36f));
        yard.Floor.Row(2, _ => GardenFurniture.ClayPot(), x: 3.7f, z: 10.3f);
    }

    private static void AddRange(Room yard)
    {
        // Made before the targets, since each of them is given this slingshot.
        var slingshot = yard.Place(SlingshotRange.Slingshot(), (8.2f, 10.4f));
        // The index sets the place and the value the height: x 7.5, 8.2 and 8.9, with the tallest
        // in the middle, straight ahead of the slingshot at 8.2 and 2.8 m from it.
        foreach (var (i, height) in ((float[])[0.25f, 0.4f, 0.25f]).Index())
            yard.Place(SlingshotRange.Target(slingshot, height), (7.5f + i * 0.7f, 13.2f));
        yard.Place(Boxes.Crate(0.45f), (6.2f, 13.2f), turn: -15)
            .Top.Row(2, _ => Crockery.Bottle().Tagged<SlingshotBreaker>(), gap: 0.1f);
        yard.Place(Boxes.Crate(0.5f), (9.95f, 13.1f), turn: 20)
            .Top.Row(2, _ => SlingshotRange.ClayDuck(), gap: 0.03f)
            .Tagged<ClayDuckTag>();
        yard.Place(
            WallArt.Sign("Take the sling,\none step back,\npress F", 1, aspect: 2.6f),
            new Vector3(9.8f, 1.1f, 14)
        );
    }

    private static void AddGraffiti(Room yard)
    {
        // Made once and shared. The walls are given the same cans that are set out on the ground
        // below, so a second call here would leave the walls with cans that nobody can pick up.
        var cans = Graffiti.Cans();
        (float X, float Z, float Turn)[] walls = [(7.2f, 0.1f, 180), (9.6f, 0.1f, 180), (19.85f, 1.9f, 90)];
        // The index becomes the wall's id, so the order of the table matters: 0 and 1 are on the
        // south side and 2 is on the east. Reordering the rows gives the walls other ids.
        foreach (var (id, (x, z, turn)) in walls.Index())
            yard.Place(Graffiti.Wall(id, cans), (x, z), turn).Tagged<PaintWallTag>();
        yard.Floor.Row(cans.Length, i => cans[i], x: 8.4f, z: 0.9f, gap: 0.2f);
        // Runs from x 6.1 to 10.7 and from z 0 to 2, round the cans and the two south walls. The
        // third wall, at x 19.85, lies outside it.
        yard.Zone(AreaZoneType.PaintGraffiti, new(8.4f, 0.5f, 1), new(4.6f, 1.2f, 2));
        yard.Place(
            WallArt.Sign("NO GRAFFITI", 1.1f, aspect: 3.6f, Palette.Tomato),
            new Vector3(8.4f, 1.5f, -0.07f),
            turn: 180
        );
        yard.Place(FloorMarks.OilStain(0.5f, Palette.Pink), (7.8f, 0.8f));
    }

    private static void AddChores(Room yard)
    {
        yard.Place(Timber.Woodpile(), (11.9f, 0.25f), turn: 180)
            .Top.Spread(1, GardenFurniture.Birdhouse(), Lamps.Lantern());
        yard.Place(Timber.Sawdust(), (12.2f, 1.4f));
        yard.Place(Woodcutting.AxeAndLog(), new Vector3(12.6f, 0.002f, 1.4f), turn: -90);
        yard.Place(
            WallArt.Sign("AXE\nClaws in\nthe handle,\nand push", 0.36f, aspect: 1.1f),
            new Vector3(12.59f, 0.24f, 0.25f),
            turn: -90
        );
        // More than 2 m west of where the dog's reach begins, at x 12.7.
        yard.Place(Cases.BuriedTreasure(Ornaments.Trophy()).Renamed(Hoard), (10.6f, 11.6f));
    }

    /// <summary>Not the zone of that name, which is the burning heap's.</summary>
    private static void AddRubbish(Room yard)
    {
        yard.Place(Canisters.OilDrum(Palette.Forest), (19.55f, 3.6f)).Top.Put(Crockery.Bottle(), x: -0.1f, z: 0.13f);
        yard.Place(Tyres.Stack(2), (19.4f, 4.4f));
        yard.Place(BinBags.BinBag(), (18.85f, 3.4f));
        yard.Place(BinBags.BinBag(Palette.Cobalt), (19.5f, 5.2f), turn: 70);
        yard.Place(FootTraps.BananaPeel(), (18.3f, 3.9f));
        // Takes the first three of Palette.Brights, so a longer row needs as many colours there.
        yard.Floor.Row(3, i => Canisters.BeerCan(Palette.Brights[i]), x: 18.7f, z: 4.7f);
    }

    private static void AddPlants(Room yard)
    {
        foreach (var (x, height) in ((float, float)[])[(1.1f, 2.4f), (4.6f, 2.1f), (11, 3.6f)])
            yard.Place(Greenery.Ivy(height), (x, -0.06f), turn: 180);
        // Place and turn come straight from the table, as in Stones. Moving a path here alone
        // would part the stones that are seen from the points that Stones gives.
        foreach (var (count, from, turn) in Paths)
            yard.Place(GardenFurniture.SteppingStones(count), (from.X, from.Y), turn);
        // At the foot of the houses and of the fences, in the world's metres.
        (float X, float Z, float Length, float Turn)[] verges =
        [
            (7.7f, Houses.Back + 0.01f, 15.6f, 180),
            (-0.07f, 23.8f, 14.2f, -90),
            (10, 30.87f, 20.2f, 0),
            (20.07f, 23.85f, 14.1f, 90),
        ];
        // Taking away the yard's corner turns world metres into the yard's own: with a corner at z
        // 17, a verge at 30.87 would lie at 13.87. The turns follow the sides, 180 for south, -90
        // for west, 0 for north and 90 for east.
        foreach (var (x, z, length, turn) in verges)
            yard.Place(Greenery.Verge(length), new Vector3(x, 0, z) - yard.Corner, turn).Shadowless();
        foreach (var at in ((float, float)[])[(15.2f, 2.6f), (13.9f, 1.1f), (10.7f, 4.3f), (5.6f, 8.6f), (6.4f, 9.4f)])
            yard.Place(Weeds.Dandelion(), at);
        // Heights go round in threes while the turn keeps growing: 1.3, 1.5, 1.7 and 1.3 again, at
        // -20, -5, 10 and 25 degrees. That keeps neighbours from looking alike.
        foreach (var (i, x) in ((float[])[5.3f, 10.7f, 11.3f, 11.9f]).Index())
            yard.Place(Greenery.Sunflower(1.3f + i % 3 * 0.2f), (x, 13.7f), turn: i * 15 - 20);
        yard.Place(Greenery.Bush(1.1f, Palette.Pink), (0.5f, 6.4f));
        yard.Place(Greenery.Bush(0.9f, Palette.Lemon), (14.6f, 0.35f));
        yard.Place(Greenery.Bush(1.2f), (19.2f, 13.2f));
        yard.Place(Greenery.Bush(0.9f, Palette.Lavender), (19.6f, 8));
        // Even places are berry and odd ones orange, each turned 50 degrees further than the last.
        foreach (var (i, x) in ((float[])[0.6f, 1.7f, 4.2f, 5.2f, 13.4f]).Index())
            yard.Place(Greenery.Tulips(i % 2 == 0 ? Palette.Berry : Palette.Orange), (x, 0.2f), turn: i * 50);
    }
}
