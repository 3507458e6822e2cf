/*
 * Builds the shop's till as one prop with two moving parts: a drawer that slides on a jointed link
 * and a red push button. The body is modelled first, as a fixed jointed root with a slot left
 * under it. The drawer and key are then hung on that root, and both are handed to the CashMachine
 * component, so they must exist before it is made. The front is towards -z, where the drawer comes
 * out, and the customer's side is +z.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Tills;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The shop's till.</summary>
public static class Tills
{
    /// <summary>The big red key runs its drawer out and in. Its ledge is the inside of the drawer.</summary>
    public static Prop Till()
    {
        // Slot is the height at which the body starts, which leaves room for the drawer beneath.
        // Walls, back, body and drawer are sized from these values, so change them here and not in
        // one shape.
        const float Side = 0.38f,
            Slot = 0.085f,
            Travel = 0.26f;
        // Shared by the key bed, the keys, their lettering and the red key, so that they all lie
        // in one tilted plane.
        var slope = Quaternion.Euler(-30, 0, 0);
        var till = Prop.Named("Till")
            .Looks(
                new Model()
                    .Solid(Box(0.02f, Slot, Side, 0.006f).At(Side / 2 - 0.01f).Paired(), Palette.Teal)
                    .Solid(Box(Side, Slot, 0.02f, 0.006f).At(z: Side / 2 - 0.01f), Palette.Teal)
                    .Solid(Box(Side, 0.05f, Side).At(y: Slot), Palette.Teal)
                    .Solid(Box(Side - 0.03f, 0.2f, 0.13f, 0.03f).At(0, Slot + 0.04f, 0.12f), Palette.Teal)
                    .Add(Box(Side - 0.04f, 0.08f, 0.22f).Turned(slope).At(0, 0.115f, -0.02f), Palette.Mint)
                    .Add(
                        Cylinder(0.014f, 0.095f, sides: 8)
                            .Row(4, x: 0.045f)
                            .Row(3, z: 0.055f)
                            .Turned(slope)
                            .At(-0.06f, 0.115f, -0.02f),
                        Palette.China
                    )
                    .Add(Box(0.22f, 0.09f, 0.05f).At(0, 0.32f, 0.12f), Palette.Brass)
                    // For the customer: scrolls round the maker's fish.
                    .Add(Box(Side - 0.1f, 0.125f, 0.012f, 0.005f).At(0, Slot + 0.078f, 0.186f), Palette.Mint)
                    .Add(
                        Box(Side - 0.035f, 0.012f, 0.012f, 0.004f).Row(2, y: 0.028f).At(0, Slot / 2, Side / 2),
                        Palette.Brass
                    )
                    .Add(Blob(0.1f, 0.05f, 0.012f, sides: 14).At(0.015f, Slot + 0.14f, 0.193f), Palette.Brass)
                    .Add(
                        Extrusion([(-0.025f, 0), (-0.062f, 0.024f), (-0.052f, 0), (-0.062f, -0.024f)], 0.008f)
                            .At(0.005f, Slot + 0.14f, 0.194f),
                        Palette.Brass
                    )
                    .Add(Sphere(0.005f, sides: 8).At(0.045f, Slot + 0.148f, 0.199f), Palette.Ink)
                    .Glossy()
                    .Add(
                        Card(0.18f, 0.06f).At(0, 0.365f, 0.093f),
                        Pictures.Sign("NO SALE", Palette.Ink, Palette.China, 3)
                    )
                    .Add(
                        Patch(0.18f, 0.165f).At(y: 0.0965f).Turned(slope).At(-0.06f, 0.115f, -0.02f),
                        Materials.CutOut(Sketch.Paint(nameof(DrawKeys), 256, 235, DrawKeys))
                    )
            )
            .JointedFixture(SurfaceMaterial.Metal)
            .Shielding()
            .WithLedge(0.022f, z: -0.08f);
        // It stands 0.008 up and is 0.074 high, so its top is at 0.082, just under the slot's
        // 0.085.
        var drawer = till.Link(
                "Till drawer",
                // As high as the slot, or a paw would find the money through the gap.
                ControlLooks.Drawer(Side - 0.06f, 0.074f, Side - 0.1f, Palette.Brass),
                new(0, 0.008f, -Side / 2),
                mass: 3
            )
            .Shielding()
            .Get<ArticulationBody>();
        // With x and y locked, the drawer can only slide along z.
        drawer.JointType = ArticulationJointType.Prismatic;
        (drawer.XMotion, drawer.YMotion, drawer.ZMotion) = (AxisMotion.Locked, AxisMotion.Locked, AxisMotion.Limited);
        // The limit is negative because the drawer opens towards -z. Its travel of 0.26 is a
        // little less than the 0.28 given as its last size.
        drawer.ZDrive = new()
        {
            LowerLimit = -Travel,
            Stiffness = 300,
            Damping = 50,
        };
        // At x = 0.1 it is clear of the number keys, whose lettering ends at -0.06 + 0.09 = 0.03.
        var key = till.PushButton<AudioPlayerCashMachineLever>(
            "Till key",
            ControlLooks.Button(Palette.Tomato, 0.04f),
            new(0.1f, 0.185f, -0.062f),
            slope,
            staysDown: true
        );
        return till.With(
            new CashMachine
            {
                cashHolder = drawer,
                toggle = key.Get<ButtonLinear>(),
                openDuration = 0.7f,
            }
        );
    }

    /// <summary>What the keys say, to be laid over them.</summary>
    private static void DrawKeys(Sketch page)
    {
        // Four to a row, in the order of the modelled keys. The seventh index, '%', has column 7 %
        // 4 = 3 and row 7 / 4 = 1, so it is drawn at 87.5, 45.9. A change to the rows of cylinders
        // needs the same change here.
        const string Keys = "789$456%123+";
        for (var i = 0; i < Keys.Length; i++)
            page.Text($"{Keys[i]}", 12.5f + i % 4 * 25, 15.3f + i / 4 * 30.6f, 11, Palette.Ink);
    }
}
