/*
 * Sets out the selling side of the butcher's shop: the locked fish showcase, the counter with its
 * till, the back counter and the mincing tables. Furnish calls the four methods in turn, passing
 * the Room to each, with the key for the showcase and the banknote for the till. Goods go onto the
 * Top or Shelf of the furniture that carries them, so their offsets are measured from that piece
 * and they move with it. Tags join props that belong to the same task, often across several
 * methods.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Showcases;
using Housecat.Game.Props.Stickers;
using Housecat.Game.Props.Tills;
using Housecat.Game.World.Catchers;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.ButcherShop;

// Where the goods are shown, weighed, minced and paid for.
internal static partial class ShopFloor
{
    /// <summary>Metres north to the middle of the showcase and the counter.</summary>
    private const float CounterLine = 3.7f;

    /// <summary>
    /// The order matters here: the lock and panel are read from the finished showcase, and the
    /// cutting board needs the salmon that is put on the shelf before it.
    /// </summary>
    private static void AddShowcase(Room room, Prop key)
    {
        var showcase = room.Place(Showcases.Fish(key), (3.5f, CounterLine)).Tagged<ShowcaseTag>();
        // Wraps the lock's own object in a Prop so that the tags land on the lock and not on the
        // whole showcase. Showcases.Fish must have filled in keyLock by the time it returns.
        new Prop(showcase.Get<ShowcaseLogic>().keyLock.SceneObject)
            .Tagged<ShowcaseAttacherTag>()
            .Tagged<ShowcaseHintTag>();
        // The hint goes on the first panel, so the showcase must have at least one or this index
        // throws.
        new Prop(showcase.Get<ShowcaseLogic>().showcasePanelBodies[0].SceneObject).Tagged<ShowcaseHintTag>();
        // The key's teleport target is 1 cm above the floor and 0.8 m south of the counter line,
        // on the customers' side, where a cat can reach it.
        key.With(new PhysicsTeleporter { _target = room.Spot("Below the lock", new(4.15f, 0.01f, 2.9f)).Transform });
        room.Place(
            WallArt.Sign("Caught\nthis week!", 0.48f, aspect: 1.4f, Palette.Cobalt, Palette.Butter),
            new Vector3(2.595f, 0.52f, CounterLine),
            turn: 90
        );

        // Kept in a local because CuttingSpot below is given this very fish. The other two salmon
        // share its BestSalmonTag but not the cutting hint.
        var best = showcase
            .Shelf(0)
            .Put(ButchersMeats.Salmon(), x: 0.18f, z: -0.1f)
            .Tagged<BestSalmonTag>()
            .Tagged<CuttingSpotHintTag>();
        showcase.Shelf(0).Put(ButchersMeats.Salmon(Palette.Teal), x: -0.08f, z: 0.07f).Tagged<BestSalmonTag>();
        showcase
            .Shelf(1)
            .Put(ButchersMeats.Salmon(Palette.Orange), x: -0.12f, z: 0.05f, turn: 12)
            .Tagged<BestSalmonTag>();
        showcase.Shelf(1).Put(Meats.Fish(), x: 0.15f, z: -0.1f);

        var cakes = showcase.Top.Put(Showcases.CakeCover(), x: -0.45f);
        // The tag belongs on the object that holds the Breakable, which may be a child of the
        // cover. The ! only quiets the compiler: a cover without a Breakable would throw here
        // while the shop is being built.
        new Prop(cakes.SceneObject.GetInChildren<Breakable>()!.SceneObject).Tagged<CakeCoverTag>();
        cakes.Top.Put(Pantry.Cake());
        showcase.Top.Row(3, number => Pantry.Doughnut(Palette.Brights[number + 1].Lighter()), x: 0.35f, z: -0.15f);

        // At the far end of the counter, a short walk from the top of the crates.
        var board = room.Place(Showcases.CuttingSpot(best), new Vector3(6.5f, KitchenUnits.Height, CounterLine))
            .Tagged<CuttingSpotHintTag>();
        // Worked out from the board's own position, so the zone follows if the board is moved. The
        // lift of 0.3 is half the 0.6 size, which puts the bottom of a centred zone level with the
        // board.
        room.Zone(AreaZoneType.CuttingBoard, board.Transform.LocalPosition + Vector3.Up * 0.3f, new(0.6f));
    }

    private static void AddCounter(Room room, Prop banknote)
    {
        var top = room.Place(
            KitchenUnits.Counter(bays: 4, Palette.OxBlood.Lighter(0.15f), isIsland: true),
            (5.6f, CounterLine)
        ).Top;
        // The counter's middle is at x = 5.6, so the till stands at 4.65 in the room, near the
        // west end.
        var till = top.Put(Tills.Till(), x: -0.95f, turn: -90);
        // Tags the till's toggle alone, so that whatever looks for TillKeyTag finds the part to
        // press and not the machine.
        new Prop(till.Get<CashMachine>().toggle.SceneObject).Tagged<TillKeyTag>();
        till.Top.Put(banknote);
        // At x = 5 and 0.8 wide, the zone runs from 4.6 to 5.4, beside and just over the till's
        // place at 4.65. Its height is read from the counter top, so it follows a change of
        // counter.
        room.SeatZone(AreaZoneType.CashMachineZone, new(5, top.Middle.Y, CounterLine), width: 0.8f, depth: 0.7f);
        // A step up to the counter, 0.57 m south of its middle line. The cutting board is 0.9 m
        // further east, so moving the crate changes that walk.
        room.Place(Boxes.Crate(0.46f), (5.6f, 3.13f));
        // One lighter serves two tasks: it shares CobwebHintTag with the webs from Cobweb, and
        // SpringCleanKitTag with the eggs on the stall.
        room.Place(Lighters.GasLighter(), (2.45f, 3.2f), turn: 30).Tagged<CobwebHintTag>().Tagged<SpringCleanKitTag>();
    }

    private static void AddBackCounter(Room room)
    {
        // The goods below are placed by offset from the middle of this top, from -1.8 to 1.85, so
        // anything new needs a free gap between them.
        var top = room.North.Place(KitchenUnits.Counter(bays: 7, Palette.Steel), 4.7f, gap: 0).Top;
        top.Stack(4, _ => Crockery.Plate(Palette.OxBlood), x: -1.8f, z: -0.1f);
        top.Put(ShopFittings.Scales(), x: -1.2f).Top.Put(Meats.Steak());
        top.Row(3, _ => Meats.ChickenLeg(), x: -0.4f, z: -0.18f);
        top.Put(ButchersMeats.Ham(), x: 0.3f, z: -0.1f);
        top.Put(Cookware.ChoppingBoard(), x: 0.85f, z: -0.1f).Top.Put(Meats.Sausage());
        top.Put(Knives.KitchenKnife(), x: 1.25f, z: -0.1f);
        top.Put(Ornaments.ChinaDuck(), x: 1.85f, z: -0.15f);
        room.Place(Boxes.Carton(0.4f, 0.45f, 0.45f), (7.03f, 6.15f));

        room.North.Hang(MeatRails.OnTheWall(1.7f), 3.55f, height: 1.95f);
        room.North.Hang(MeatRails.OnTheWall(1.2f), 6.15f, height: 1.95f);
        room.North.Hang(ShopSigns.PriceList(), 4.98f, height: 1.6f);
        // The number comes from ButcherShopScene.Founded, as on the street door, so this password
        // hint and the door cannot disagree.
        room.North.Hang(
                WallArt.Sign(
                    $"Family Butcher. Est. {ButcherShopScene.Founded}",
                    2.6f,
                    aspect: 6,
                    Palette.Cream,
                    Palette.OxBlood
                ),
                4.7f,
                height: 2.45f
            )
            .Tagged<PasswordHintTag>();
        room.North.Hang(Cookware.PanRail(), 7.7f, height: 1.9f);
        room.North.Hang(Parties.Bunting(2.2f), 1.3f, height: 2.65f, gap: 0.03f);
        room.Place(Fabrics.Rug(3.4f, 0.9f, Palette.OxBlood, Palette.Mustard), (4.7f, 4.9f));
    }

    private static void AddMincer(Room room)
    {
        // The mince comes out at the height of a carried price gun, on a layer that takes no stickers in its place.
        var low = room.Place(
            ShopFittings.WorkTable(1.9f, 0.56f, height: 0.28f).OnLayer(GameLayers.Decorations),
            (7.42f, 2.27f)
        ).Top;
        var mincer = low.Put(Mincers.Mincer(), x: 0.1f, z: -0.05f).Tagged<MincerHintTag>();
        // Placed in the room and not on the table, so its position is worked out from the
        // mincer's. It stays 0.21 m above the mincer if that is shifted.
        room.Place(
            ShopFittings.Hopper().OnLayer(GameLayers.Decorations),
            mincer.Transform.LocalPosition + Vector3.Up * 0.21f
        );
        mincer.TakesIn("Mouth", Vector3.Up * 0.3f, radius: 0.3f, height: 0);

        // Well clear of the mince, which a mouth that comes near would pick up.
        room.Place(PriceGuns.PriceGun(), (6.2f, 2.9f), turn: 60)
            .SceneObject.GetInChildren<StickerMachine>()!
            .SceneObject.Add<StickerPlacementTag>();
        // The same 0.22 to the left as the mince on the next line, so the marked spot is where the
        // mince lies. The price gun's sticker machine carries the same tag.
        room.Spot("Under the nozzle", low.Middle + Vector3.Left * 0.22f).Tagged<StickerPlacementTag>();
        low.Put(Mincers.Mince(), x: -0.22f).Tagged<ReadyMinceTag>();
        low.Row(2, _ => Meats.ChickenLeg(), x: 0.65f, z: -0.1f).Tagged<WindowFoodHintTag>();
        low.Row(2, _ => Meats.ChickenLeg(), x: 0.65f, z: 0.08f).Tagged<WindowFoodHintTag>();

        // Level with the hopper's rim, since a cat that looks down holds things too low to clear one.
        var high = room.Place(
            ShopFittings.WorkTable(1.9f, 0.56f, height: 0.71f).OnLayer(GameLayers.Decorations),
            (7.42f, 2.83f)
        ).Top;
        // This table's middle is 0.56 m north of the low one, exactly one table's depth, so the
        // two stand back to back without a gap. The meat shares the mincer's hint tag.
        high.Row(3, _ => ButchersMeats.StewingMeat(), x: 0.65f, z: -0.1f).Tagged<MincerHintTag>();
        high.Row(3, _ => ButchersMeats.StewingMeat(), x: 0.65f, z: 0.1f).Tagged<MincerHintTag>();
        room.East.Hang(MeatRails.OnTheWall(1.1f), 2.55f, height: 1.5f);
        room.East.Hang(WallArt.Sign("Mince while\nyou wait", 0.8f), 2.55f, height: 1.95f);
        room.East.Hang(WallArt.Sign("WC", 0.3f, ink: Palette.Teal), 1.3f, height: 2.35f);
        // Just beyond the east wall, and at the same 1.3 as the WC sign hung above it.
        room.Place(ColdStore.StripCurtain(), (room.Width + 0.1f, 1.3f), turn: 90);
    }
}
