/*
 * Builds the juice mug and the juicer that fills it, each as a modelled prop with game components
 * wired onto it. JuiceMug makes the glass, then the liquid inside it, and hands that one renderer
 * to both the shaker and the WaterMag. It ends as a spring plug of the water pistol's magazine
 * type. Juicer joins a jar, a mug stand, a rotor, a spray and two buttons, and gives them all to
 * one LiquidBlender. In both methods the parts come first, because the components are built with
 * references to them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The mugs that are filled with juice and load the water gun, and a juicer for them.</summary>
public static class JuiceMugs
{
    /// <param name="volume">From 0 to 1.</param>
    /// <param name="juice">Its colour; without one it holds water.</param>
    public static Prop JuiceMug(float volume = 0, Colour? juice = null)
    {
        // Radius and Depth measure the liquid, not the glass. The wall stands 0.004 further out,
        // and the liquid begins at the top of the foot.
        const float Radius = 0.04f,
            Depth = 0.095f,
            Foot = 0.016f;
        // The handle reaches out to about x 0.08, but the solid block ends at 0.0425, so the
        // handle doesn't collide. The three printed spots shrink as their second number grows by
        // 0.0004, which keeps each clear of the one beneath.
        var model = new Model()
            .Add(Cylinder(Radius + 0.004f, Depth, sides: 16).At(y: Foot), Palette.Frost.Glass(0.22f))
            .Add(Cylinder(Radius + 0.008f, Foot, round: 0.004f, sides: 16), Palette.Lemon)
            // A screw lid with a spout to drink from.
            .Add(
                Lathe([(0.048f, 0), (0.049f, 0.009f), (0.045f, 0.012f), (0.024f, 0.016f), (0.02f, 0.015f)], sides: 20)
                    .At(y: Foot + Depth),
                Palette.Mustard
            )
            .Add(Cylinder(0.02f, 0.011f, round: 0.004f, sides: 14).At(y: Foot + Depth + 0.013f), Palette.Orange)
            // An orange is printed on the front.
            .Add(Spot(0.021f, Radius + 0.004f).At(y: 0.064f), Palette.Orange)
            .Add(Spot(0.0175f, Radius + 0.0044f).At(y: 0.064f), Palette.Cream)
            .Add(Spot(0.0155f, Radius + 0.0048f).At(y: 0.064f), Palette.Orange.Lighter(0.12f))
            .Add(
                Tube(
                    [(0.044f, 0.116f, 0), (0.074f, 0.1f, 0), (0.074f, 0.03f, 0), (0.044f, 0.01f, 0)],
                    0.007f,
                    steps: 2
                ),
                Palette.Orange
            )
            .Glossy()
            .Solid(Block(0.085f, 0.125f, 0.085f));
        // The body has to be there before the shaker is made, as that reads the mug's Rigidbody.
        var mug = Prop.Named("Juice mug").Looks(model).Body(0.4f, InteractionObject.Cup).Grabbable().Mouthful();
        // One colour goes to both the liquid's material and the WaterMag, so what is seen and what
        // is loaded agree.
        var colour = juice ?? LiquidMaterials.Water;
        var liquid = mug.AddVolume(
            Cylinder(Radius, Depth, sides: 16),
            LiquidMaterials.Mug(colour, Radius, Depth),
            Vector3.Up * Foot
        );
        var shaker = mug.SceneObject.Add(new LiquidShaker { Rigidbody = mug.Rigidbody, Renderer = liquid });
        // It counts as juice only with both a colour and some volume: an empty mug given a colour
        // isn't juice, nor is a full one without a colour.
        return mug.With(
                new WaterMag
                {
                    Renderer = liquid,
                    Shaker = shaker,
                    _volume = volume,
                    _color = colour,
                    _isJuice = juice is not null && volume > 0,
                }
            )
            .AsSpringPlug(SpringSocket.SocketType.WaterPistolMag, mug.Point("Foot", default, SpringSockets.Downwards));
    }

    /// <summary>
    /// Fruit is dropped into its jar, and a mug onto its stand. The green button blends, and the orange one pours.
    /// </summary>
    public static Prop Juicer()
    {
        // Base is the height of the housing and the floor of the jar, so the rim lies at 0.06 +
        // 0.12 = 0.18.
        const float Base = 0.06f,
            Radius = 0.14f,
            Depth = 0.12f;
        // Both share x 0.25, so the spray falls straight onto the stand. A mug standing at 0.02 is
        // about 0.135 tall and ends near 0.155, under the spout at 0.19.
        var (stand, spout) = (new Vector3(0.25f, 0.02f, 0), new Vector3(0.25f, 0.19f, 0));
        // The jar collides as a hollow, so that fruit can fall in. Its collider starts 0.01 below
        // the housing's top.
        var model = new Model()
            .Solid(Box(0.44f, Base, 0.32f, round: 0.02f).At(x: -0.05f), Palette.Mint.Glossy())
            .Solid(Cylinder(0.07f, stand.Y - 0.003f, round: 0.005f).At(x: stand.X), Palette.Slate.Glossy())
            .Add(Vessel([(Radius, Base), (Radius, Base + Depth)], wall: 0.004f, sides: 20), Palette.Frost.Glass(0.25f))
            .Add(Torus(Radius, 0.007f, sides: 20).At(y: Base + Depth), Palette.Teal.Glossy())
            .Add(
                Tube([(0.155f, Base, 0), (0.16f, 0.2f, 0), (0.21f, 0.23f, 0), (spout.X, spout.Y, 0)], 0.01f),
                Palette.Silver.Glossy()
            )
            .Hollow(Radius, Depth, wall: 0.008f, y: Base - 0.01f);
        var juicer = Prop.Named("Juicer").Looks(model).Fixed(SurfaceMaterial.Metal);
        juicer.TakesIn("Over the bowl", Vector3.Up * (Base + Depth), radius: Radius);
        var socket = juicer.AddMugStand(stand);
        // A part of its own, so that the blender can spin it by its transform while the jar stands
        // still.
        var rotor = juicer.Part(
            "Rotor",
            new Model()
                .Add(Leaf(0.1f, 0.03f, curl: 0).Turned(x: -80).Around(3).TwoSided().Facing(), Palette.Silver.Glossy())
                .Floating(),
            Vector3.Up * (Base + 0.012f)
        );
        rotor.Transform.LocalRotation = SpringSockets.Downwards;
        // It plays from the start with its emission off, so nothing comes out until emission is
        // switched on.
        var sprinkle = Pouring.Spray(
            juicer.Point("Sprinkle", spout, SpringSockets.Downwards),
            Palette.China,
            rate: 80,
            speed: 0.5f,
            size: 0.02f
        );
        (sprinkle.PlaysOnEnable, sprinkle.EmissionEnabled) = (true, false);
        // The trigger reaches from the jar's floor at 0.06 to 0.3, well above the rim. Its sides
        // are 1.4 times the radius, just under the square root of two, so its corners at about
        // 0.139 stay within the round jar of 0.14.
        return juicer
            .With(
                new BoxCollider
                {
                    IsTrigger = true,
                    Centre = Vector3.Up * (Base + Depth),
                    Size = new(Radius * 1.4f, 2 * Depth, Radius * 1.4f),
                }
            )
            .With(
                new LiquidBlender
                {
                    Renderer = juicer.AddVolume(
                        Cylinder(Radius - 0.006f, Depth - 0.01f, sides: 20),
                        LiquidMaterials.Mug(Palette.China, Radius, Depth - 0.01f),
                        Vector3.Up * (Base + 0.008f)
                    ),
                    BlendButton = Button("Blend", -0.08f, Palette.Leaf),
                    FillButton = Button("Pour", 0.08f, Palette.Orange),
                    FruitVolume = 0.25f,
                    PopParticle = juicer.Burst(
                        "Pop",
                        ParticleLook.Drop,
                        Palette.China,
                        count: 0,
                        speed: 1.5f,
                        size: 0.03f,
                        gravity: 0.7f
                    ),
                    Rotor = rotor.Transform,
                    RotorRotationSpeed = 1400,
                    WaterMagSocket = socket,
                    SpringParticle = sprinkle,
                }
            );

        // Both buttons stand on the housing left of the jar and differ in name, colour and z. It
        // uses juicer, so it can only be called once that is assigned.
        ButtonLinear Button(string name, float z, Colour colour) =>
            juicer
                .PushButton(name, ControlLooks.Button(colour, 0.034f), new(-0.215f, Base, z), staysDown: true)
                .Get<ButtonLinear>();
    }
}
