/*
 * Builds a countertop microwave from a case, a lining that can glow, a sliding door, a turntable
 * and a control panel. The private constants place the cavity for door, lining, turntable and
 * heat. Microwave makes these pieces in turn, the door before the turntable, whose intake asks it
 * whether it is open. At the end it adds the SlideDoor and then the MicroWave logic to the oven,
 * the latter holding the door, plate, heat area, lining, display and controls.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Microwave ovens.</summary>
public static class Microwaves
{
    // Metres, of what the cavity's parts have to agree on.
    private const float Middle = -0.07f;
    /// <summary>
    /// Around Middle this spans x from -0.26 to 0.12, just where the left wall (at -0.27, 0.02
    /// wide) and the control block (at PanelX, 0.16 wide) begin. The sizes of those two are written
    /// out in Microwave, so change them along with it.
    /// </summary>
    private const float Cavity = 0.38f;
    /// <summary>
    /// The thickness of the base, and so the height at which the cavity starts.
    /// </summary>
    private const float Floor = 0.03f;
    /// <summary>
    /// The underside of the top slab. The walls are Roof tall but start at 0.01, so they reach 0.01
    /// into the slab and leave no gap.
    /// </summary>
    private const float Roof = 0.3f;
    /// <summary>
    /// Half the case's depth of 0.36; the front is towards -Z.
    /// </summary>
    private const float Front = -0.18f;
    private const float PanelX = 0.2f;

    /// <summary>
    /// The blue button lifts the door, each tap of the knob adds ten seconds, and the green button starts it. Two taps
    /// cook and three burn. Its turntable is ledge 0, and its area carries a <see cref="MicrowaveHotAreaTag"/>.
    /// </summary>
    public static Prop Microwave(Colour? enamel = null)
    {
        var colour = enamel ?? Palette.Coral;
        // The order of the ledges counts: the turntable's is added first and so is ledge 0. Its
        // height of 0.046 is the top of the plate, Floor + 0.004 + 0.012. The second lies on top
        // of the roof slab, at 0.3 + 0.03.
        var oven = Prop.Named("Microwave")
            .Looks(
                new Model()
                    .Solid(Box(0.56f, Floor, 0.36f), colour.Darker())
                    .Solid(Box(0.56f, 0.03f, 0.36f).At(y: Roof), colour)
                    .Solid(Box(0.02f, Roof, 0.358f, 0.006f).At(-0.27f, 0.01f), colour)
                    .Solid(Box(0.16f, Roof, 0.358f).At(PanelX, 0.01f), colour)
                    .Solid(Block(0.54f, Roof, 0.02f).At(0, 0.01f, 0.168f), colour)
                    .Add(Box(0.13f, 0.05f, 0.008f, 0.003f).At(PanelX, 0.24f, Front), Palette.Ink)
                    .Add(Card(0.14f, 0.12f).At(PanelX, 0.08f, Front - 0.0005f), Print)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .Anchored()
            .WithLedge(Floor + 0.016f, Middle)
            .WithLedge(Roof + 0.03f);
        var lining = AddLining(oven);
        var door = AddDoor(oven);
        var plate = AddTurntable(oven, door);
        var heat = oven.AddHotArea(
            new(Middle, Floor - 0.01f, 0),
            0.36f,
            Roof - Floor,
            // Beside the display: above the oven a cat that works the buttons would not see it.
            barAt: new(0.05f, Roof - 0.05f, Front - 0.05f)
        );
        heat.SceneObject.Add<MicrowaveHotAreaTag>();
        // The label stands 0.002 before the display's face, which is at Front - 0.004. The time
        // step has to agree with the "+10 s" that Print writes under the knob.
        return oven.With(door)
            .With(
                new MicroWave
                {
                    _slideDoor = door,
                    _plate = plate,
                    _hotArea = heat,
                    _bodyRenderer = lining,
                    _timeStep = 10,
                    _timerText = WorldLabel.Create(
                        "00:00",
                        0.036f,
                        Palette.Mint,
                        oven.Point("Display", new(PanelX, 0.265f, Front - 0.006f)).SceneObject
                    ),
                    _timerController = oven.Winder(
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

        // Here x is counted from the middle of the panel. The printed card is 0.14 wide, so 0.037
        // to either side falls at about 76 and 24 per cent of its width, where Print writes START
        // and OPEN.
        ButtonLinear Button(string name, Colour cap, float x) =>
            oven.SilentButton(name, ControlLooks.Button(cap), new(PanelX + x, 0.08f, Front), Links.OnFront)
                .Get<ButtonLinear>();
    }

    /// <summary>What the knob over it and the buttons on it do.</summary>
    private static ImageTexture Print =>
        Sketch.Paint(
            "Microwave print",
            448,
            384,
            page =>
                page.Fill(Palette.Cream)
                    .Text("+10 s", 50, 10, 13, Palette.Ink)
                    .Text("OPEN", 24, 76, 13, Palette.Cobalt)
                    .Text("START", 76, 76, 13, Palette.Forest)
        );

    /// <summary>It glows while the oven runs.</summary>
    private static MeshRenderer AddLining(Prop oven)
    {
        // Only the lining wears the heated finish, which keeps the case and the door out of the
        // glow. Its side sheets are spaced by Cavity less one thickness, so that their outer faces
        // meet the walls.
        var finish = new Finish(HeatMaterials.Heated, Palette.Concrete);
        var lining = oven.Part(
            "Lining",
            new Model()
                .Add(Block(Cavity, Roof - Floor, 0.004f).At(Middle, Floor, 0.156f), finish)
                .Add(Block(0.004f, Roof - Floor, 0.33f).Row(2, x: Cavity - 0.004f).At(Middle, Floor), finish)
                .Add(Block(Cavity, 0.002f, 0.33f).At(Middle, Floor), finish)
                .Floating()
        ).Renderer;
        lining.Material.SetColour("_GlowColour", Palette.Mustard * 0.6f);
        lining.Material.SetFloat("_GlowReach", 2);
        return lining;
    }

    /// <summary>
    /// The leaf is only a look. Two fixed panes do the blocking, one for each end of the slide, and
    /// the SlideDoor holds both.
    /// </summary>
    private static SlideDoor AddDoor(Prop oven)
    {
        // Half the leaf's thickness of 0.016 before Front, so that its back just touches the case.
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
        // The open pane is 0.27 higher, which is Roof - Floor, so the raised door clears the whole
        // opening.
        var door = new SlideDoor
        {
            _door = leaf.Transform,
            _closedDoorCollider = Pane(shut),
            _openDoorCollider = Pane(shut + Vector3.Up * 0.27f),
            _openDoorSpeed = 0.3f,
        };
        // The door starts shut, so only the shut pane may block at first. With both on, things
        // would bump into an unseen wall above the oven.
        door._openDoorCollider.Enabled = false;
        return door;

        Collider Pane(Vector3 at) =>
            oven.Part("Door pane", new Model().Solid(Block(Cavity, 0.28f, 0.016f)), at).Get<BoxCollider>();
    }

    /// <summary>The cat can put things on it while the door is open.</summary>
    private static ArticulationBody AddTurntable(Prop oven, SlideDoor door)
    {
        // It rests at 0.034, just over the lining's 0.002 sheet on the cavity's floor.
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
        // Strong drag, so that the plate soon stops when nothing turns it.
        plate.AngularDrag = 20;
        // The door is asked through a lambda, so the answer follows it as it moves. A value read
        // here would stay as it was when the oven was built.
        oven.TakesIn(
            "Above the turntable",
            new(Middle, Floor + 0.016f, -0.01f),
            radius: 0.22f,
            height: 0.06f,
            isOpen: () => door.IsOpened
        );
        return plate;
    }
}
