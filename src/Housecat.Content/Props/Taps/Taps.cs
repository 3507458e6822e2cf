/*
 * Builds two props that pour water, a sink and a water cooler. In both, a FreeLiquidFlow joins a
 * spout's stream to the control that governs it: the turning handle at the sink, a paddle's
 * ButtonAngular at the cooler. The sink also has a WaterPaintLogic, which uses that flow and a ray
 * from the tap's mouth to paint what stands below. Each method makes the body first, then controls
 * and spouts, and the flows after them, because the later objects hold references to the earlier
 * ones.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Running water, which an interaction turns on and off.</summary>
public static class Taps
{
    public const string FaucetStream = "Faucet flow";
    /// <summary>
    /// Has to equal the name that AddTap puts together from "Cold" and " flow". Nothing links the
    /// two, so change them together.
    /// </summary>
    public const string ColdStream = "Cold flow";

    private const float Intensity = 8;

    /// <summary>One bay of kitchen units. What is put on its top stands in the basin, under the tap.</summary>
    public static Prop Sink(Colour? paint = null)
    {
        var chrome = Palette.Silver.Glossy();
        // The foot is in the sink's space, but the mouth is in the tap's and so is measured from
        // the foot. The water leaves at z = 0.23 - 0.29 = -0.06, and 0.21 above the unit's height.
        var (foot, mouth) = (new Vector3(0, KitchenUnits.Height + 0.01f, 0.23f), new Vector3(0, 0.2f, -0.29f));
        var sink = KitchenUnits.Basin(paint);
        var tap = sink.Part(
            "Tap",
            new Model()
                .Add(Cylinder(0.035f, 0.03f, round: 0.01f), chrome)
                .Add(
                    Tube(
                        [
                            (0, 0, 0),
                            (0, 0.22f, 0),
                            (0, 0.32f, -0.08f),
                            (0, 0.32f, -0.21f),
                            (0, 0.26f, -0.285f),
                            (0, 0.22f, mouth.Z),
                        ],
                        0.015f
                    ),
                    chrome
                )
                .Add(Cylinder(0.02f, 0.028f, round: 0.004f).At(mouth), Palette.Brass.Glossy())
                .Add(Cylinder(0.026f, 0.11f, round: 0.012f).At(x: 0.15f), chrome)
                .Floating(),
            foot
        );
        var cross = new Model()
            .Add(Rod(new(-0.04f, 0, -0.03f), new(0.04f, 0, -0.03f), 0.01f), Palette.Brass.Glossy())
            .Add(Rod(new(0, -0.04f, -0.03f), new(0, 0.04f, -0.03f), 0.01f), Palette.Brass.Glossy())
            .Add(Cylinder(0.012f, 0.03f).Facing(), chrome)
            .Add(Sphere(0.017f).At(z: -0.036f), Palette.Cobalt.Glossy());
        // The handle hangs on the sink and not on the tap, so foot is added to its place. It sits
        // at the front of the side pillar, whose radius of 0.026 gives the offset in z.
        var handle = sink.HingedDoor(
                "Tap handle",
                cross,
                foot + new Vector3(0.15f, 0.08f, -0.026f),
                degrees: 90,
                axis: Vector3.Back
            )
            .Tagged<FaucetHandler>();

        var stream = tap.AddSpout(FaucetStream, mouth);
        stream.SceneObject.Add<FaucetFlowTag>();
        // Must be on the sink before the WaterPaintLogic below is made, since that fetches it with
        // sink.Get.
        sink.With(
            new FreeLiquidFlow
            {
                _liquidFlow = stream,
                _crane = handle.Transform,
                _isRotateEnabler = true,
                _angleForEnable = 350,
                _maxFlowSpeed = Intensity,
            }
        );
        // The ray starts at the mouth, turned to follow the stream. The mouth is 0.21 above the
        // unit's height, so a reach of 0.4 goes 0.19 below it, into the basin. The mask holds only
        // the Dynamic layer.
        return sink.With(
            new WaterPaintLogic
            {
                liquidFlow = sink.Get<FreeLiquidFlow>(),
                rayOrigin = tap.Point("Wetting", mouth, Quaternion.Euler(90, 0, 0)),
                rayDistance = 0.4f,
                paintMask = LayerMask.Of(GameLayers.Dynamic),
                _painter = tap.SceneObject.Add(
                    new SimpleWorldspacePainter
                    {
                        Category = SimplePaintableCategory.Paint,
                        color = Palette.PowderBlue.Darker(0.12f),
                        brushSize = 0.07f,
                    }
                ),
            }
        );
    }

    /// <summary>
    /// What is put on its top stands on the tray, under the cold tap. The paddles stay down until used again.
    /// </summary>
    public static Prop WaterCooler()
    {
        // Front is half the body's depth of 0.34, towards -z. Apart is a tap's distance from the
        // middle: cold at -0.08, hot at 0.08.
        const float Tray = 0.24f,
            Front = -0.17f,
            Apart = 0.08f,
            Body = 0.85f;
        // The tray is placed its own thickness, 0.035, below Tray, so that its top is level with
        // the ledge. The water has a radius of 0.14 and ends at 0.85 + 0.3 = 1.15, which keeps it
        // inside a bottle of 0.15 that ends at 1.25.
        var model = new Model()
            .Solid(Box(0.36f, Body, 0.34f, round: 0.04f), Palette.WhiteTile.Glossy())
            .Add(Box(0.29f, 0.36f, 0.02f).At(0, Tray, Front), Palette.PowderBlue.Glossy())
            .Solid(Box(0.32f, 0.035f, 0.17f).At(0, Tray - 0.035f, Front - 0.075f), Palette.Slate.Glossy())
            .Add(Block(0.28f, 0.002f, 0.008f).At(0, Tray, Front - 0.08f).Row(6, z: 0.024f), Palette.Steel.Glossy())
            .Add(
                Tube(
                        [(Apart, 0.47f, Front), (Apart, 0.47f, Front - 0.065f), (Apart, 0.42f, Front - 0.08f)],
                        0.014f,
                        sides: 10
                    )
                    .Paired(),
                Palette.Steel.Glossy()
            )
            .Add(Cylinder(0.017f, 0.014f, 0.003f, sides: 16).At(-Apart, 0.418f, Front - 0.08f), Palette.Cobalt.Glossy())
            .Add(Cylinder(0.017f, 0.014f, 0.003f, sides: 16).At(Apart, 0.418f, Front - 0.08f), Palette.Tomato.Glossy())
            .Add(
                Cylinder(0.024f, 0.008f, 0.002f, sides: 18).Facing().At(Apart, 0.47f, Front - 0.008f).Paired(),
                Palette.Steel.Glossy()
            )
            .Add(Sphere(0.012f, sides: 10).At(-Apart, 0.72f, Front), Palette.Cobalt.Glossy())
            .Add(Sphere(0.012f, sides: 10).At(Apart, 0.72f, Front), Palette.Tomato.Glossy())
            .Add(
                Lathe([(0.05f, 0), (0.05f, 0.03f), (0.14f, 0.09f), (0.14f, 0.3f), (0, 0.3f)]).At(y: Body),
                LiquidMaterials.Water.Glossy()
            )
            .Add(Cylinder(0.15f, 0.34f, round: 0.04f).At(y: Body + 0.06f), Palette.SkyBlue.Glass(0.35f))
            .Add(Torus(0.15f, 0.008f, sides: 18).At(y: Body + 0.22f).Row(2, y: 0.12f), Palette.Frost.Glass(0.6f))
            .Solid(Block(0.26f, 0.4f, 0.26f).At(y: Body));
        var cooler = Prop.Named("Water cooler")
            .Looks(model)
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Tray, -Apart, Front - 0.08f);
        AddTap("Cold", -Apart, Palette.Cobalt).SceneObject.Add<CoolerColdFlowTag>();
        AddTap("Hot", Apart, Palette.Tomato).SceneObject.Add<CoolerHotFlowTag>();
        return cooler;

        // Adds a paddle and a spout at x, joins them, and returns the stream for the caller to
        // tag. The lip is bent before it is moved, because the bend reads the lip's own z: it
        // lifts by 0.012 at z = -0.05 and by 0.004 in the middle, and drops by 0.02 at z = 0.05.
        LiquidFlow AddTap(string name, float x, Colour colour)
        {
            // A lever that dips to a broad lip, with a drop on it.
            var look = new Model()
                .Add(
                    Cylinder(0.011f, 0.05f, 0.003f, sides: 12).Centred().Turned(z: 90).At(0, 0.009f, 0.006f),
                    Palette.Steel
                )
                .Add(
                    Blob(0.062f, 0.016f, 0.1f, squareness: 0.55f, sides: 12)
                        .Warped(at => at + Vector3.Up * (0.012f - 3.2f * (at.Z + 0.05f) * (at.Z + 0.05f)))
                        .At(z: 0.05f),
                    colour
                )
                .Add(Disc(0.009f, sides: 10).Scaled(0.8f, 1, 1.2f).At(0, 0.0142f, 0.055f), colour.Lighter(0.7f))
                .Glossy();
            // The look is built with its lip towards +z, so half a turn points it out of the
            // front.
            var paddle = cooler.Pedal(
                $"{name} paddle",
                look,
                new(x, 0.52f, Front - 0.012f),
                Quaternion.Euler(0, 180, 0)
            );
            paddle.Get<ButtonInteractable>().autoRelease = false;
            // Just under the nozzle at 0.418, which leaves a fall of 0.17 to the tray.
            var stream = cooler.AddSpout($"{name} flow", new(x, 0.41f, Front - 0.08f));
            // Goes on the stream's own object, so that each tap keeps a separate flow. It is given
            // a button, so the crane fields that the sink uses stay unset.
            stream.SceneObject.Add(
                new FreeLiquidFlow
                {
                    _liquidFlow = stream,
                    buttonAngular = paddle.Get<ButtonAngular>(),
                    _maxFlowSpeed = Intensity,
                }
            );
            return stream;
        }
    }
}
