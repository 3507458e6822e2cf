/*
 * Builds a fridge, a chest freezer and a pair of cold room doors, then wires their game components
 * to the parts they drive. In each the model comes first, then the prop with its fixed surface,
 * then moving parts such as a door or a dial, and last the components, which need references to
 * those parts. The fridge and the chest both get a freeze area, but the chest's is tied to a logic
 * object that also knows its power, dial, display and snow. The helpers draw the notes on the
 * fridge, shade its lining, line its door and make the falling snow. Fronts face negative Z.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Props.Lamps;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things that freeze food.</summary>
public static class Fridges
{
    /// <summary>Its four shelves are ledges 0 to 3, and its top is 1.7 m up. The door swings out to the left.</summary>
    public static Prop Fridge(Colour? enamel = null)
    {
        // Floor is the height of the fridge's inner floor, not a thickness, and serves as its
        // lowest ledge.
        const float Width = 0.68f,
            Height = 1.7f,
            Depth = 0.6f,
            Wall = 0.04f,
            Floor = 0.12f;
        // The upper sides of the shelves, from low to high. They place the boards, the ledges and
        // the shade in the lining.
        float[] shelves = [0.5f, 0.9f, 1.28f];
        var colour = enamel ?? Palette.Mint;
        // The shell is made of separate solid pieces, floor, sides, back and roof, so that the
        // front stays open to paws and food.
        var model = new Model()
            .Add(Cylinder(0.025f, 0.05f).AtCorners(0.28f, 0.24f), Palette.Charcoal)
            .Solid(Block(Width, Floor, Depth))
            .Add(Block(Width - Wall, Floor - 0.05f, Depth - 0.004f).At(y: 0.05f), Palette.WhiteTile)
            .Solid(Box(Wall, Height - 0.05f, Depth).At((Width - Wall) / 2, 0.04f).Paired(), colour)
            // Pressed into its sides, above the slots that let out the heat.
            .Add(Block(0.004f, 1.28f, 0.49f).At(Width / 2, 0.305f).Paired(), colour.Darker(0.25f))
            .Add(Box(0.008f, 1.25f, 0.46f, 0.003f).At(Width / 2, 0.32f).Paired(), colour.Lighter(0.08f))
            .Add(
                Card(0.2f, 0.14f).Turned(z: 5).Turned(y: -90).At(Width / 2 + 0.006f, 1.3f, -0.05f),
                Sketch.Paint("Child's drawing", 512, 360, DrawGranny)
            )
            .Add(
                Extrusion(Contours.Heart(0.035f), 0.01f).Turned(y: 90).At(Width / 2 + 0.01f, 1.362f, -0.05f),
                Palette.Tomato
            )
            .Add(
                Extrusion(Contours.Star(0.035f, 0.018f), 0.01f).Turned(y: 90).At(Width / 2 + 0.01f, 1.12f, 0.13f),
                Palette.Lemon
            )
            .Add(Block(0.003f, 0.012f, 0.3f).Row(4, y: 0.032f).At(Width / 2, 0.2f).Paired(), colour.Darker(0.4f))
            .Add(Block(0.004f, Height - 0.18f, Depth - 0.02f).At(Width / 2 - Wall, Floor).Paired(), Palette.WhiteTile)
            .Solid(Block(Width - Wall, Height - 0.08f, Wall).At(0, 0.05f, (Depth - Wall) / 2), Palette.Frost)
            .Solid(Box(Width, 0.07f, Depth, 0.02f).At(y: Height - 0.07f), colour);
        // The boards are 0.02 m thick and hang below the listed height, so that things rest
        // exactly on the ledge. Their front edge is at -0.25 m, short of the shell's, to leave
        // room for the racks in the door.
        foreach (var shelf in shelves)
            model.Solid(Box(Width - 2 * Wall, 0.02f, Depth - 0.1f, 0.005f).At(y: shelf - 0.02f), Palette.PowderBlue);
        // Fits between the walls, 0.6 m wide, from the floor at 0.12 m to the roof's underside at
        // 1.63.
        model.Add(Lining(Width - 2 * Wall, Floor, Height - 0.07f, Depth - Wall, shelves));
        // Ledges are numbered in the order they are added. The floor has to come first to be ledge
        // 0.
        var fridge = Prop.Named("Fridge").Looks(model.Glossy()).Fixed(SurfaceMaterial.Metal).WithLedge(Floor);
        // Gives ledges 1 to 3 to the shelves and 4 to the top. What WithLedge returns is dropped
        // here, so this relies on it changing the fridge itself.
        Array.ForEach([.. shelves, Height], height => fridge.WithLedge(height));

        // Modelled with the hinge at x = 0 and the leaf reaching out to the full width, so that it
        // swings about its edge and not its middle.
        var leaf = new Model()
            .Solid(Box(Width, Height - 0.06f, 0.06f, 0.028f).At(x: Width / 2), colour)
            .Add(Block(Width - 0.02f, 0.008f, 0.062f).At(Width / 2, 1.15f), colour.Darker(0.35f))
            .Add(
                Tube([(0, 0, 0), (0, 0.02f, -0.065f), (0, 0.3f, -0.065f), (0, 0.32f, 0)], 0.012f, steps: 1)
                    .At(Width - 0.07f, 0.6f),
                Palette.Silver
            )
            .Add(
                Card(0.13f, 0.17f).Turned(z: 6).At(0.25f, 0.745f, -0.0325f),
                Sketch.Paint("Shopping list", 384, 502, DrawList)
            )
            .Add(Cylinder(0.014f, 0.01f, sides: 16).Facing().At(0.242f, 0.824f, -0.03f), Palette.Tomato)
            .Add(Extrusion(Contours.Star(0.04f, 0.02f), 0.01f).At(0.16f, 0.42f, -0.033f), Palette.Lemon)
            .Add(Extrusion(Contours.Heart(0.07f), 0.01f).At(0.42f, 1f, -0.033f), Palette.Berry);
        // Has to go in before the door is made, so that the racks and bottles swing with it.
        leaf.Add(InsideOfDoor(Width, Height - 0.06f));
        // The hinge is at the left edge. The leaf is 0.06 m thick, so at 0.032 m before the shell
        // its back stays 2 mm clear of it.
        var door = fridge.HingedDoor(
            "Fridge door",
            leaf.Glossy(),
            new(-Width / 2, 0.06f, -Depth / 2 - 0.032f),
            degrees: 105
        );
        // Starts 0.02 m under the floor, so that food lying on it is inside, and ends at 0.10 +
        // 1.52 = 1.62 m, just below the roof.
        fridge.AddFreezeArea(Vector3.Up * (Floor - 0.02f), Depth - 0.02f, Height - Floor - 0.06f);
        // The sound follows the door's transform, so the door has to exist by now.
        return fridge.With(new FrigeSound { _bigDoor = door.Transform, volume = 0.5f });
    }

    /// <summary>A seal, a white lining and two racks, which reach into the fridge before its shelves.</summary>
    private static Model InsideOfDoor(float width, float height)
    {
        // Half the leaf's thickness of 0.06 m, which makes it the door's inner side. The seal and
        // the lining are centred on it, so half of each is sunk into the leaf: the seal stands out
        // 5 mm and the lining 8.
        const float Face = 0.03f;
        var (middle, rack) = (width / 2, width - 0.16f);
        // Positions are the leaf's own, measured from the hinge. Rows spread about their position,
        // so the racks start at 0.40 and 0.92 m and their upper sides are at 0.412 and 0.932; the
        // bottles and the eggs stand at those heights. The bars reach out to 0.073 m, which with
        // the door shut ends about 9 mm before the shelves.
        var model = new Model()
            .Add(Box(width - 0.03f, height - 0.04f, 0.01f, 0.004f).At(middle, 0.02f, Face), Palette.Slate.Lighter(0.5f))
            .Add(Box(width - 0.08f, height - 0.09f, 0.016f, 0.006f).At(middle, 0.045f, Face), Palette.WhiteTile)
            .Add(Box(rack, 0.012f, 0.036f, 0.004f).Row(2, y: 0.52f).At(middle, 0.66f, 0.054f), Palette.WhiteTile)
            .Add(Box(rack, 0.02f, 0.006f, 0.002f).Row(2, y: 0.52f).At(middle, 0.7f, 0.07f), Palette.PowderBlue)
            .Add(
                Sphere(0.016f, sides: 14).Scaled(1, 1.3f, 1).Row(6, x: 0.045f).At(middle - 0.08f, 0.952f, 0.054f),
                Palette.Linen
            );
        // Offset from the middle, height and colour of each bottle. The cast gives the list its
        // type, which a foreach over a bare list can't infer. The profile scales with the height:
        // a bottle of 0.13 m narrows from 0.078 to about 0.11 m and wears its cap on top of that.
        foreach (
            var (x, tall, colour) in ((float, float, Colour)[])
                [(-0.18f, 0.13f, Palette.China), (-0.1f, 0.1f, Palette.Tomato), (0.12f, 0.12f, Palette.Mustard)]
        )
            model
                .Add(
                    Lathe(
                            [
                                (0, 0),
                                (0.017f, 0),
                                (0.017f, tall * 0.6f),
                                (0.008f, tall * 0.85f),
                                (0.008f, tall),
                                (0, tall),
                            ],
                            16
                        )
                        .At(middle + x, 0.412f, 0.054f),
                    colour
                )
                .Add(Cylinder(0.01f, 0.012f, 0.002f, sides: 14).At(middle + x, 0.412f + tall, 0.054f), Palette.Berry);
        return model;
    }

    private static void DrawList(Sketch page)
    {
        // Positions across the page run from 0 to 100, whatever its size in pixels.
        page.Fill(Palette.China).Text("To buy", 50, 25, 15, Palette.Berry);
        string[] lines = ["milk", "jam", "fish", "more vases"];
        // Entries are 21 apart: text at 48, 69, 90 and 111, with a rule 9 below each.
        for (var i = 0; i < lines.Length; i++)
            page.Text(lines[i], 50, 48 + i * 21, 15, Palette.Cobalt)
                .Line(12, 57 + i * 21, 88, 57 + i * 21, Palette.Frost, 1);
        // Crosses out "jam", the second entry, whose text is at 69. Reorder the list and another
        // one gets crossed out.
        page.Line(28, 70, 72, 67, Palette.Cobalt, 2);
    }

    /// <summary>By a grandchild: her, and the cat.</summary>
    private static void DrawGranny(Sketch page) =>
        page.Fill(Palette.China)
            .Path("M0 62 Q50 57 100 62", Palette.Leaf, 2.5f)
            .Circle(12, 12, 7, Palette.Lemon)
            .Path("M28 60 L36 34 L44 60 Z", Palette.Plum)
            .Path("M31 44 L22 38 M41 44 L58 48 M33 60 V66 M39 60 V66", Palette.Ink, 1.3f)
            .Circle(36, 26, 8.5f, Palette.Pink.Lighter(0.4f))
            .Circle(36, 15.5f, 4, Palette.Silver)
            .Circle(32.5f, 25, 2.4f, Palette.Tomato, 0.9f)
            .Circle(39.5f, 25, 2.4f, Palette.Tomato, 0.9f)
            .Path("M32 30 Q36 33 40 30", Palette.Tomato, 1)
            .Oval(70, 54, 11, 6, Palette.Orange)
            .Circle(61, 46, 6, Palette.Orange)
            .Path("M56 43 L56 36 L61 41 M66 43 L67 36 L61 41 M80 52 Q92 46 86 34", Palette.Orange, 2.4f)
            .Path("M59 45 v0 M63 45 v0", Palette.Ink, 1.6f)
            .Path("M64 60 V66 M70 60 V66 M76 59 V66", Palette.Orange, 2);

    /// <summary>White, and lit by a lamp under the roof. Each shelf keeps some light from what is below.</summary>
    private static Model Lining(float width, float floor, float roof, float depth, float[] shelves)
    {
        // Keeps the lining 3 mm in front of the walls and the roof, so that the surfaces don't
        // flicker through each other.
        const float Film = 0.003f;
        const float ShadeUnderShelf = 0.22f;
        // In the fridge a row is about 0.108 m high, less than the 0.16 m over which the shade
        // under a shelf fades, so the shade isn't lost between two rows.
        const int Rows = 14;
        // The shift of 0.02 m makes up for the back wall, which takes 0.04 m off the depth at one
        // end. With a depth of 0.56 the lining runs from -0.30, the shell's front, to 0.26, the
        // back wall's inner side.
        var (tall, front) = (roof - floor, -depth / 2 - 0.02f);
        var lit = Colour.White.Glowing();
        // The back is one sheet and the sides are a mirrored pair, coloured point by point by
        // Light. The roof and the lamp glow evenly.
        return new Model()
            .Add(
                Sheet(1, Rows, (u, v) => new((u - 0.5f) * width, floor + v * tall, depth / 2 - 0.02f - Film)),
                lit,
                Light
            )
            .Add(
                Sheet(1, Rows, (u, v) => new(Film - width / 2, floor + v * tall, front + (depth - Film) * u)).Paired(),
                lit,
                Light
            )
            .Add(Block(width, Film, depth).At(0, roof - Film, -0.02f), Palette.Frost.Glowing())
            .Add(Box(0.16f, 0.03f, 0.1f, 0.01f).At(0, roof - 0.03f, 0.08f), Palette.Butter.Lighter(0.6f).Glowing());

        Colour Light(Vector3 at)
        {
            // Distance up to the nearest shelf above, or to the roof where there is none; without
            // that fallback, Min would throw above the top shelf. At a height of 0.8 m the shelf
            // at 0.9 gives 0.1. A point level with a shelf counts as above it.
            var above = shelves.Where(shelf => shelf > at.Y).DefaultIfEmpty(roof).Min() - at.Y;
            // 0 at the front edge and close to 1 at the back wall.
            var depths = Scalar.InverseLerp(front, depth / 2, at.Z);
            // Brighter towards the top and the back, darker within 0.16 m under a shelf. At the
            // back wall, 0.8 m up: 0.25 + 0.20 + 0.29 - 0.08 = 0.66 of the way to the brighter
            // colour. The first three parts add up to 1 at most.
            return Colour.Lerp(
                Palette.Frost.Darker(0.3f),
                Palette.China,
                0.25f
                    + 0.45f * (at.Y - floor) / tall
                    + 0.3f * depths
                    - ShadeUnderShelf * Scalar.InverseLerp(0.16f, 0, above)
            );
        }
    }

    /// <summary>An open chest with a thermostat, which starts at 6 degrees and goes down to -24 in five taps.</summary>
    /// <param name="plug">
    /// What gives it power. Without one it has a switch of its own, with a <see cref="FridgePlugTag"/>.
    /// </param>
    public static Prop ChestFreezer(PhysicController? plug = null)
    {
        // Sweep is how far the dial turns, in degrees. The dial, its controller and its joint all
        // take it from here, since their limits have to agree.
        const float Side = 0.8f,
            Rim = 0.5f,
            Floor = 0.3f,
            Sweep = 150;
        // One wall is modelled at the back and repeated round the four sides. The walls rise to
        // 0.5 m over a floor at 0.3, so the chest is 0.2 m deep inside.
        var model = new Model()
            .Solid(Box(Side - 0.02f, Floor, Side - 0.02f), Palette.Frost)
            .Solid(Box(Side, Rim, 0.06f, 0.02f).At(z: Side / 2 - 0.03f).Around(4), Palette.WhiteTile)
            .Add(Box(Side + 0.02f, 0.04f, 0.08f).At(0, Rim - 0.035f, Side / 2 - 0.03f).Around(4), Palette.SkyBlue)
            // Panels pressed into the other sides, with a snowflake over the slots that let out the heat.
            .Add(OnOtherSides(Box(0.62f, 0.34f, 0.008f, 0.004f).At(y: 0.08f)), Palette.WhiteTile.Darker(0.06f))
            .Add(OnOtherSides(Block(0.44f, 0.01f, 0.012f).Row(4, y: 0.028f).At(y: 0.15f)), Palette.Slate)
            .Add(OnOtherSides(Snowflake(0.14f).At(y: 0.31f)), Palette.SkyBlue)
            .Add(Box(0.29f, 0.13f, 0.01f, 0.005f).At(0, 0.285f, -Side / 2), Palette.Steel)
            .Add(Box(0.26f, 0.1f, 0.014f, 0.005f).At(0, 0.3f, -Side / 2), Palette.Navy)
            // Louvres to let out the heat, in a frame held by four screws.
            .Add(Box(0.58f, 0.15f, 0.008f, 0.004f).At(0, 0.06f, -Side / 2), Palette.WhiteTile.Darker(0.1f))
            .Add(Box(0.5f, 0.11f, 0.01f, 0.003f).At(0, 0.08f, -Side / 2), Palette.Slate.Darker(0.3f))
            .Add(
                Box(0.5f, 0.021f, 0.003f, 0.001f).Turned(x: 35).Row(5, y: 0.022f).At(0, 0.124f, -Side / 2 - 0.008f),
                Palette.Silver
            )
            .Add(
                Dome(0.006f, sides: 12).Facing().Row(2, x: 0.555f).Row(2, y: 0.125f).At(0, 0.135f, -Side / 2 - 0.004f),
                Palette.Steel
            )
            .Add(Box(0.16f, 0.028f, 0.006f, 0.002f).At(0, 0.425f, -Side / 2), Palette.Cobalt)
            .Add(Box(0.05f, 0.46f, 0.05f, 0.016f).AtCorners(Side / 2 - 0.022f, Side / 2 - 0.022f), Palette.SkyBlue)
            .Add(
                Cylinder(0.03f, 0.02f, 0.004f, sides: 16).AtCorners(Side / 2 - 0.09f, Side / 2 - 0.09f),
                Palette.Charcoal
            );

        // Takes a part modelled about the middle, moves it to the back, and copies it there and a
        // quarter turn either way. The front is left out, because the switch, the dial and the
        // display are on it.
        static Shape OnOtherSides(Shape part) =>
            part.At(z: Side / 2)
                .Copied(
                    Matrix4x4.Identity,
                    Matrix4x4.CreateRotationY(MathF.PI / 2),
                    Matrix4x4.CreateRotationY(-MathF.PI / 2)
                );

        var freezer = Prop.Named("Chest freezer").Looks(model.Glossy()).Fixed(SurfaceMaterial.Metal).WithLedge(Floor);
        // With a plug passed in, no switch is built and nothing here carries the tag. Otherwise
        // the switch's own tumbler becomes the plug that the logic below gets.
        plug ??= freezer
            .RockerSwitch(
                "Freezer switch",
                ControlLooks.Rocker(Palette.SafetyYellow, length: 0.16f),
                new(-0.25f, 0.35f, -Side / 2),
                Links.OnFront
            )
            .Tagged<FridgePlugTag>()
            .Get<Tumbler>();

        // It rests at its upper limit, and is turned from afar when a save is restored, so it never sleeps.
        var knob = freezer.Dial(
            "Thermostat",
            ControlLooks.Knob(Palette.Cobalt, 0.045f),
            new(0.25f, 0.35f, -Side / 2),
            notches: 6,
            degrees: Sweep
        );
        // Six notches over 150 degrees lie 30 apart, counted from 0 at the lower limit. Notch 5 is
        // therefore the upper limit, 0 degrees, where the dial rests.
        var notches = knob.Get<RotationController>();
        (notches._lowerLimit, notches._upperLimit, notches._stateOnStart) = (-Sweep, 0, 5);
        // Starting in the last notch, the dial can turn one way only, so a tap has to step down
        // towards the lower limit.
        knob.Get<RotatorInteractable>().revertInteractValue = -1;
        var link = knob.Get<ArticulationBody>();
        // The drive is copied, changed and assigned back as a whole. Its limits repeat the
        // controller's, or the joint would stop the knob short of a notch or let it run past.
        link.XDrive = link.XDrive with { LowerLimit = -Sweep, UpperLimit = 0 };
        // The activity controller sits on the knob's parent, not on the knob itself.
        knob.SceneObject.Parent!.Require<ObjectActivityController>().IsCatPresensDependent = false;

        // Empty until something writes the temperature to it. It floats 1 mm before the navy
        // panel, whose front is 7 mm out from the chest's side.
        var label = WorldLabel.Create(
            "",
            0.055f,
            Palette.Frost,
            freezer.Point("Display", new(0, 0.35f, -Side / 2 - 0.008f)).SceneObject
        );
        // Brings together what the temperature depends on and what shows it. The range of 30
        // degrees over five steps of the dial makes 6 a tap: 6, 0, -6, -12, -18, -24. The snow
        // falls from 0.6 m, a little above the rim.
        var logic = new FridgeLogic
        {
            plug = plug,
            fridgeSoundPoint = freezer,
            minMaxTemperature = new(-24, 6),
            temperatureLabel = label,
            postfix = "°C",
            rotatorArticulation = link,
            snowFx = [new() { fx = freezer.AddSnow(Vector3.Up * (Rim + 0.1f), Side - 0.15f), maxRate = 50 }],
        };
        // Reaches from 0.28 to 0.58 m, so it takes in food that sticks out over the rim by up to 8
        // cm. It must get the same logic object that is attached to the freezer below; the area in
        // Fridge is given none.
        freezer.AddFreezeArea(Vector3.Up * (Floor - 0.02f), Side - 0.1f, 0.3f)._fridgeLogic = logic;
        return freezer.With(logic);
    }

    /// <summary>
    /// Three bars 60 degrees apart make six arms. They are centred first, so that they turn about
    /// their middle and cross there.
    /// </summary>
    private static Shape Snowflake(float width) =>
        Box(width, width * 0.11f, 0.014f, 0.003f)
            .Centred()
            .Copied(
                Matrix4x4.Identity,
                Matrix4x4.CreateRotationZ(MathF.PI / 3),
                Matrix4x4.CreateRotationZ(-MathF.PI / 3)
            );

    /// <summary>
    /// Fills an opening 1.2 m wide and 2 m high. Its <see cref="FridgeDoor"/> is locked until something opens it.
    /// </summary>
    public static Prop ColdRoomDoors()
    {
        // Leaf is the width of one door. Two of them close the opening of 1.2 m.
        const float Leaf = 0.6f,
            Height = 2;
        var doors = Prop.Named("Cold room doors")
            .Looks(new Model().Add(Box(Leaf * 4, 0.1f, 0.12f).At(y: Height), Palette.Slate.Glossy()).Floating())
            .Fixed(SurfaceMaterial.Metal);
        // One model serves both doors, and looks the same from either side: rivets and handles are
        // repeated half a turn round, and the window and the snowflake are thicker than the leaf,
        // so they show on both faces. The snowflake's bar is laid down, repeated about the upright
        // axis and stood up again, which spreads its arms across the door.
        var leaf = new Model()
            .Add(Box(Leaf, Height, 0.05f), Ducts.Sheeting(Palette.Steel))
            .Add(Block(Leaf + 0.06f, Height + 0.03f, 0.01f).At(y: -0.02f), Palette.Slate)
            .Add(Box(Leaf - 0.04f, 0.25f, 0.056f).At(y: 0.03f), Patterns.Brushed(Palette.SkyBlue))
            .Add(Fittings.Rivets(5, 0.12f, apart: 0.2f, sides: 14).At(0, 0.155f, -0.028f).Around(2), Palette.Silver)
            .Add(Cylinder(0.15f, 0.07f, 0.008f, sides: 26).Facing().At(0, 1.4f, 0.035f), Palette.Slate)
            .Add(Cylinder(0.125f, 0.076f, sides: 26).Facing().At(0, 1.4f, 0.038f), Palette.Frost)
            .Add(Fittings.Handle(0.46f, 0.014f).At(0, 1.02f, -0.024f).Around(2), Palette.Silver)
            .Add(Block(0.02f, 0.24f, 0.056f).Centred().Turned(x: 90).Around(3).Turned(x: 90).At(y: 0.7f), Palette.Frost)
            .Solid(Block(Leaf, Height, 0.05f))
            .Glossy();
        // Made before the components below, which all refer to them.
        var (left, right) = (Door("Left door", -1), Door("Right door", 1));
        // In the middle of the beam's height and just before its front.
        var lamp = doors.Part(
            "Lamp",
            new Model().Add(Sphere(0.05f), Colour.White.Glowing()).Floating(),
            new(0, Height + 0.05f, -0.07f)
        );
        // Starts in the same red as the lamp's inactive colour, so it looks right before anything
        // has switched it.
        lamp.Renderer.Material.Colour = Palette.Tomato;
        // The bar is a solid block with no look that fills the whole opening, 1.2 m by 2 m, and
        // the door component holds it as its collider. The approach area is twice as wide as the
        // opening. A door's open position is 0.6 * 1.45 = 0.87 m to its side.
        return doors
            .With(new OpeningCover(left.SceneObject.Require<MeshRenderer>(), right.SceneObject.Require<MeshRenderer>()))
            .With(
                new FrigeSound
                {
                    _leftSlideDoor = left,
                    _rightSlideDoor = right,
                    volume = 0.4f,
                }
            )
            .With(
                new FridgeDoor
                {
                    leftDoor = left,
                    rightDoor = right,
                    leftDoorOpenPos = Vector3.Left * Leaf * 1.45f,
                    rightDoorOpenPos = Vector3.Right * Leaf * 1.45f,
                    colliderObj = doors.Part("Bar", new Model().Solid(Block(Leaf * 2, Height, 0.08f))),
                    openArea = doors.AddBox("Approach", Vector3.Down * 0.2f, 2.4f, Height).Require<DistanceCheckArea>(),
                    _tvLamp = lamp.SceneObject.Add(
                        new TVLamp
                        {
                            completeLamp = lamp.Renderer,
                            activeColor = Palette.SpringGreen,
                            inactiveColor = Palette.Tomato,
                        }
                    ),
                }
            );

        // A side of -1 or 1 puts the middle of a leaf 0.3 m off centre, so the two meet at 0. The
        // body is kinematic: it goes where its transform is moved, and no push or gravity shifts
        // it.
        Transform Door(string name, int side) =>
            doors
                .Part(name, leaf, Vector3.Right * (side * Leaf / 2))
                .With(new Rigidbody { IsKinematic = true })
                .Transform;
    }

    private static ParticleSystem AddSnow(this Prop prop, Vector3 at, float width)
    {
        // Turned a quarter about X, so that the flakes come out downwards and the thin side of the
        // box is upright.
        var snow = prop.Point("Snow", at, Quaternion.Euler(90, 0, 0)).SceneObject;
        snow.Add(new ParticleRenderer(ParticleLook.Star));
        // Flakes last 1.8 s at 0.08 to 0.16 m/s, so they sink 0.14 to 0.29 m; from 0.6 m in the
        // chest freezer they end just above its floor. They grow to full size in the first fifth
        // of their life and shrink to half by its end. The emission rate isn't set here. The
        // system is returned so that the freezer's logic can hold it, next to a maximum rate.
        return snow.Add(
            new ParticleSystem
            {
                Shape = EmitterShape.Box(new(width, width, 0.1f)),
                StartSize = (0.012f, 0.03f),
                StartSpeed = (0.08f, 0.16f),
                StartLifetime = 1.8f,
                StartSpin = (-90, 90),
                SizeOverLife = Curve.Straight((0, 0), (0.2f, 1), (1, 0.5f)),
            }
        );
    }
}
