/*
 * Places props, zones and named views for what lies above the ground of the room given to Furnish,
 * which passes that room to three helpers in turn. The tree's share is set out from Tree through
 * OnDeck, in the yard's own coordinates. The roofs come from Houses, whose measures are the
 * world's, so AddRoofs takes the yard's Corner off the walls and the chimney before it uses them.
 * Deck joins the two halves, since the tree house and the garage's roof lie at one height and a
 * bridge spans the gap between them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Outside;

/// <summary>
/// The way up from the backyard: a ladder, the tree house and its nest, a bridge, the garage's roof, and the chimney.
/// </summary>
internal static class Heights
{
    /// <summary>
    /// Also the length of the ladder up the tree, so a higher garage roof both lifts the deck and
    /// lengthens the climb to it.
    /// </summary>
    private const float Deck = Houses.GarageRoof;

    // Metres east of the deck's middle, where the bridge and the bough leave it.
    private const float Walk = 0.7f;
    private const float Bough = 0.98f;

    private static readonly Vector3 Tree = new(2.3f, 0, 3.3f);

    public static void Furnish(Room yard)
    {
        AddTreeHouse(yard);
        AddNest(yard);
        AddRoofs(yard);
    }

    /// <summary>
    /// Offsets are from the middle of the deck: OnDeck(0, 0) is (2.3, 2.7, 3.3) in the yard.
    /// </summary>
    private static Vector3 OnDeck(float x, float z) => Tree + new Vector3(x, Deck, z);

    private static void AddTreeHouse(Room yard)
    {
        var deck = yard.Place(TreeHouses.TreeHouse(Deck), Tree).Top;
        yard.Place(TreeHouses.WoodenLadder(Deck), Tree + Vector3.Right * (TreeHouses.Half + 0.03f), turn: -90);
        yard.Place(Tyres.Swing(), OnDeck(0, -0.6f) + Vector3.Down * 0.2f, turn: 70);
        // The lift of 0.6 m is half the zone's height of 1.2 m.
        yard.Zone(AreaZoneType.TreeHouse, OnDeck(0, 0) + Vector3.Up * 0.6f, new(2.6f, 1.2f, 2.6f));

        var chest = yard.Place(Storage.Trunk(Palette.Berry, hasTravelled: false), OnDeck(-1, -0.45f), turn: -90);
        chest.Top.Spread(0.8f, Lamps.Lantern(), Books.Lying(3), Crockery.JamJar());
        // Along the chest the plaques keep the order of the dares on the sign below: targets,
        // chimney, dandelions. They are placed under the chest, so x counts from its origin, and x
        // is also part of the icon's name, which tells the three pictures apart.
        Plaque(-0.26f, page => page.Circle(50, 50, 34, Palette.Tomato, outline: 12).Circle(50, 50, 12, Palette.China))
            .Tagged<TargetPlaqueTag>();
        Plaque(0, page => page.Paw(50, 52, 38, Palette.Ginger)).Tagged<RoofPlaqueTag>();
        Plaque(0.26f, page => page.Flower(50, 50, 38, Palette.China)).Tagged<DandelionPlaqueTag>();
        yard.Place(
            WallArt.Sign("DARES\nHit 3 targets\nSit on the chimney\nBlow 5 dandelions", 0.5f, aspect: 1.2f),
            OnDeck(-1.235f, 0.7f) + Vector3.Up * 0.5f,
            turn: -90
        );
        deck.Put(Fabrics.Cushion(Palette.Mustard), x: -0.3f, z: -0.95f, turn: 20);
        deck.Put(CatThings.Yarn(), x: -0.1f, z: 1);
        yard.View("tree house", from: new(6, 0.35f, 8), towards: OnDeck(0, 0) + Vector3.Down * 0.6f)
            .View("deck", OnDeck(1.1f, 0) + Vector3.Up * 0.35f, OnDeck(-1, 0) + Vector3.Up * 0.45f)
            .View("from the deck", OnDeck(1.1f, 0) + Vector3.Up * 0.35f, new(12, 0, 7));

        Prop Plaque(float x, Action<Sketch> draw) =>
            Cases.ChestPanel(Sketch.Icon((nameof(Plaque), x), draw)).Under(chest, new(x, 0.06f, -0.242f));
    }

    private static void AddNest(Room yard)
    {
        var nest = yard.Place(TreeHouses.NestOnABough(), OnDeck(Bough, TreeHouses.Half)).Top;
        nest.Row(3, _ => Eggs.Egg(Palette.Mint), z: 0.1f, gap: 0.02f).Tagged<NestEggTag>();
        yard.Zone(AreaZoneType.BirdNest, nest.Middle + Vector3.Up * 0.3f, new(1, 0.8f, 1.2f));
        yard.View("nest", OnDeck(Bough, 1.6f) + Vector3.Up * 0.45f, nest.Middle);
    }

    private static void AddRoofs(Room yard)
    {
        const float Verge = Houses.West - 0.36f;
        // The z of the bridge's two ends, at the garage's back wall and at the side of the deck
        // that faces it. Their difference is the bridge's length and their mean is its middle.
        var (garage, porch) = (Houses.Back - yard.Corner.Z, Tree.Z - TreeHouses.Half);
        var chimney = Houses.ChimneyTop - yard.Corner;
        yard.Place(TreeHouses.RopeBridge(porch - garage), new Vector3(Tree.X + Walk, Deck, (garage + porch) / 2));
        yard.Place(TreeHouses.WoodenLadder(Houses.Ridge - Deck), new Vector3(Verge, Deck, chimney.Z), turn: 90);
        yard.Place(FloorMarks.Puddle(1.4f), new Vector3(2.4f, Deck, -3.4f), turn: 30);
        // The roof's felt lies 2 mm above Deck, and the toys are lifted by as much to stand on it.
        yard.Place(Toys.BeachBall(), new Vector3(3.9f, Deck + 0.002f, -4.4f));
        yard.Place(Toys.Skittle(), new Vector3(1.8f, Deck + 0.002f, -1.2f));
        yard.Place(TreeHouses.WeatherVane(), chimney + new Vector3(0.3f, 0, 0.3f), turn: 20);
        yard.Place(BlueFish.Numbered(14), chimney + new Vector3(0.2f, 0.002f, -0.1f), turn: 80);
        yard.SeatZone(AreaZoneType.RoofHighest, chimney, width: 1, depth: 1);
        yard.View("bridge", OnDeck(Walk, -1) + Vector3.Up * 0.35f, new(4, 3.8f, -3))
            .View("chimney north", chimney + Vector3.Up * 0.35f, new(9, 0, 8))
            .View("chimney south", chimney + Vector3.Up * 0.35f, new(10, 0, -16));
    }
}
