/*
 * Builds the gas and electric cookers and a small counter griddle. Both cookers start from
 * Carcass, add their own rings to that model, pass it to WithOven for the door, oven heat and
 * buttons, and then get their hobs from AddHobs, which takes a callback for the flame or glow that
 * differs. The oven and the griddle are switched by the same logic, attached in AsStove. Hobs,
 * knobs and the printed guide are matched by index through Rings and KnobPlaces, and the shared
 * constants keep models, colliders and controls in line.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cookers;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Cookers of one bay, with an oven. The hobs are worked from on top, and the oven from the floor.</summary>
public static class Cookers
{
    private const float Width = KitchenUnits.Bay;
    /// <summary>
    /// Where pans rest, and the top of the solid block. The enamel that is seen lies 0.025 lower,
    /// which leaves room for burners and plates.
    /// </summary>
    private const float Top = KitchenUnits.Height + 0.015f;
    private const float OvenFloor = 0.2f;
    private const float OvenRoof = 0.68f;
    private const float Front = -0.3f;
    private const float PanelY = 1.04f;
    /// <summary>
    /// The front face of the upstand at the back, which is 0.06 deep about z = 0.27. The knobs,
    /// igniter and print are all set against it.
    /// </summary>
    private const float PanelZ = 0.24f;
    private const float PrintWidth = 0.54f;
    private const float PrintHeight = 0.07f;

    /// <summary>Of a gas ring's flame.</summary>
    private const int Tongues = 18;

    /// <summary>
    /// Front is towards negative Z, so the order is front left, back left, back right, front right.
    /// Entry i is fed by the knob at KnobPlaces[i], and the first entry also places the cooker's
    /// second ledge. Reordering one array alone would cross the knobs and the print.
    /// </summary>
    private static readonly Vector3[] Rings =
    [
        new(-0.145f, Top, -0.165f),
        new(-0.145f, Top, 0.09f),
        new(0.145f, Top, 0.09f),
        new(0.145f, Top, -0.165f),
    ];
    private static readonly float[] KnobPlaces = [-0.222f, -0.114f, 0.114f, 0.222f];

    /// <summary>
    /// Turn a knob, then press the red igniter. Its hobs carry <see cref="HobTag"/> and their areas
    /// <see cref="HobHotAreaTag"/>.
    /// </summary>
    public static Prop Gas(Colour? enamel = null)
    {
        var model = Carcass(enamel ?? Palette.Cream);
        // Each piece starts at Top - 0.025, the height of the visible enamel. The four charcoal
        // bars are 0.025 tall and so end exactly at Top, level with the collider, which makes a
        // pan look as if it stands on them.
        foreach (var ring in Rings)
            model
                .Add(Cylinder(0.052f, 0.012f, sides: 28).At(ring.WithY(Top - 0.025f)), Palette.Steel.Glossy())
                .Add(Cylinder(0.038f, 0.018f, 0.004f, sides: 24).At(ring.WithY(Top - 0.025f)), Palette.Ink.Glossy())
                .Add(
                    Block(0.008f, 0.025f, 0.07f).At(z: 0.08f).Around(4).At(ring.WithY(Top - 0.025f)),
                    Palette.Charcoal.Glossy()
                )
                .Add(Torus(0.112f, 0.005f, sides: 36).At(ring.WithY(Top - 0.018f)), Palette.Charcoal.Glossy());
        // Set 0.001 in front of the panel, since two surfaces in the same plane would flicker.
        model.Add(Card(PrintWidth, PrintHeight).At(0, 0.965f, PanelZ - 0.001f), Print);
        var cooker = WithOven("Gas cooker", model, enamel ?? Palette.Cream);
        // The callback supplies only the flame. AddHobs fills in the hot area and the knob, which
        // are the same for both kinds of cooker.
        var hobs = cooker.AddHobs(ring => new Hob { Flames = [ring.AddGasFlame()] });
        var igniter = cooker.SilentButton(
            "Igniter",
            ControlLooks.Button(Palette.Tomato, 0.04f),
            new(0, PanelY, PanelZ),
            Links.OnFront
        );

        // Long enough for four sparks, since each is a toss-up.
        igniter.Get<ButtonInteractable>().interactDuration = 1.7f;
        // The sparks are made from the hobs in order, so spark i belongs to hob i, and each is
        // fixed to its hob's own scene object so that it shows at that ring.
        return cooker.With(
            new TopOven
            {
                _hobs = hobs,
                flasher = igniter.Get<ButtonLinear>(),
                _flashes =
                [
                    .. hobs.Select(hob =>
                        new Prop(hob.SceneObject).Burst(
                            "Spark",
                            ParticleLook.Star,
                            Palette.Frost,
                            4,
                            speed: 0.5f,
                            size: 0.018f
                        )
                    ),
                ],
            }
        );
    }

    /// <summary>Under each knob the ring that it feeds, and under the igniter what comes next.</summary>
    private static ImageTexture Print =>
        Sketch.Paint(
            "Gas cooker print",
            1024,
            (int)(1024 * PrintHeight / PrintWidth),
            page =>
            {
                // Turns metres on the panel into sketch units, 100 / 0.54 or about 185 to the
                // metre. The knob at 0.222 is thus drawn about 41 right of the middle, straight
                // under the real one.
                const float Scale = Sketch.Width / PrintWidth;
                var middle = page.Height / 2;
                page.Fill(Palette.Cream.Darker(0.08f))
                    .Text("then", 50, middle - 2.6f, 4, Palette.Ink)
                    .Text("SPARK", 50, middle + 1.8f, 4.6f, Palette.Tomato);
                // Draws a small plan of all four rings under each knob, with its own ring larger
                // and red. Y grows downwards on the page, so the front rings, with negative Z, go
                // below the middle. For knob 0 the marked dot is the lower left one.
                for (var knob = 0; knob < Rings.Length; knob++)
                for (var ring = 0; ring < Rings.Length; ring++)
                    page.Circle(
                        50 + KnobPlaces[knob] * Scale + (Rings[ring].X < 0 ? -2.4f : 2.4f),
                        middle + (Rings[ring].Z < 0 ? 2.4f : -2.4f),
                        ring == knob ? 2 : 1,
                        ring == knob ? Palette.Tomato : Palette.Slate
                    );
            }
        );

    /// <summary>
    /// Each hob works from its knob alone, so there is no igniter and no print. The red centre of
    /// each plate is 0.025 tall and ends at Top, and the plate itself stops 0.001 below it.
    /// </summary>
    public static Prop Electric(Colour? enamel = null)
    {
        var model = Carcass(enamel ?? Palette.PowderBlue);
        foreach (var ring in Rings)
            model
                .Add(Cylinder(0.11f, 0.016f).At(ring.WithY(Top - 0.025f)), Palette.Steel.Glossy())
                .Add(Cylinder(0.098f, 0.024f, 0.004f).At(ring.WithY(Top - 0.025f)), Palette.Charcoal.Glossy())
                .Add(Cylinder(0.022f, 0.025f).At(ring.WithY(Top - 0.025f)), Palette.OxBlood.Glossy());
        var cooker = WithOven("Electric cooker", model, enamel ?? Palette.PowderBlue);
        return cooker.With(
            new TopOvenElectro { _hobs = cooker.AddHobs(ring => new HobElectro { Flames = [ring.AddGlow()] }) }
        );
    }

    /// <summary>
    /// A griddle for the top of a counter, with one button. Its area carries a <see cref="StoveHotAreaTag"/>.
    /// </summary>
    public static Prop Stove()
    {
        // The height at which food lies. The solid block and the bars both end here, and the
        // ledge, heat and drop place are measured from it.
        const float Plate = 0.11f;
        var stove = Prop.Named("Stove")
            .Looks(
                new Model()
                    .Add(Cylinder(0.02f, 0.02f).AtCorners(0.18f, 0.18f), Palette.Ink)
                    .Add(Box(0.46f, 0.08f, 0.46f).At(y: 0.018f), Palette.Steel)
                    .Add(Block(0.41f, 0.01f, 0.41f).At(y: 0.09f), Palette.Ink)
                    .Add(Block(0.014f, 0.012f, 0.41f).At(y: Plate - 0.012f).Row(10, x: 0.042f), Palette.Charcoal)
                    .Solid(Block(0.46f, Plate, 0.46f))
                    .Solid(Box(0.46f, 0.22f, 0.04f).At(z: 0.25f), Palette.OxBlood)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(Plate);
        var area = stove.AddHotArea(Vector3.Up * (Plate - 0.02f), 0.44f, 0.2f);
        area.SceneObject.Add<StoveHotAreaTag>();
        stove.TakesIn("Above the plate", Vector3.Up * Plate, radius: 0.22f, height: 0.05f, spread: 0.1f);
        // The embers lie at 0.1025, above the dark bed that ends at 0.1 and below the tops of the
        // bars at 0.11, so they show through the gaps. They are a separate part so that they can
        // be switched off as a whole.
        var embers = stove.Part(
            "Embers",
            new Model()
                .Add(
                    Patch(0.4f, 0.4f).At(y: 0.1025f),
                    Materials.GlowingTextured(Sketch.Paint(nameof(DrawEmbers), 512, 512, DrawEmbers))
                )
                .Floating()
        );
        // AsStove turns the embers off, and StoveLogic is given them as its effect. The plume
        // hangs under them and has to start by itself whenever they are turned on.
        embers
            .Plume(
                "Heat",
                ParticleLook.Puff,
                Palette.China.WithAlpha(0.16f),
                Vector3.Up * Plate,
                rate: 6,
                speed: 0.12f,
                size: 0.12f,
                life: 1.1f,
                width: 0.3f
            )
            .PlaysOnEnable = true;
        var button = stove.PushButton(
            "Stove button",
            ControlLooks.Button(Palette.SafetyYellow, 0.03f),
            new(0, 0.17f, 0.23f),
            Links.OnFront
        );
        return stove.AsStove(button, area, embers);
    }

    /// <summary>Lumps of charcoal close together, white with ash on top and bright where they touch.</summary>
    private static void DrawEmbers(Sketch page)
    {
        const int Lumps = 11;
        // Eleven lumps span the 100 units of the sketch, about 9.1 apart.
        const float Pitch = Sketch.Width / Lumps;
        page.Fill(Palette.Orange)
            .Scatter(70, 9, glow => glow.Oval(0, 0, 7, 5, Palette.Lemon.WithAlpha(0.35f)))
            .Scatter(50, 9, glow => glow.Oval(0, 0, 7, 5, Palette.Tomato.WithAlpha(0.4f)));
        // Both loops run to Lumps inclusive, giving twelve rows and columns. The extra one sits on
        // the far edge, which would otherwise be left bare.
        for (var row = 0; row <= Lumps; row++)
        for (var column = 0; column <= Lumps; column++)
        {
            // Odd rows move over by half a pitch, like bricks, so that the gaps don't line up: row
            // 1 starts at about 4.5 where row 0 starts at 0.
            var (x, y) = ((column + (row & 1) * 0.5f) * Pitch, row * Pitch);
            var (aside, down) = (page.Random.Range(-1f, 1f), page.Random.Range(-1f, 1f));
            // A lump reaches up to 4.8 from its middle, so even at the smallest scale of 1.05 it
            // comes to about 5, more than half the pitch. Neighbours therefore touch or nearly so,
            // and the bright ground shows only in the cracks.
            page.At(x + aside, y + down, Coal, page.Random.Range(0f, 360f), page.Random.Range(1.05f, 1.3f));
        }
    }

    /// <summary>
    /// Four shapes, each smaller and painted over the last, so the order matters: a hot rim first,
    /// then darker coal, then the pale ash off to one side.
    /// </summary>
    private static void Coal(Sketch coal) =>
        coal.Path("M-4.6 0.8 L-3 -3.4 L1.6 -4.4 L4.8 -0.8 L3.4 3.4 L-2 4.4 Z", Palette.Tomato)
            .Path("M-4 0.7 L-2.6 -2.9 L1.4 -3.8 L4.1 -0.7 L2.9 2.9 L-1.7 3.8 Z", Palette.OxBlood.Darker(0.2f))
            .Path("M-3 0.4 L-2 -2.2 L1.2 -2.9 L3.1 -0.7 L1.8 1.7 L-1.5 2.2 Z", Palette.Charcoal)
            .Path("M-2.2 -0.2 L-1.4 -1.8 L1 -2.2 L2.2 -0.8 L0.6 0.5 Z", Palette.Slate.Lighter(0.25f));

    /// <summary>
    /// Shared by the griddle and the oven. The glow is turned off first so that the stove starts
    /// cold to look at, and is then handed to the logic together with the heat. The button must
    /// carry a ButtonLinear.
    /// </summary>
    private static Prop AsStove(this Prop prop, Prop button, HotArea area, SceneObject glow)
    {
        glow.SetActive(false);
        return prop.With(
            new StoveLogic
            {
                hotAreas = [area],
                stoveButton = button.Get<ButtonLinear>(),
                zoneFx = glow,
            }
        );
    }

    /// <summary>
    /// The body both cookers share, with the front of the oven left open for the door. The side
    /// walls run 0.02 into the base and 0.02 past the oven's roof, which hides the seams. Above the
    /// oven the enamel that is seen stops at Top - 0.025, while an unpainted solid block goes on up
    /// to Top to carry the pans.
    /// </summary>
    private static Model Carcass(Colour enamel) =>
        new Model()
            .Solid(Box(Width, OvenFloor, 0.6f), enamel.Darker(0.12f))
            .Solid(Box(0.04f, OvenRoof - OvenFloor + 0.04f, 0.6f).At(0.28f, OvenFloor - 0.02f).Paired(), enamel)
            .Solid(Block(Width - 0.02f, OvenRoof, 0.06f).At(z: 0.268f), Palette.Slate)
            .Add(Block(0.004f, OvenRoof - OvenFloor, 0.54f).At(0.258f, OvenFloor).Paired(), Palette.Slate)
            .Add(Block(0.52f, 0.003f, 0.54f).At(y: OvenFloor), Palette.Slate)
            .Add(Block(0.014f, 0.012f, 0.5f).Row(3, y: 0.11f).At(0.25f, 0.45f).Paired(), Palette.Steel)
            .Add(Cylinder(0.11f, 0.008f, 0.003f, sides: 20).Facing().At(0, 0.45f, 0.238f), Palette.Steel.Darker())
            .Add(Block(0.01f, 0.13f, 0.004f).Centred().Row(5, x: 0.028f).At(0, 0.45f, 0.229f), Palette.Charcoal)
            .Add(Box(Width, Top - 0.025f - OvenRoof, 0.6f).At(y: OvenRoof), enamel)
            .Solid(Block(Width, Top - OvenRoof, 0.6f).At(y: OvenRoof))
            .Solid(Box(Width, 0.24f, 0.06f, 0.02f).At(0, 0.88f, 0.27f), enamel.Darker(0.08f))
            .Add(Box(0.3f, 0.016f, 0.02f, 0.006f).At(0, 0.12f, Front - 0.008f), Palette.Steel)
            .Add(Box(0.56f, 0.11f, 0.01f, 0.004f).At(0, 0.72f, Front), Palette.Steel)
            .Add(Cylinder(0.036f, 0.008f).Facing().At(0, 0.775f, Front - 0.004f), Palette.China)
            .Add(Block(0.004f, 0.028f, 0.004f).Turned(z: -40).At(0, 0.775f, Front - 0.012f), Palette.Tomato)
            .Glossy();

    private static Prop WithOven(string name, Model model, Colour enamel)
    {
        const float Tall = OvenRoof - OvenFloor;
        // Ledge 0 is the oven floor and ledge 1 the front left ring, in the order in which they
        // are added.
        var cooker = Prop.Named(name)
            .Looks(model)
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(OvenFloor)
            .WithLedge(Top, Rings[0].X, Rings[0].Z);
        // The leaf is modelled upright from its lower edge, which is where the hinge will be. The
        // rails fill 0 to 0.1 and 0.38 to 0.48, and the glass runs from 0.09 to 0.39, so it is
        // tucked 0.01 behind each.
        var leaf = new Model()
            .Add(Box(0.58f, 0.1f, 0.03f).Row(2, y: Tall - 0.1f).At(y: (Tall - 0.1f) / 2), enamel.Glossy())
            .Add(Box(0.09f, Tall, 0.029f).At(x: 0.245f).Paired(), enamel.Glossy())
            .Add(Block(0.42f, Tall - 0.18f, 0.006f).At(y: 0.09f), Palette.Navy.Glass())
            .Add(
                Tube([(-0.2f, 0, 0), (-0.18f, 0, -0.04f), (0.18f, 0, -0.04f), (0.2f, 0, 0)], 0.009f, steps: 1)
                    .At(y: Tall - 0.05f),
                Palette.Steel.Glossy()
            )
            .Solid(Block(0.58f, Tall, 0.03f));

        // The door drops about its own Z axis, so that is turned to lie along the hinge.
        var hinge = cooker.Part(
            "Oven door",
            new Model().Add(leaf, turn: -90).Floating(),
            new(0, OvenFloor, Front - 0.016f)
        );
        // This undoes the turn of -90 given to the leaf above, so the door still faces forward
        // while its own Z axis points along the cooker's width. The two must be changed together.
        hinge.Transform.LocalRotation = Quaternion.Euler(0, 90, 0);
        // The colliders are gathered from the hinge and what is under it, so the leaf has to be in
        // place by now. The buttons hang on the cooker itself and are left out of the list.
        var door = new GasOvenDoor
        {
            _openCloseButtons = [OvenButton("Oven door button", Palette.Teal, -0.17f).Get<ButtonLinear>()],
            _collidersForDisable = hinge.SceneObject.GetAllInChildren<Collider>(),
        };
        hinge.With(new Rigidbody { IsKinematic = true }).With(door);
        // The door is asked each time the test is called, not once here, so the oven takes food in
        // only while it stands open.
        cooker.TakesIn("Oven floor", Vector3.Up * OvenFloor, radius: 0.25f, height: 0.06f, isOpen: () => door.IsOpen);

        var heat = cooker.AddHotArea(new(0, OvenFloor - 0.02f, 0), 0.56f, Tall, barAt: new(0, 0.5f, Front + 0.1f));
        // Four glowing rods against the back wall. They serve as the oven's glow, so AsStove hides
        // them until the logic shows them.
        var element = cooker.Part(
            "Element",
            new Model()
                .Add(
                    Rod(new(-0.22f, 0, 0), new(0.22f, 0, 0), 0.009f).Row(4, y: 0.09f).At(0, 0.44f, 0.228f),
                    Palette.Orange.Glowing()
                )
                .Floating()
        );
        return cooker.AsStove(OvenButton("Oven button", Palette.Orange, 0.17f), heat, element);

        Prop OvenButton(string label, Colour colour, float x) =>
            cooker.PushButton(label, ControlLooks.Button(colour, 0.03f), new(x, 0.775f, Front - 0.005f), Links.OnFront);
    }

    /// <summary>
    /// Makes a hob at each ring and returns them in the order of Rings, so the result can be
    /// matched by index. The caller's function makes the hob and its flame; heat, knob, drop place
    /// and tag are added here.
    /// </summary>
    private static T[] AddHobs<T>(this Prop cooker, Func<Prop, T> make)
        where T : HobBase =>
        [
            .. Rings.Select(
                (place, i) =>
                {
                    Prop ring = cooker.Point($"Hob {i + 1}", place).SceneObject;
                    // The ring is already in place, so the function can hang its flame on it. The
                    // hob is attached only further down, once its heat and knob have been filled
                    // in.
                    var hob = make(ring);
                    hob.HotArea = ring.AddHotArea(Vector3.Down * 0.02f, 0.25f, 0.2f);
                    hob.HotArea.SceneObject.Add<HobHotAreaTag>();
                    hob.Turn = cooker
                        .Dial(
                            $"Hob knob {i + 1}",
                            ControlLooks.Knob(Palette.Charcoal, 0.045f),
                            new(KnobPlaces[i], PanelY, PanelZ),
                            degrees: 180
                        )
                        .GoesRound();
                    ring.With(hob).With(new OpenPlace<GrabbableObject> { _height = 0.06f }).Tagged<HobTag>();
                    return hob;
                }
            ),
        ];

    /// <summary>A ring of cards for GasFlame.glsl, which reads from their colours which corner of which each is.</summary>
    private static HobFlame AddGasFlame(this Prop ring)
    {
        var model = new Model().Floating();
        for (var i = 0; i < Tongues; i++)
        {
            // Without the cast this would be a division of whole numbers, giving 0 for every card
            // and stacking them all in one place. With it, card 9 of 18 gets 0.5 and is turned by
            // 180 degrees.
            var turn = (float)i / Tongues;
            // The sheet is one unit wide and tall and stands one unit out from the centre. Red
            // runs from 0 to 1 across it, green from 0 to 1 up it, and blue holds its place round
            // the ring, so the colours are data for the shader and not paint.
            var card = new Model().Add(
                Sheet(1, 1, (u, v) => new(u - 0.5f, v, 1)),
                HeatMaterials.GasFlame,
                at => new Colour(at.X + 0.5f, at.Y, turn)
            );
            model.Add(card, turn: 360 * turn);
        }
        var flame = ring.Holder("Flames", Vector3.Down * 0.012f).Tagged<CoveredFlames>().Part("Flame", model);
        // The cards were modelled at unit size, so this scale is what gives the flame its real
        // radius and height.
        flame.Transform.LocalScale = new(Hob.FullFlame);
        return flame.SceneObject.Add<HobFlame>();
    }

    private static HobFlameElectro AddGlow(this Prop ring)
    {
        var glow = ring.Point("Glow", Vector3.Up * 0.006f, Links.OnFront).SceneObject;
        glow.Add(new ParticleRenderer(ParticleLook.Glow));
        // The particles barely move, about 0.0036 in a life of 0.9 seconds, so they hang over the
        // plate as an even glow. At 220 a second some 200 are alive at once. Each swells for the
        // first 0.27 seconds and then shrinks away, so none is seen to pop in or out. The radius
        // of 0.082 keeps them within the 0.098 plate.
        var embers = glow.Add(
            new ParticleSystem
            {
                RateOverTime = 220,
                Shape = EmitterShape.Cone(0, 0.082f),
                StartColour = Colour.Hex(0xFF5A1F).WithAlpha(0.8f),
                StartSize = (0.025f, 0.04f),
                StartSpeed = 0.004f,
                StartLifetime = 0.9f,
                SizeOverLife = Curve.Straight((0, 0), (0.3f, 1), (1, 0)),
            }
        );
        return glow.Add(new HobFlameElectro { fx = embers });
    }
}
