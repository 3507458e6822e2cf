/*
 * Makes the sausage machine and the loose helping of mince. In the machine, the pedal's button and
 * the bowl meet in a BlenderLogic, which drives an ExtruderMachine at the spout; that one's
 * Extruder takes its link shapes from Strands.Mince. The pools of strand parts hang beside the
 * machine under the same set. The pedal and the outlet are built before Blending, which needs
 * both.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Mincers;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The sausage machine.</summary>
public static class Mincers
{
    /// <summary>
    /// The machine's body, the intake and the blending all read this one bowl, so they agree on its
    /// size. The intake sits at Floor plus BowlDepth, level with the rim.
    /// </summary>
    private static readonly Blenders.Bowl MincerBowl = new(Radius: 0.15f, Floor: 0.13f);

    /// <summary>A helping, as it is found on a later visit.</summary>
    public static Prop Mince()
    {
        const float Thick = 0.011f;
        var model = new Model().Solid(Block(0.17f, 0.05f, 0.13f));
        // The lower seven lie at z from -0.054 to 0.054, and the upper five from -0.038 to 0.038,
        // resting higher at 2.7 times Thick.
        for (var i = 0; i < 12; i++)
        {
            // Seven strings, and five on top of them.
            var (y, z) = i < 7 ? (Thick, (i - 3) * 0.018f) : (Thick * 2.7f, (i - 9) * 0.019f);
            // The remainders vary the strings without chance, so that a helping looks the same
            // whenever it is built. For i = 1, 7 % 4 is 3 and the half length 0.088, while 5 % 3 -
            // 1 is 1 and the sway 0.006.
            var (end, sway) = (0.07f + i * 7 % 4 * 0.006f, (i * 5 % 3 - 1) * 0.006f);
            model.Add(
                Tube([(-end, y, z), (0, y + 0.004f, z + sway), (end, y, z - sway)], Thick, steps: 2, sides: 6),
                Colour.Lerp(Strands.Lean, Palette.Pink, i % 3 * 0.16f).Cookable(FoodGrain.Marbled)
            );
        }
        return Foodstuffs.Make("Mince", FoodType.Meat, model, InteractionObject.Meat).Tagged<BlenderProductTag>();
    }

    /// <summary>
    /// Drop food in the bowl and tip the pedal: a strand of mince comes out on the left, where it needs half a metre.
    /// </summary>
    public static Prop Mincer()
    {
        // The pedal and both its bearings are placed by this x, the bearings 0.027 to either side,
        // so the lever stays between them when it is moved.
        const float Lever = 0.11f;
        var spout = new Vector3(-0.24f, 0.07f, 0);
        var set = Prop.Named("Mincer");
        var machine = Blenders
            .Machine(
                MincerBowl,
                Palette.OxBlood,
                new Model()
                    .Add(Cone(0.05f, 0.08f, 0.032f, sides: 24).Turned(z: 90).At(-0.16f, spout.Y), Palette.Steel)
                    .Add(Cylinder(0.025f, 0.002f, sides: 20).Turned(z: 90).At(spout), Palette.Ink)
                    .Add(Torus(0.052f, 0.006f, sides: 24).Turned(z: 90).At(-0.168f, spout.Y), Palette.Silver)
                    // The maker's plate on its back, where the customers stand, and on its front.
                    .Add(Box(0.12f, 0.05f, 0.005f, 0.002f).At(-0.07f, 0.045f, -0.17f), Palette.Brass)
                    .Add(Card(0.108f, 0.04f).At(-0.07f, 0.07f, -0.1735f), MakersPlate)
                    .Add(Box(0.12f, 0.05f, 0.005f, 0.002f).At(0, 0.045f, 0.17f), Palette.Brass)
                    .Add(Card(0.108f, 0.04f).Turned(y: 180).At(0, 0.07f, 0.1735f), MakersPlate)
                    // The bearings of the lever.
                    .Add(Box(0.012f, 0.034f, 0.022f, 0.004f).At(Lever + 0.027f, 0.053f, -0.176f), Palette.Steel)
                    .Add(Box(0.012f, 0.034f, 0.022f, 0.004f).At(Lever - 0.027f, 0.053f, -0.176f), Palette.Steel)
                    // Slits for the motor to breathe by.
                    .Add(Block(0.004f, 0.008f, 0.14f).Row(4, y: 0.018f).At(0.17f, 0.055f), Palette.Ink)
            )
            .TakesIn("Over the bowl", Vector3.Up * (MincerBowl.Floor + Blenders.BowlDepth), MincerBowl.Radius)
            .Under(set);
        Strands.Pools().Under(set);

        // The pedal is modelled with its tread towards +Z; the half turn makes it stick out at the
        // back, where the customers stand.
        var pedal = machine.Pedal(
            "Mincer pedal",
            new Model()
                .Add(Cylinder(0.012f, 0.04f, 0.003f, sides: 14).Turned(z: 90).At(0.02f), Palette.Silver)
                .Add(Box(0.022f, 0.012f, 0.07f, 0.005f).At(y: -0.006f, z: 0.038f), Palette.Steel)
                .Add(Blob(0.062f, 0.034f, 0.05f, squareness: 0.3f, sides: 20).At(z: 0.078f), Palette.SafetyYellow)
                .Glossy(),
            new(Lever, 0.07f, -0.178f),
            Quaternion.Euler(0, 180, 0)
        );
        pedal.Get<ButtonInteractable>().autoRelease = false;
        // The quarter turn points the nozzle's -Z along the machine's -X, out of the spout. Older
        // links lie towards -Z in Strands.Skin, and extrudeTubeSpeed is negative to match. The
        // point starts 0.04 inside the spout, so that a strand is already formed when it shows.
        var nozzle = machine.Point("Nozzle", spout + Vector3.Right * 0.04f, Quaternion.Euler(0, 90, 0)).SceneObject;
        nozzle.Layer = GameLayers.Dynamic;
        // The inner Add runs first, so the Extruder is on the nozzle before the ExtruderMachine
        // that refers to it.
        var outlet = nozzle.Add(
            new ExtruderMachine { extruder = nozzle.Add(new Extruder { shapeData = Strands.Mince() }) }
        );
        machine.Blending(
            MincerBowl,
            new BlenderLogic
            {
                blenderButton = pedal.Get<ButtonAngular>(),
                extruderMachine = outlet,
                extrudeTubeScale = 1,
                extrudeTubeSpeed = -0.09f,
            },
            Quaternion.Identity
        );
        return set;
    }

    /// <summary>
    /// The picture's 432 by 160 has the same proportion, 2.7, as the 0.108 by 0.04 cards it is put
    /// on. Change one without the other and the lettering is stretched.
    /// </summary>
    private static ImageTexture MakersPlate =>
        Sketch.Paint(
            nameof(MakersPlate),
            432,
            160,
            page =>
                page.Fill(Palette.Cream)
                    .Border(2, 1, Palette.OxBlood, round: 2)
                    .Text("MINCE-O-MAT", 50, 14, 12, Palette.OxBlood)
                    .Text("No. 7   Mind your tail", 50, 26.5f, 6.5f, Palette.Ink)
        );
}
