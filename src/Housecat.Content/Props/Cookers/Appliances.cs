/*
 * Builds the microwave, the toaster and the deep fryer as props. Each method first makes the still
 * body, then hangs moving parts, controls and a hot area on it, and last attaches the game logic,
 * whose fields point at those pieces. The logic therefore has to come after the parts it refers
 * to, and the same instance must be handed to each place that needs it. Measurements are shared
 * through constants at the top of each method, because model, colliders, ledges and trigger points
 * have to agree. The microwave and toaster also go through Anchored, which gives their jointed
 * controls an immovable root.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Interaction.Grabbing;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Toasters;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Small machines for the top of a counter. They stay where they are put.</summary>
public static class Appliances
{
    /// <summary>
    /// The blue button lifts the door, each tap of the knob adds ten seconds, and the green button starts it. Two taps
    /// cook and three burn. Its turntable is ledge 0, and its area carries a <see cref="MicrowaveHotAreaTag"/>.
    /// </summary>
    public static Prop Microwave(Colour? enamel = null)
    {
        // The cavity is centred on Middle, not on the case: it runs from -0.07 - 0.19 = -0.26 to
        // 0.12. The left wall ends at -0.26 and the control panel, 0.16 wide about PanelX, begins
        // at 0.12, so moving one of these opens a gap or an overlap unless the others follow.
        const float Middle = -0.07f,
            Cavity = 0.38f,
            Floor = 0.03f,
            Roof = 0.3f,
            Front = -0.18f,
            PanelX = 0.2f;
        var colour = enamel ?? Palette.Coral;
        // The order of the ledges counts, since callers find the turntable as ledge 0. Its height
        // of Floor + 0.016 is the top of the plate, which sits 0.004 above the floor and is 0.012
        // thick. The second ledge is the top of the case.
        var oven = Prop.Named("Microwave")
            .Looks(
                new Model()
                    .Solid(Box(0.56f, Floor, 0.36f), colour.Darker())
                    .Solid(Box(0.56f, 0.03f, 0.36f).At(y: Roof), colour)
                    .Solid(Box(0.02f, Roof, 0.358f, 0.006f).At(-0.27f, 0.01f), colour)
                    .Solid(Box(0.16f, Roof, 0.358f).At(PanelX, 0.01f), colour)
                    .Solid(Block(0.54f, Roof, 0.02f).At(0, 0.01f, 0.168f), colour)
                    .Add(Box(0.13f, 0.05f, 0.008f, 0.003f).At(PanelX, 0.24f, Front), Palette.Ink)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .Anchored()
            .WithLedge(Floor + 0.016f, Middle)
            .WithLedge(Roof + 0.03f);

        // The lining is a part of its own so that it has its own renderer, which is set up here
        // and later given to MicroWave as _bodyRenderer.
        var lining = new Finish(KitchenMaterials.Heated, Palette.Concrete);
        var inside = oven.Part(
            "Lining",
            new Model()
                .Add(Block(Cavity, Roof - Floor, 0.004f).At(Middle, Floor, 0.156f), lining)
                .Add(Block(0.004f, Roof - Floor, 0.33f).Row(2, x: Cavity - 0.004f).At(Middle, Floor), lining)
                .Add(Block(Cavity, 0.002f, 0.33f).At(Middle, Floor), lining)
                .Floating()
        );
        inside.Renderer.Material.SetColour("_GlowColour", Palette.Mustard * 0.6f);
        inside.Renderer.Material.SetFloat("_GlowReach", 2);

        var shut = new Vector3(Middle, Floor, Front - 0.008f);
        var leaf = oven.Part(
            "Door",
            new Model()
                .Add(Box(Cavity + 0.03f, 0.03f, 0.016f, 0.006f).Row(2, y: 0.255f).At(y: 0.125f), Palette.Cream.Glossy())
                .Add(Box(0.03f, 0.28f, 0.015f, 0.006f).At(x: Cavity / 2).Paired(), Palette.Cream.Glossy())
                .Add(Block(Cavity, 0.26f, 0.004f).At(y: 0.01f), Palette.Navy.Glass(0.2f))
                .Floating(),
            shut
        );
        // The visible leaf is built with Add alone and has no solid shape. Two unseen panes stand
        // in for it, one where the door is shut and one 0.27 higher where it is when lifted, so
        // that SlideDoor can change which of them blocks the way.
        var door = new SlideDoor
        {
            _door = leaf.Transform,
            _closedDoorCollider = Pane(shut),
            _openDoorCollider = Pane(shut + Vector3.Up * 0.27f),
            _openDoorSpeed = 0.3f,
        };
        // The door starts shut, so only the lower pane may block at first; otherwise something
        // solid would hang above the closed door.
        door._openDoorCollider.Enabled = false;

        // The plate is a jointed link, free to turn about the upright axis without limit. Its
        // speed cap and the heavy angular drag below keep a knock from setting it spinning, which
        // would throw off the food.
        var plate = oven.Link(
                "Turntable",
                new Model().Solid(Cylinder(0.14f, 0.012f, 0.004f), Palette.Frost.Glossy()),
                new(Middle, Floor + 0.004f, -0.01f),
                mass: 2
            )
            .Turning(Vector3.Up, new(), AxisMotion.Free)
            .NoFasterThan(0.9f)
            .OnLayer(GameLayers.Default)
            .Get<ArticulationBody>();
        plate.AngularDrag = 20;
        // The heat begins a little under the cavity floor, so that food resting on the plate is
        // well inside it. The bar is placed above the case and in front of it, clear of the roof.
        var heat = oven.AddHotArea(
            new(Middle, Floor - 0.01f, 0),
            0.36f,
            Roof - Floor,
            barAt: new(Middle, Roof + 0.12f, Front - 0.05f)
        );
        heat.SceneObject.Add<MicrowaveHotAreaTag>();
        // The door is attached to the oven and also given to MicroWave, and both must be the same
        // object. The initialiser does more than fill fields: the display, knob and buttons are
        // added to the oven as it runs. With a step of 10, the two taps that cook come to 20
        // seconds.
        return oven.With(door)
            .With(
                new MicroWave
                {
                    _slideDoor = door,
                    _plate = plate,
                    _hotArea = heat,
                    _bodyRenderer = inside.Renderer,
                    _timeStep = 10,
                    _timerText = WorldLabel.Create(
                        "00:00",
                        0.036f,
                        Palette.Mint,
                        oven.Point("Display", new(PanelX, 0.265f, Front - 0.006f)).SceneObject
                    ),
                    _timerController = oven.Knob(
                            "Microwave timer",
                            ControlLooks.Knob(Palette.Cream, 0.036f),
                            new(PanelX, 0.18f, Front),
                            Links.OnFront,
                            notches: 4,
                            degrees: 180
                        )
                        .Get<RotationController>(),
                    _startButton = Button("Microwave start", Palette.Leaf, 0.037f),
                    _doorPhysicController = Button("Microwave door button", Palette.Cobalt, -0.037f),
                }
            );

        // Adds an unseen part in the shape of the closed door and returns its collider, since that
        // is what SlideDoor needs.
        Collider Pane(Vector3 at) =>
            oven.Part("Door pane", new Model().Solid(Block(Cavity, 0.28f, 0.016f)), at).Get<BoxCollider>();
        // The x given is measured from the middle of the panel, so 0.037 and -0.037 put the two
        // buttons at 0.237 and 0.163, side by side under the knob.
        ButtonLinear Button(string name, Colour cap, float x) =>
            oven.SilentButton(name, ControlLooks.Button(cap), new(PanelX + x, 0.08f, Front), Links.OnFront)
                .Get<ButtonLinear>();
    }

    /// <summary>
    /// Takes those slices from the paw. Its knob starts wound for one good toasting, which the lever starts. Its area
    /// carries a <see cref="ToasterHotAreaTag"/>.
    /// </summary>
    public static Prop Toaster(Prop[]? slices = null, Colour? enamel = null)
    {
        // SlotZ follows from the silver walls. The middle one reaches 0.018 from the centre, and
        // the outer ones, centred at 0.072 and 0.034 thick, begin at 0.055. That leaves a slot
        // 0.037 wide with its middle at about 0.037. Change a wall and SlotZ, the springs and the
        // slot points must change too.
        const float Height = 0.16f,
            Bed = 0.085f,
            SlotZ = 0.037f,
            Front = -0.09f;
        var colour = enamel ?? Palette.Tomato;
        var toaster = Prop.Named("Toaster")
            .Looks(
                new Model()
                    .Add(Box(0.29f, 0.02f, 0.19f, 0.008f), Palette.Charcoal)
                    .Solid(Block(0.27f, Bed - 0.01f, 0.17f), Palette.Ink)
                    .Solid(Box(0.07f, Height - 0.01f, 0.18f, 0.025f).At(0.105f, 0.01f).Paired(), colour)
                    .Solid(Box(0.2f, Height - 0.012f, 0.034f).At(y: 0.01f).Row(2, z: 0.144f), Palette.Silver)
                    .Solid(Box(0.2f, Height - 0.012f, 0.036f).At(y: 0.01f), Palette.Silver)
                    .Add(Block(0.01f, 0.08f, 0.002f).At(0.105f, 0.05f, Front), Palette.Ink)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal, InteractionObject.Toaster)
            .Anchored()
            .OnLayer(GameLayers.Dynamic)
            .Outlined();
        foreach (var z in new[] { -SlotZ, SlotZ })
        {
            // The solid base stops at Bed - 0.01 and the spring is 0.01 thick, so its top lies
            // exactly at Bed. At 0.036 deep it just clears the walls of its slot.
            toaster
                .Part("Spring", new Model().Solid(Block(0.14f, 0.01f, 0.036f)), new(0, Bed - 0.01f, z))
                .Tagged<ToasterSpring>();

            // A slice is modelled lying down, and stands on its edge here.
            var slot = toaster.Point("Slot", new(0, Bed + 0.075f, z + 0.01f), Links.OnFront).SceneObject;
            // The slot point is where a slice goes, and the probe is a separate point 0.035 lower,
            // on the centre line of the slot and without the turn.
            slot.Add(new ToasterHole { trackInHolePoint = toaster.Point("Slot probe", new(0, Bed + 0.04f, z)) });
        }

        // One area at the height of the bed serves both slots, so the two slices share their heat.
        var heat = toaster.AddHotArea(Vector3.Up * Bed, 0.14f, 0.11f);
        heat.SceneObject.Add<ToasterHotAreaTag>();
        // This is a button with a long travel. Links.OnFront is left out, unlike on the knob, so
        // it is pressed downwards: from 0.11 it goes 0.05 to 0.06, which stays within the dark
        // slit drawn from 0.05 to 0.13.
        var lever = toaster.SilentButton(
            "Toaster lever",
            new Model().Add(Box(0.055f, 0.022f, 0.045f, 0.009f), Palette.Cream.Glossy()),
            new(0.105f, 0.11f, Front - 0.022f),
            depth: 0.05f
        );
        // The toaster is given the markers of the slices, not the props. With no slices passed the
        // list is empty, not null. The starting timer state of 3 has to be one that the four-notch
        // knob can take.
        return toaster
            .With(new ToasterInteractable { breadSurfaces = [.. (slices ?? []).Select(slice => slice.Marker)] })
            .With(
                new Toaster
                {
                    _toasterButton = lever.Get<ButtonLinear>(),
                    _timerController = toaster
                        .Knob(
                            "Toaster timer",
                            ControlLooks.Knob(Palette.Cream, 0.026f),
                            new(-0.105f, 0.075f, Front),
                            Links.OnFront,
                            notches: 4,
                            degrees: 180
                        )
                        .Get<RotationController>(),
                    _hotAreas = [heat],
                    _timeStep = 6,
                    _timerStateOnStart = 3,
                }
            );
    }

    /// <summary>Drop food in the basket and press the button: it comes up by itself when it is done. The basket is its ledge.</summary>
    public static Prop Fryer()
    {
        // Up and Down are heights of the basket's floor, and the oil is drawn at Up - 0.015 =
        // 0.13. Raised, the basket hangs just clear of it. Lowered to 0.045, its upper wire comes
        // to about 0.113, so it is wholly under the oil.
        const float Side = 0.42f,
            Rim = 0.17f,
            Up = 0.145f,
            Down = 0.045f,
            Basket = 0.33f;
        var fryer = Prop.Named("Fryer")
            .Looks(
                new Model()
                    .Solid(Box(Side, 0.03f, Side), Palette.Charcoal)
                    .Solid(Box(Side, Rim - 0.01f, 0.03f).At(0, 0.01f, Side / 2 - 0.015f).Around(4), Palette.Steel)
                    .Solid(Box(Side, 0.36f, 0.05f).At(z: Side / 2 + 0.025f), Palette.OxBlood)
                    .Add(Patch(Side - 0.04f, Side - 0.04f).At(y: Up - 0.015f), Palette.Mustard)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Up + 0.012f);
        // The wires are only to be seen; food is held by the solid floor and the four solid walls.
        // Nine wires have eight gaps, hence Basket / 8. The body is kinematic because FryerLogic
        // is given its transform to lift, and neither gravity nor the food's weight may shift it.
        var basket = fryer
            .Part(
                "Basket",
                new Model()
                    .Add(Block(0.005f, 0.012f, Basket).Row(9, x: Basket / 8), Palette.Silver)
                    .Add(Block(Basket, 0.012f, 0.005f).Row(9, z: Basket / 8), Palette.Silver)
                    .Add(Block(0.005f, 0.06f, 0.005f).Row(9, x: Basket / 8).At(z: Basket / 2).Around(4), Palette.Silver)
                    .Add(Block(Basket + 0.008f, 0.008f, 0.008f).At(0, 0.06f, Basket / 2).Around(4), Palette.Silver)
                    .Solid(Block(Basket, 0.012f, Basket))
                    .Solid(Block(Basket, 0.065f, 0.012f).At(z: Basket / 2).Around(4))
                    .Glossy()
                    .Floating(),
                Vector3.Up * Up
            )
            .With(new Rigidbody { IsKinematic = true });

        // Food is aimed at the mouth, at the height of the rim, while the ledge it rests on is the
        // basket's floor at its raised height.
        fryer
            .Holder("Mouth", Vector3.Up * Rim)
            .With(
                new DropTarget
                {
                    _radius = 0.25f,
                    _height = 0.08f,
                    _spread = 0.08f,
                }
            );
        // Just above the drawn oil, 0.133 against 0.13. The emitter below is a box flat in Z, and
        // the turn from Links.OnFront lays it level.
        var bubbles = fryer.Point("Bubbles", Vector3.Up * (Up - 0.012f), Links.OnFront).SceneObject;
        bubbles.Add(new ParticleRenderer(ParticleLook.Bubble));
        // The fryer starts with its basket raised and its bubbles still: PlaysOnEnable is off, and
        // the particle system is handed to the logic as boilFx. The two lift points belong to the
        // fryer and not to the basket, or they would travel with it.
        return fryer.With(
            new FryerLogic
            {
                hotArea = fryer.AddHotArea(Vector3.Up * 0.02f, Side - 0.04f, 0.28f),
                stoveButton = fryer
                    .PushButton(
                        "Fryer button",
                        ControlLooks.Button(Palette.SafetyYellow, 0.032f),
                        new(0.13f, 0.3f, Side / 2),
                        Links.OnFront
                    )
                    .Get<ButtonLinear>(),
                friesLift = basket.Transform,
                friesLiftUpPoint = fryer.Point("Up", Vector3.Up * Up),
                friesLiftDownPoint = fryer.Point("Down", Vector3.Up * Down),
                boilFx = bubbles.Add(
                    new ParticleSystem
                    {
                        PlaysOnEnable = false,
                        RateOverTime = 90,
                        Shape = EmitterShape.Box(new(Basket, Basket, 0)),
                        StartColour = Palette.Butter,
                        StartSize = (0.012f, 0.035f),
                        StartSpeed = (0.02f, 0.12f),
                        StartLifetime = (0.2f, 0.45f),
                    }
                ),
            }
        );
    }

    /// <summary>Makes a fixed thing the root of its own controls, so that they sleep only when it does.</summary>
    internal static Prop Anchored(this Prop prop) =>
        prop.Unmerged()
            .With(new ArticulationBody { IsImmovable = true })
            .Tagged<DistanceCheckAgent>()
            .Tagged<ObjectActivityController>();
}
