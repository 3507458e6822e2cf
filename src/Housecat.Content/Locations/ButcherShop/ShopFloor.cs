/*
 * Builds the butcher's shop that the cat walks into from the street. Furnish marks the zones, then
 * calls one helper for each part of the room, and ends with the lamps and the named views. The
 * banknote and showcase key are made by the caller and passed on to the counter and the showcase.
 * Positions are metres from the south-west corner, x to the east and z to the north, and those
 * near the north wall are measured back from room.Depth.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Eggs;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>The customers' half to the south, and the butcher's lane behind the counter.</summary>
internal static partial class ShopFloor
{
    /// <summary>Just inside the cat hole.</summary>
    public static readonly Vector3 Start = new(3, 0, 1.05f);

    /// <summary>
    /// The with expression copies RoomStyle.Shop and replaces the floor and ceiling, so a change to
    /// the shared style still reaches the rest of this room.
    /// </summary>
    public static RoomStyle Style =>
        RoomStyle.Shop with
        {
            Floor = Patterns.Chequer(Palette.Cream, Palette.Slate.Lighter(0.25f), 0.4f),
            Ceiling = Palette.Cream,
        };

    /// <summary>
    /// Expects both props to be made but not yet placed, since the helpers give them their places:
    /// the key goes to the showcase and the banknote onto the till.
    /// </summary>
    public static void Furnish(Room room, Prop banknote, Prop showcaseKey)
    {
        room.Zone(AreaZoneType.Store);
        // The middle is half the width and half the depth, so the zone reaches from wall to wall
        // whatever the room's size. It is only 0.3 m high, which keeps it to things on or near the
        // floor.
        room.Zone(AreaZoneType.StoreFloor, new(room.Width / 2, 0, room.Depth / 2), new(room.Width, 0.3f, room.Depth));
        AddEntrance(room);
        AddGroceries(room);
        AddPortraits(room);
        AddKitchenDoor(room);
        AddCafeCorner(room);
        AddShowcase(room, showcaseKey);
        AddCounter(room, banknote);
        AddBackCounter(room);
        AddMincer(room);

        foreach (var at in new[] { (2.4f, 1.9f), (5.2f, 4.6f) })
            room.HangFromCeiling(Lamps.Pendant(), at);
        // A pair gives just a place on the floor plan, while the last two views pass a Vector3 to
        // set their own heights. The street view starts at the same x and z as Start.
        room.View("from the street", from: (3, 1.05f), towards: (4.6f, 5))
            .View("west", from: (5.6f, 2.6f), towards: (0, 3.4f))
            .View("to the street", from: (2.2f, 4.6f), towards: (4.2f, 0))
            .View("behind the counter", from: (1.9f, 5), towards: (8, 4.9f))
            .View("the mincer", from: new Vector3(6.2f, 0.75f, 1.5f), towards: new(7.6f, 0.6f, 3))
            .View("from the counter", from: new Vector3(6.3f, 1.25f, 3.7f), towards: new(2, 0.6f, 2.8f));
    }

    private static void AddEntrance(Room room)
    {
        // At 3 along the wall, in line with Start at x = 3. Move one and the other must follow, or
        // the cat will no longer arrive in front of the hole.
        room.South.Place(CatHoles.Open(SceneType.OutsideScene, "Street"), 3, gap: 0);
        room.South.Place(ShopSigns.StreetDoor(ButcherShopScene.Founded), 1.35f, gap: -0.06f);
        room.Place(Fabrics.Rug(1.2f, 0.7f, Palette.OxBlood, Palette.Mustard), (1.35f, 0.5f));
        room.Place(ShopSigns.OpenOrClosed(), (4.85f, 3.08f));
        room.South.Hang(WallArt.Sign("No dogs.\nNO CATS!", 0.7f, ink: Palette.Tomato), 3, height: 1.45f);
        room.South.Hang(Clocks.Wall(), 3, height: 2.25f);
        room.South.Hang(ShopSigns.Awning(), 6.1f, height: 2.72f);
        room.Place(Cobweb(), (0.22f, 0.22f), turn: 225);
        room.Place(Plants.RubberPlant(), (7.95f, 0.45f));

        // Shares BinHintTag with each piece of litter below, so the hint covers both the rubbish
        // and where it goes.
        room.Place(TrashCans.TrashCan(Palette.Leaf, height: 0.15f), (4.05f, 0.4f)).Tagged<BinHintTag>();
        (float, float)[] dropped =
        [
            (3.7f, 1.5f),
            (3.1f, 2.3f),
            (4.3f, 1.05f),
            (1.7f, 1.3f),
            (5.7f, 1.5f),
            (3.9f, 2.7f),
            (5.8f, 2.5f),
        ];
        // The number picks the kind of litter and its turn, from 0 for the first to 420 degrees,
        // the same as 60, for the seventh. Adding a place to the list adds another LitterTag prop
        // to the shop, and Litter must accept its number.
        foreach (var (number, at) in dropped.Index())
            room.Place(Rubbish.Litter(number), at, turn: number * 70).Tagged<LitterTag>().Tagged<BinHintTag>();

        // All of the colour that a painted pig turns into.
        room.Place(Paints.Tins([Palette.Pink, Palette.Pink, Palette.Pink]), (7.1f, 0.35f));
        room.Place(PaintTools.PaintBrush(), (6.5f, 0.7f), turn: 140);
        room.Place(Sponges.PaintSponge(), (5.65f, 0.5f), turn: 20);
    }

    private static void AddGroceries(Room room)
    {
        var shelves = room.West.Place(Storage.Bookcase(1.3f, shelves: 4, Palette.Walnut), 1.6f);
        shelves.Shelf(0).Row(5, number => Pantry.Tin(Palette.Brights[number]), gap: 0.1f);
        shelves.Shelf(1).Row(4, number => Crockery.JamJar(Palette.Brights[number + 2]), gap: 0.16f);
        shelves.Shelf(2).Spread(1.1f, Pantry.Cheese(), Pantry.Loaf(), Pantry.Cheese());
        // Counting from 0, the bottles use colours 0, 2, 4 and 6, the highest index on these
        // shelves, so Palette.Brights needs at least seven colours.
        shelves.Shelf(3).Row(4, number => Crockery.Bottle(Palette.Brights[number * 2]), gap: 0.17f);
        shelves.Top.Put(BlueFish.Numbered(21));
    }

    private static void AddPortraits(Room room)
    {
        (string Month, Colour Ground)[] awards =
        [
            ("May", Palette.PowderBlue),
            ("June", Palette.Butter),
            ("July", Palette.Mint),
        ];
        // The index sets both the place on the wall, at 2.9, 3.62 and 4.34, and the sideways shift
        // of the stain.
        foreach (var (index, (month, ground)) in awards.Index())
        {
            var portrait = ShopSigns.ButcherOfTheMonth(month, ground).Tagged<PortraitTag>().Tagged<EggHintTag>();
            var hung = room.West.Hang(portrait, 2.9f + index * 0.72f, height: 1.22f);
            // The stain is a part of the portrait, so it moves with it, and starts out hidden. Its
            // x shift is -0.05, 0 and 0.05 for the three, so the stains don't look alike, and z
            // sets it 4 mm off the portrait's origin.
            var stain = hung.Part(
                    "Egg stain",
                    new Model().Add(Eggs.Splat(Palette.Cream), scale: 1.7f).Floating(),
                    new(0.05f * (index - 1), 0.06f, -0.004f)
                )
                .Tagged<EggStainTag>()
                .Hidden();
            stain.Transform.LocalRotation = Links.OnFront;
            // Hands the portrait's EggStain its own hidden stain. This has to come after the part
            // is made, and each portrait must get its own.
            hung.With(new EggStain { _stain = stain.SceneObject });
        }
        room.West.Hang(Parties.Bunting(2.4f), 3.6f, height: 2.1f, gap: 0.03f);

        // Under the middle of the three portraits, which hangs at 3.62.
        var stall = room.West.Place(Tables.Plain(1.5f, 0.4f, height: 0.22f, Palette.Pine), 3.6f).Top;
        // These five carry the egg hint and the spring-clean tag. The pine-coloured five behind
        // them carry the spring-clean tag alone, so ten eggs count for that and five for the hint.
        stall.Row(5, _ => Eggs.Egg(), x: -0.3f, z: -0.1f, gap: 0.08f).Tagged<EggHintTag>().Tagged<SpringCleanKitTag>();
        stall.Row(5, _ => Eggs.Egg(Palette.Pine), x: -0.3f, z: 0.08f, gap: 0.08f).Tagged<SpringCleanKitTag>();
        stall.Put(Eggs.Tray(), x: 0.45f, z: -0.05f);

        // To paw when the eggs have fetched the butcher. On the stall, a cat that came near would eat them.
        room.Floor.Row(2, _ => Pantry.Doughnut(), x: 0.75f, z: 2.6f, gap: 0.12f);

        room.West.Hang(WallArt.Sign("Free-range eggs", 0.6f, aspect: 4), 3.6f, height: 0.55f);
    }

    private static void AddKitchenDoor(Room room)
    {
        room.Place(BatteredDoors.StaffOnly(), (1.3f, room.Depth + 0.05f));
        // Shares x = 1.3 with the staff door, and lies on the line of the north wall, 0.6 m up.
        // The tins stacked beside the door get the same hint tag.
        room.Spot("Kitchen doorway", new(1.3f, 0.6f, room.Depth)).Tagged<KitchenDoorHintTag>();
        foreach (var x in new[] { 2.05f, 2.25f })
            room.Floor.Stack(2, level => Pantry.Tin(Palette.Brights[level * 3]), x, z: 6.1f)
                .Tagged<KitchenDoorHintTag>();
        room.Place(Cobweb(), (0.22f, room.Depth - 0.22f), turn: -45);

        // Their hams clear the ears of a cat that walks past.
        const float Rail = 1.32f;
        // Rail is both the rack's height and the height of the hooks, so the hams stay on the bar
        // if it changes. They hang 0.23 m to each side of the rack's middle at 5.15.
        room.Place(ButchersMeats.MeatRack(height: Rail), (0.4f, 5.15f), turn: 90);
        // The tag is put on the ham before it goes on the hook, so it marks the meat itself and
        // not the hook with it.
        foreach (var z in new[] { 4.92f, 5.38f })
            room.Place(
                ButchersMeats.HamOnAHook(ButchersMeats.Ham().Tagged<HangingHamTag>()),
                new Vector3(0.4f, Rail, z),
                turn: 90
            );
        room.West.Hang(Trophies.WolfHead(), 5.3f, height: 2.05f);
    }

    private static void AddCafeCorner(Room room)
    {
        room.Place(Fabrics.RoundRug(1.7f, 1.2f, Palette.Mustard, Palette.Cream), (4.9f, 1.55f));
        // Stands on the middle of the rug. The things on it are at most about 0.19 m from its
        // centre, well within the 0.33 radius.
        var table = room.Place(Tables.Pedestal(radius: 0.33f), (4.9f, 1.55f)).Top;
        table.Put(Crockery.Teacup(Palette.Teal), x: -0.15f, z: 0.12f);
        table.Put(Crockery.VaseOfFlowers(), x: 0.12f, z: 0.12f);
        table.Put(Pantry.Doughnut(), z: -0.16f);
        room.Place(Seats.Stool(paint: Palette.Tomato), (4.35f, 1.6f));
    }

    /// <summary>
    /// Makes a new web at each call and gives it both tags, so that no web is left out of the task
    /// or its hint. Being internal, it can serve other rooms too.
    /// </summary>
    internal static Prop Cobweb() => Cobwebs.Web().Tagged<CobwebTag>().Tagged<CobwebHintTag>();
}
