/*
 * Builds two kinds of blender. Fruit makes an open bowl: Machine supplies the fixed base and its
 * hollow collider, Fruit adds the tray, spout, mug socket and button, and Blending puts in the
 * glass, the blades, the spray and the area that senses fruit, then attaches the logic. Cup makes
 * three loose pieces under one parent, where the cup is a key that fits a lock on the base.
 * Machine, Blending and Bowl take the size as a value, so that the parts of a bowl stay in
 * proportion.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Liquids;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Blenders. Each button latches, and a scene may have only one of those with an open bowl.</summary>
public static class Blenders
{
    /// <summary>
    /// Shared by the glass, the collider and the sensing area, which have to agree on where the rim
    /// is.
    /// </summary>
    internal const float BowlDepth = 0.085f;

    /// <summary>Low and wide, so that a cat on the same floor holds its fruit over the rim.</summary>
    private static readonly Bowl FruitBowl = new(Radius: 0.32f, Floor: 0.025f);

    /// <summary>
    /// Stand the mug on the tray at its left, drop fruit in the bowl and press the button. It carries a
    /// <see cref="BlenderTag"/>.
    /// </summary>
    /// <param name="juice">Without it the juice has the colour of the fruit.</param>
    public static Prop Fruit(Colour? juice = null)
    {
        // The height is that of the tray's surface, where the mug stands. At 0.46 to the left, the
        // tray of radius 0.09 clears the base, whose edge is at 0.34.
        var tray = new Vector3(-0.46f, 0.012f, 0);

        // On the front, it would be pressed by a cat that comes close enough to fill the bowl.
        var button = new Vector3(0.42f, 0.07f, 0);
        // The outlet is passed in rather than added later because Machine merges it into the one
        // model of the fixed base. The button's box is 0.16 wide about x = 0.42, so it starts
        // exactly at the base's edge.
        var machine = Machine(
                FruitBowl,
                Palette.SpringGreen,
                new Model()
                    .Solid(Cylinder(0.09f, tray.Y - 0.001f, round: 0.005f, sides: 28).At(tray.X), Palette.Leaf)
                    .Add(Torus(0.074f, 0.004f, sides: 18).At(tray.X, tray.Y - 0.002f), Palette.Silver)
                    .Add(Patch(0.14f, 0.14f).At(tray), Materials.CutOut(DripTray))
                    .Solid(Box(0.16f, button.Y, 0.14f, round: 0.024f).At(button.WithY(0)), Palette.SpringGreen)
                    .Add(Torus(0.05f, 0.005f, sides: 16).At(button), Palette.Silver)
                    .Add(
                        Patch(FruitBowl.Side, FruitBowl.Side).At(y: FruitBowl.Floor + 0.001f),
                        Materials.CutOut(Fruits)
                    )
                    .Add(Cylinder(0.026f, 0.03f, round: 0.008f, sides: 20).At(-0.335f, 0.01f), Palette.Silver)
                    .Add(
                        Tube(
                            [
                                (-0.335f, 0.03f, 0),
                                (-0.335f, 0.17f, 0),
                                (-0.35f, 0.238f, 0),
                                (-0.4f, 0.268f, 0),
                                (-0.445f, 0.25f, 0),
                                (tray.X, 0.205f, 0),
                            ],
                            0.013f,
                            steps: 2,
                            sides: 9
                        ),
                        Palette.Steel
                    )
                    .Add(Cone(0.015f, 0.03f, 0.019f, sides: 16).Turned(z: 180).At(tray.X, 0.215f), Palette.Orange)
            )
            .Renamed("Fruit blender")
            .Tagged<BlenderTag>();
        machine.TakesIn("Over the bowl", Vector3.Up * BowlDepth, FruitBowl.Radius, height: 0.1f, spread: 0.12f);
        // The same point as the painted tray, so the mug stands on its outline.
        var socket = machine.AddMugStand(tray);
        // Only holds a material. It is disabled so that it is not drawn, and both translators
        // below point to it, so matte and glossy fruit get the same cut face.
        var sample = machine
            .Point("Cut-away sample")
            .SceneObject.Add(new MeshRenderer { SharedMaterial = HeatMaterials.Food, Enabled = false });
        // Blending fills in the centres, the speeds and the effects of this logic, so only what is
        // special to fruit is set here. It also sets surfacesDownSpeed to 0.018, which is why the
        // value for fruit is assigned after the call and not in this initializer. Without a juice
        // colour, useStableColor is false and orange merely fills the field.
        machine.Blending(
            FruitBowl,
            new FruitBlenderLogic
            {
                WaterMagSocket = socket,
                blenderButton = machine
                    .PushButton(
                        "Fruit blender button",
                        ControlLooks.Button(Palette.Orange, 0.045f),
                        button,
                        staysDown: true
                    )
                    .Get<ButtonLinear>(),
                _materialBox = machine.SceneObject.Add(
                    new FruitBlenderMaterialBox
                    {
                        _materialTranslators = [new(Materials.Matte, sample), new(Materials.Glossy, sample)],
                    }
                ),
                useStableColor = juice is not null,
                resultColor = juice ?? Palette.Orange,
                WaterMagFillTime = 3,
            },
            Links.OnFront
        );

        // One tomato is gone when the mug is full.
        machine.Get<FruitBlenderLogic>().surfacesDownSpeed = 0.026f;
        return machine;
    }

    /// <summary>A base, a cup and its cap. With the cup seated, the button whizzes up a milkshake.</summary>
    public static Prop Cup(Colour? enamel = null)
    {
        // Seat is the height of the base's top and Tall that of the cup. Cup and cap are stacked
        // from these with a few millimetres between them, so that they do not start out
        // overlapping: the cup at 0.112 and the cap at 0.284.
        const float Seat = 0.11f,
            Tall = 0.17f;
        var colour = enamel ?? Palette.Teal;
        var set = Prop.Named("Cup blender");
        // The cup comes before the base because the lock and the blender logic both refer to it.
        var cup = Prop.Named("Blender cup")
            .Looks(
                new Model()
                    .Add(Vessel([(0.048f, 0), (0.066f, Tall)], 0.004f), Palette.Frost.Glass())
                    .Add(Cylinder(0.053f, 0.018f), Palette.Charcoal.Glossy())
                    .Add(
                        Tube([(0.062f, 0.145f, 0), (0.1f, 0.135f, 0), (0.095f, 0.06f, 0), (0.055f, 0.045f, 0)], 0.008f),
                        Palette.Charcoal.Glossy()
                    )
            )
            .AsKey(0.8f, InteractionObject.Glass, SurfaceMaterial.Glass)
            .Tagged<InteractableOutlineConnection>();
        // The liquid starts at 0.018, on top of the dark bottom, and its radii of 0.046 and 0.061
        // stay just inside those of the glass, 0.048 and 0.066.
        cup.HoldsLiquid(0.046f, 0.018f, 0.061f, Tall, Palette.Pink, 0);
        // The seat for the cap is slightly below the rim, so that the cap closes over it.
        cup.With(
                new BlenderCup
                {
                    _key = cup.Point("Cap seat", Vector3.Up * (Tall - 0.004f)),
                    _triggerMask = LayerMask.Of(GameLayers.Dynamic),
                }
            )
            .Under(set, Vector3.Up * (Seat + 0.002f));
        // A body of its own that can be grabbed, not a part of the cup. BlenderCup looks for
        // things on the dynamic layer.
        Prop.Named("Blender cap")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.069f, 0.016f, 0.004f), colour)
                    .Add(Cylinder(0.022f, 0.036f, 0.006f), Palette.Cream)
                    .Glossy()
            )
            .Body(0.3f, InteractionObject.CanCap)
            .Grabbable()
            .Tagged<BlenderCap>()
            .Under(set, Vector3.Up * (Seat + Tall + 0.004f));

        // The profile starts and ends on the axis, which closes the base at top and bottom. Its
        // collider is a plain block of the same height, so the cup has a flat top to stand on.
        var stand = Prop.Named("Blender base")
            .Looks(
                new Model()
                    .Add(
                        Lathe([(0, 0), (0.09f, 0), (0.092f, 0.02f), (0.075f, 0.09f), (0.058f, Seat), (0, Seat)]),
                        colour
                    )
                    .Add(Torus(0.09f, 0.007f).At(y: 0.007f), Palette.Steel)
                    .Solid(Block(0.15f, Seat, 0.15f))
                    .Glossy()
            )
            .Under(set);
        // The lock takes this one cup, and its seat is at the top of the base. The ghost shows the
        // cup in that place.
        cup.WithGhostIn(stand.AsLock(stand.Point("Seat", Vector3.Up * Seat), cup));
        stand.Tagged<AudioPlayerKitchenApplianceAttacher>();
        // The blade belongs to the base and not to the cup. At Seat + 0.025 it turns 5 mm above
        // the bottom of a seated cup, whose inside begins at 0.112 + 0.018 = 0.13. The joint is
        // free about the upright axis, as the blade has to go round without a limit.
        var razor = stand
            .Link("Blade", Blades(0.036f), Vector3.Up * (Seat + 0.025f))
            .Turning(Vector3.Up, new(), AxisMotion.Free)
            .OnLayer(GameLayers.Interface);
        // Last, because it gathers what was built above: the button, the blade's body and the
        // liquid. The container is searched for below the cup, so HoldsLiquid must have run by
        // then.
        stand.With(
            new Blender
            {
                start = stand
                    .PushButton(
                        "Blender button",
                        ControlLooks.Button(Palette.Tomato, 0.022f),
                        new(0, 0.05f, -0.08f),
                        Links.OnFront
                    )
                    .Get<ButtonLinear>(),
                _razor = razor.Get<ArticulationBody>(),
                _liquidContainer = cup.SceneObject.GetInChildren<LiquidContainer>()!,
                _rotationSpeed = 0.05f,
            }
        );
        return set;
    }

    /// <summary>What may go in, painted on the corners that the bowl leaves free.</summary>
    private static ImageTexture Fruits =>
        Sketch.Paint(
            nameof(Fruits),
            768,
            768,
            page =>
                page.Border(1.6f, 0.7f, Palette.Cream, round: 3)
                    .Slice(10, 10, 7, Palette.Orange)
                    .Slice(90, 90, 7, Palette.Mustard)
                    .At(90, 10, berry => berry.Strawberry(0, 0, 7), turn: 25)
                    .At(10, 90, berry => berry.Strawberry(0, 0, 7), turn: 205)
                    .Leaf(18, 7, 5, Palette.Forest, turn: 80)
                    .Leaf(82, 93, 5, Palette.Forest, turn: -100)
        );

    /// <summary>Slots for what misses the mug, and its outline, to show where that belongs.</summary>
    private static ImageTexture DripTray =>
        Sketch.Paint(
            nameof(DripTray),
            256,
            256,
            page =>
            {
                // The page is 100 units wide, so this disc fills it but for a narrow margin that
                // the cut-out material drops.
                page.Circle(50, 50, 49, Palette.Steel);
                // Nine slots, from y = 14 to 86.
                for (var y = 14f; y < 90; y += 9)
                {
                    // Half the chord of a circle of radius 44, so the slots end on a circle inside
                    // the tray's rim: 25.3 at y = 14 and 44 in the middle. The root stays real as
                    // y is at most 36 from the centre.
                    var half = MathF.Sqrt(44 * 44 - (y - 50) * (y - 50));
                    page.Line(50 - half, y, 50 + half, y, Palette.Slate.Darker(), 3.4f);
                }
                // Covers the slots in the middle with plain steel before the mug is painted on it.
                page.Circle(50, 50, 21, Palette.Steel)
                    .Box(40, 38, 17, 24, Palette.Cream, 3)
                    .Path("M57 43 Q66 43 65 50 Q64 57 57 57", Palette.Cream, 3)
                    .Box(42.5f, 47, 12, 12.5f, Palette.Orange, 1.5f);
            }
        );

    /// <summary>
    /// The base that bowl machines have in common. The enamelled box is as high as the bowl's
    /// floor, and the hollow collider stands on top of it, with walls but no lid, so that fruit can
    /// fall in and stay. It has no look of its own: Blending adds the visible glass with the same
    /// radius and depth. The outlet is in coordinates of the whole machine.
    /// </summary>
    internal static Prop Machine(Bowl size, Colour enamel, Model outlet) =>
        Prop.Named("Machine")
            .Looks(
                new Model()
                    .Solid(Box(size.Side, size.Floor, size.Side, size.Floor / 4), enamel)
                    .Add(Box(size.Side + 0.01f, 0.02f, size.Side + 0.01f, 0.008f), Palette.Charcoal)
                    .Add(
                        Box(size.Side + 0.005f, 0.006f, size.Side + 0.005f, 0.002f).At(y: size.Floor * 0.24f + 0.004f),
                        Palette.Silver
                    )
                    .Add(new Model().Hollow(size.Radius, BowlDepth, floor: 0.004f), Vector3.Up * size.Floor)
                    .Add(outlet)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>
    /// Each blade is as long as length and is moved out by half of it, so it reaches from the hub
    /// outwards, and length is the radius of the sweep. The tilt of 20 degrees gives the four of
    /// them a pitch.
    /// </summary>
    private static Model Blades(float length) =>
        new Model()
            .Add(Blob(length, 0.004f, length * 0.35f).Turned(x: 20).At(length / 2).Around(4), Palette.Silver.Glossy())
            .Add(Dome(length * 0.16f), Palette.Charcoal.Glossy())
            .Floating();

    /// <param name="bladePose">Turns the axis that this kind spins its blades about to the upright.</param>
    internal static Prop Blending(this Prop machine, Bowl size, BowlBlender logic, Quaternion bladePose)
    {
        // The base has this height, so bowl, blades, spray and area are placed from its top.
        var floor = Vector3.Up * size.Floor;
        // Only for the eye: the collisions are handled by the hollow that Machine made. The sides
        // follow the size of the bowl, for the glass, its rim and its bottom alike.
        var bowl = machine.Part(
            "Bowl",
            new Model()
                .Add(
                    Vessel([(size.Radius - 0.012f, 0), (size.Radius + 0.008f, BowlDepth)], 0.005f, size.Sides),
                    Palette.Frost.Glass()
                )
                .Add(Torus(size.Radius + 0.006f, 0.007f, size.Sides).At(y: BowlDepth), Palette.Steel.Glossy())
                .Add(Cylinder(size.Radius - 0.01f, 0.006f, sides: size.Sides), Palette.Slate.Lighter(0.1f).Glossy())
                .Floating(),
            floor
        );
        // The model is turned by the inverse of bladePose and the part by bladePose itself, so the
        // two cancel out. The blades lie flat in the bowl, while the part's own axis, which the
        // logic spins, points up. At 0.8 of the radius they stay clear of the glass.
        var blades = machine.Part(
            "Blades",
            new Model()
                .Add(Blades(size.Radius * 0.8f), Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(bladePose)))
                .Floating(),
            floor + Vector3.Up * 0.012f
        );
        blades.Transform.LocalRotation = bladePose;
        // Just above the blades, turned so that the cone opens in the direction that the pose
        // gives.
        var spray = machine.Point("Spray", floor + Vector3.Up * 0.02f, Links.OnFront).SceneObject;
        spray.Add(new ParticleRenderer(ParticleLook.Chip));
        // World space lets chips that have left the bowl fly on by themselves. The rate, speed and
        // lifetime are not set here but given to the logic below.
        var bits = spray.Add(
            new ParticleSystem
            {
                Shape = EmitterShape.Cone(35, 0.06f),
                Space = ParticleSpace.World,
                StartSize = (0.008f, 0.02f),
                StartSpin = (-400, 400),
                GravityScale = 0.6f,
            }
        );

        // Taller than the bowl: an area sees only a thing's origin, which is on top when that lands upside down.
        machine
            .AddBox("Blender area", floor + Vector3.Down * 0.01f, size.Radius * 1.9f, BowlDepth * 1.5f)
            .Add(new BlenderArea { _isActiveOnStart = true });

        (logic.blenderCenter, logic.cutBladesCenter, logic.cutPlane) = (
            bowl.Transform,
            blades.Transform,
            blades.Transform
        );
        (logic.cutBladesMaxSpeed, logic.surfacesDownSpeed) = (5.5f, 0.018f);
        // The logic drives the particles through this list, with the maximum rate and the ranges
        // for speed and lifetime beside them.
        logic.blendFxes =
        [
            new()
            {
                fx = bits,
                maxRate = 90,
                minMaxSpeed = new(0.4f, 1.2f),
                minMaxLifeTime = new(0.2f, 0.38f),
            },
        ];
        // Attached only now that its centres, speeds and effects are filled in, and handed back as
        // the machine so that callers can go on with it.
        return machine.With(logic);
    }

    /// <param name="Floor">Its height above the ground.</param>
    internal readonly record struct Bowl(float Radius, float Floor)
    {
        /// <summary>
        /// The square that encloses the bowl with 0.02 to spare on each side: 0.68 for a radius of
        /// 0.32. The base, its trims and the painted corners use it.
        /// </summary>
        public float Side => Radius * 2 + 0.04f;

        /// <summary>Of a circle that looks round.</summary>
        public int Sides => Radius > 0.2f ? 32 : 26;
    }
}
