/*
 * Lays the main yard's long grass with a treasure under its middle, and places the broken mower
 * that clears it. AddLawn and AddMower share no objects, only the rectangles Lawn and Mown, so the
 * buried prop and the cutter's treasure spot agree because both come from Lawn's centre. WaterGun
 * also serves the juice bar.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Mowers;

namespace Housecat.Content.Locations.Outside;

// The long grass, the mower, and what the one hides until the other has been.
internal static partial class MainYard
{
    public const string Treasure = "Treasure in the lawn";

    /// <summary>
    /// A Rect's y is the room's z. This one ends at (9.6, 8.3), and its centre is (6.85, 4.65).
    /// </summary>
    private static readonly Rect Lawn = new(4.1f, 1, 5.5f, 7.3f);

    /// <summary>All the grass between the paths.</summary>
    private static readonly Rect Mown = Rect.FromMinMax(new(3.95f, 0.7f), new(9.85f, 8.8f));

    private static void AddLawn(Room room)
    {
        room.Place(Lawns.Patch(Lawn.Width, Lawn.Height, height: 0.2f, tuftsToASquareMetre: 50), Lawn.Min.ToXZ(0));
        var treasure = Cases.BuriedTreasure(WaterGun()).Renamed(Treasure).Tagged<LawnTreasureTag>();
        room.Place(treasure, Lawn.Centre.ToXZ(0));
    }

    private static void AddMower(Room room)
    {
        // Facing the lawn, and halfway between the gate and the heap, where its parts are.
        var place = room.Place(Mowers.RideOn(needsRepair: true), (12.3f, 3.2f), turn: -90);
        room.Place(Mowers.SpareBigWheel(), new Vector3(10.8f, 0.07f, 1.1f)).Tagged<RepairHintTag>();
        // The cutter is looked for among inactive objects too, as it may be switched off while the
        // mower lacks its parts.
        var cutter = place.SceneObject.GetInChildren<LawnMoverCutter>(includeInactive: true)!;
        (cutter.TreasureLocation, cutter.TreasureRadius) = (
            room.Spot("Lawn's middle", Lawn.Centre.ToXZ(0)).Transform,
            1
        );
        // Sized to Mown and not to Lawn, so the stripes reach past the long grass on all sides.
        cutter.Stripes = room.Place(Lawns.Stripes(Mown.Size), Mown.Min.ToXZ(0)).Get<LawnStripes>();
        place.SceneObject.Add(new LawnCutterActivator { lawnMoverCutter = cutter }).OnComplete +=
            cutter.ClearTreasureArea;

        // The hint and the angle detector belong on the transform that the resetter holds, not on
        // the placed prop round it, so that object gets a Prop of its own to be tagged through.
        var mower = place.Get<LawnmowerResetter>()._lawnmowerTransform;
        new Prop(mower.SceneObject)
            .Tagged<RepairHintTag>()
            .With(
                new AngleDetector
                {
                    A = mower,
                    B = place.Transform,
                    DetectValue = -0.9f,
                }
            );
    }

    /// <summary>
    /// A new gun for each call, with the tags that the buried one and the one kept from an earlier
    /// visit have in common.
    /// </summary>
    private static Prop WaterGun() => WaterGuns.WaterGun().Tagged<WatergunBundleTag>().Tagged<WashingHintTag>();
}
