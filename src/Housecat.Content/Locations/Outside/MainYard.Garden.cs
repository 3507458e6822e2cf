/*
 * Sets out the main yard's planting beds, washing line and juice bar. AddBeds makes the seed
 * packs, lays them on a shelf and gives the same packs to both beds, together with the catnip
 * seeds that Furnish hands in. AddJuiceBar puts up the machines and the mugs, and also some props
 * that start hidden. The tags on the props are what ties them to hints and tasks, so a prop that
 * is replaced has to keep them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;

namespace Housecat.Content.Locations.Outside;

// From seed to juice.
internal static partial class MainYard
{
    private static void AddBeds(Room room, Prop catnipSeeds)
    {
        Crop[] crops = [Crop.Tomato, Crop.Pepper, Crop.Zucchini, Crop.Watermelon];
        // The array is needed. Select alone would make new packs on every pass, and the beds would
        // then know other packs than the ones that lie on the shelf.
        var packs = crops.Select(crop => (crop, Pack: DirtBeds.SeedPack(crop))).ToArray();
        // A hint marks three things at most: the seeds, one bed and one can. Harbeck's seeds go into the bed next to
        // him.
        room.Place(Bed(), (13, 7.4f)).Tagged<SeedsHintTag>();
        room.Place(Bed(), (14.6f, 7.4f)).Tagged<CatnipHintTag>();

        var shelf = room.Place(Tables.Plain(1.1f, 0.3f, height: 0.2f, Palette.Sage), (16.1f, 7.9f), turn: 60);
        shelf.Tagged<SeedsHintTag>().Top.Spread(1.05f, [.. packs.Select(entry => entry.Pack)]);
        room.Place(PouringCans.WateringCan(), (12, 6.7f), turn: 40).Tagged<SeedsHintTag>();
        room.Place(PouringCans.WateringCan(Palette.Coral).Renamed("Spare watering can"), (15.7f, 6.6f), turn: -70)
            .Tagged<CatnipHintTag>();
        room.Floor.Row(3, _ => GardenFurniture.ClayPot(), x: 16.9f, z: 8.7f);
        room.Place(Greenery.Sunflower(1.2f, isInPaving: true), (15.4f, 10.95f), turn: 20);
        room.Place(Boxes.Open(), (15.1f, 5.4f), turn: 25).Renamed("Laundry box");
        room.Place(Washing.Line(), (13.7f, 4.6f)).Tagged<WashingTag>();
        // In the same place as the line, to cover it once shown; the two must be moved together,
        // and the spot for the sheet with them.
        room.Place(Washing.Stains(Palette.Berry), (13.7f, 4.6f)).Tagged<StainTag>().Hidden();
        room.Spot("Sheet", new(12.7f, 0.9f, 4.6f)).Tagged<WashingHintTag>();

        // Both beds take the same five pairs of crop and pack, so either can grow anything. Only
        // the hints tell them apart.
        Prop Bed() => DirtBeds.Bed([.. packs, (Crop.Catnip, catnipSeeds)]).Tagged<DirtTag>();
    }

    private static void AddJuiceBar(Room room)
    {
        room.Place(
            WallArt.Sign("Granny's juice bar\nMug there, fruit here, press!", 1.3f, aspect: 4),
            new Vector3(12.9f, 0.6f, Houses.Front - 0.03f)
        );
        room.Place(Blenders.Fruit(), (13, 10.4f)).Tagged<BlenderHintTag>();
        room.Place(JuiceMugs.Juicer(), (14.3f, 10.4f));
        room.Place(ElectricPlugs.Outlet(Plugs.MainsPlug().Tagged<GardenPlugTag>()), (15.05f, Houses.Front - 0.03f));
        room.Place(Mug(), (11.9f, 10.2f)).Tagged<BlenderHintTag>().Tagged<WashingHintTag>();
        room.Place(Mug(volume: 1).Renamed("Mug of water"), (11.7f, 10.45f));

        // What was dug up and blended on an earlier visit.
        room.Place(WaterGun(), (13.6f, 9.4f), turn: 70).Tagged<KeptGunTag>().Hidden();
        room.Place(Mug(volume: 1, Palette.Berry).Renamed("Mug of juice"), (12.4f, 9.5f))
            .Tagged<MagJuiceTag>()
            .Tagged<WashingHintTag>()
            .Tagged<WatergunBundleTag>()
            .Hidden();

        // Mugs with and without content get the same tag here. By default a mug is empty; a volume
        // without a colour is water.
        static Prop Mug(float volume = 0, Colour? juice = null) =>
            JuiceMugs.JuiceMug(volume, juice).Tagged<JuiceMagTag>();
    }
}
