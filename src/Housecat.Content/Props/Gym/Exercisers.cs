/*
 * Builds the gym's equipment, of two kinds. Treadmill and ReactionTrainer assemble a fixed body,
 * add a button, displays and points to it, and pass these to a logic component that runs them. The
 * weights and balls are loose bodies: Dumbbell and Kettlebell share Liftable for mass, grip and
 * detector, and Ball makes the hidden balls that the trainer keeps in a pool. The fronts of both
 * machines face -Z, so texts and trims there lie a few millimetres further that way than the
 * surface behind them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Gym;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The gym's machines and weights. A scene has one of each machine.</summary>
public static class Exercisers
{
    /// <summary>It is 0.7 by 1.4 m. Don't turn it: its area and its push on the cat lie along the world's Z.</summary>
    public static Prop Treadmill(float seconds = 20)
    {
        // Deck is the top of the running surface and Panel the z of the console's front. The belt,
        // the button and the texts are placed from these, so that they follow when either changes.
        const float Deck = 0.04f,
            Panel = 0.56f;
        var treadmill = Prop.Named("Treadmill")
            .Looks(
                new Model()
                    .Solid(Box(0.66f, Deck, 1.3f), Palette.Steel)
                    .Solid(Box(0.68f, 0.13f, 0.44f, 0.04f).At(z: 0.5f), Palette.Cobalt)
                    // Without them a cat that runs a little askew slides along the hood and off the belt.
                    .Add(Box(0.03f, 0.12f, 0.85f, 0.01f).At(0.345f, 0, -0.12f).Paired(), Palette.Cobalt)
                    .Solid(Block(0.03f, 0.4f, 0.85f).At(0.345f, 0, -0.12f))
                    .Solid(Block(0.03f, 0.4f, 0.85f).At(-0.345f, 0, -0.12f))
                    // Keeps a running cat off the hood, and far enough from the clock to read it.
                    .Solid(Block(0.66f, 0.26f, 0.44f).At(z: 0.5f))
                    .Add(
                        Tube(
                                [
                                    (0.31f, 0.1f, 0.62f),
                                    (0.31f, 0.55f, 0.6f),
                                    (0.31f, 0.62f, 0.45f),
                                    (0.31f, 0.62f, 0.1f),
                                ],
                                0.018f
                            )
                            .Paired(),
                        Palette.Silver
                    )
                    .Solid(Box(0.6f, 0.3f, 0.06f, 0.025f).At(0, 0.28f, Panel + 0.03f), Palette.Cobalt)
                    // Only who is on the belt gets at the button.
                    .Solid(Box(0.03f, 0.32f, 0.36f, 0.012f).At(0.33f, 0.26f, 0.41f).Paired(), Palette.Cobalt)
                    .Add(Box(0.5f, 0.12f, 0.01f, 0.004f).At(0, 0.43f, Panel), Palette.Ink)
                    // Its back, which is seen from the windows' side.
                    .Add(Box(0.5f, 0.2f, 0.008f, 0.003f).At(0, 0.33f, Panel + 0.06f), Palette.Cobalt.Darker(0.3f))
                    .Add(Block(0.16f, 0.012f, 0.006f).Row(5, y: 0.03f).At(0.14f, 0.424f, Panel + 0.064f), Palette.Ink)
                    .Add(
                        Extrusion(Contours.Star(0.07f, 0.032f), 0.008f).At(-0.12f, 0.43f, Panel + 0.064f),
                        Palette.Lemon
                    )
                    .Add(Block(0.6f, 0.022f, 0.006f).Row(2, y: 0.035f).At(0, 0.065f, 0.72f), Palette.Lemon)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);

        // Cloned, so that the tiling set below stays off the material that Textured returned. The
        // texture has to repeat, as the belt shows it five times over. The arrow runs from edge to
        // edge of the page, so that the tiles join.
        var belt = Materials
            .Textured(
                Sketch.Paint(
                    "Treadmill belt",
                    64,
                    64,
                    page =>
                        page.Fill(Palette.Charcoal).Path("M15 0 L40 0 L65 50 L40 100 L15 100 L40 50 Z", Palette.Slate),
                    TextureWrap.Repeat
                )
            )
            .Clone();
        // Tiling in the first two numbers and offset in the last two: five repeats along the belt,
        // 0.23 m each, and one across it.
        belt.SetVector("_BaseMap_ST", new Vector4(5, 1, 0, 0));
        // The patch is made 1.15 long in X, and the turn lays that length along Z. It ends at z
        // 0.515, under the hood that begins at 0.28, so that its far edge is out of sight. The 2
        // mm of height keep it from flickering through the deck.
        treadmill.Part(
            "Belt",
            new Model().Add(Patch(1.15f, 0.52f).Turned(y: 90), belt).Floating(),
            new(0, Deck + 0.002f, -0.06f)
        );

        // Centre of the box that tells whether someone is on the belt. Its size is the point's
        // scale, set next: in Z from -0.65 to 0.75, which takes in the whole deck, and in height
        // from just under the floor to 0.85.
        var area = treadmill.Point("On the belt", new(0, 0.4f, 0.05f));
        area.LocalScale = new(0.66f, 0.9f, 1.4f);
        // The logic must get the same belt material that the part wears, or its changes wouldn't
        // show. The signs start in the "off" state, with "on" faint at a tenth of full opacity.
        // The clock stands 7 mm before the panel, because the dark screen behind it already takes
        // up 5.
        return treadmill.With(
            new TreadmillLogic
            {
                _button = treadmill
                    .PushButton(
                        "Treadmill button",
                        ControlLooks.Button(Palette.Leaf, 0.045f),
                        new(0, 0.355f, Panel),
                        Links.OnFront
                    )
                    .Get<ButtonLinear>(),
                _distanceCheckArea = area.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box }),
                _timerVisualizer = treadmill.Writing("00 : 00", 0.08f, Palette.Mint, new(0, 0.49f, Panel - 0.007f)),
                _treadmillMaterial = belt,
                _offSign = treadmill.Writing("off", 0.06f, Colour.White, new(-0.17f, 0.355f, Panel - 0.002f)),
                _onSign = treadmill.Writing(
                    "on",
                    0.06f,
                    Colour.White.WithAlpha(0.1f),
                    new(0.17f, 0.355f, Panel - 0.002f)
                ),
                _timer = seconds,
                _treadmillAnimationSpeed = 6,
            }
        );
    }

    /// <summary>
    /// A board 1.3 m wide for the foot of a wall, which shoots balls about a metre. Swipe them, or touch them with the
    /// claws.
    /// </summary>
    public static Prop ReactionTrainer()
    {
        // The board's front. Its back is at z 0, flat against the wall, so the depth is -Face and
        // the middle Face / 2.
        const float Face = -0.08f;

        // Low enough to be read by a cat that looks down at the balls.
        const float Display = 0.16f;
        // Both lines must stay on the dark screen, which runs from y 0.058 to 0.213.
        const float Captions = Display - 0.078f;
        const float Button = 0.31f;
        var rubber = Palette.Slate.Darker();
        // The holes in the board and the muzzles both come from this list, so a port added here
        // gets its rings and its spawn point at once.
        Vector3[] ports = [new(-0.42f, 0.5f, Face), new(0, 0.62f, Face), new(0.42f, 0.5f, Face)];
        var look = new Model()
            .Solid(Box(1.3f, 1.05f, -Face, 0.03f).At(z: Face / 2), Palette.Plum)
            .Add(
                Cylinder(0.014f, 0.006f, 0.003f, sides: 14).Facing().Row(2, x: 1.26f).Row(2, y: 1).At(0, 0.525f, Face),
                Palette.Silver
            )
            .Add(Torus(0.082f, 0.01f, sides: 26).Facing().At(0, Button, Face), Palette.Lavender)
            .Add(Box(0.16f, 0.01f, 0.006f, 0.002f).Row(5, y: 0.024f).At(0.42f, Button, Face).Paired(), Palette.Ink)
            .Add(Box(1.2f, 0.014f, 0.006f, 0.002f).Row(2, y: 0.95f).At(0, 0.518f, Face), Palette.Lavender)
            .Add(Box(0.014f, 0.95f, 0.006f, 0.002f).Row(2, x: 1.2f).At(0, 0.05f, Face), Palette.Lavender)
            .Add(Extrusion(Contours.Star(0.05f, 0.023f), 0.008f).Row(2, x: 0.42f).At(0, 0.79f, Face), Palette.Lemon)
            .Add(Extrusion(Contours.Star(0.036f, 0.017f), 0.008f).Row(2, x: 1.0f).At(0, 0.79f, Face), Palette.Pink)
            .Add(Box(0.9f, 0.155f, 0.01f, 0.004f).At(0, 0.058f, Face), Palette.Ink);
        // Adds to the same model in place, so this has to come before the look is handed to the
        // prop. Each ring is laid flat at the origin, with flaps and studs spread about the
        // upright axis; then Facing tips it towards the front and At moves it to its port.
        // Spreading after tipping would scatter them off the board.
        foreach (var port in ports)
            look.Add(Torus(0.075f, 0.02f, sides: 28).Facing().At(port), Palette.Lemon)
                .Add(Torus(0.103f, 0.007f, sides: 28).Facing().At(port), Palette.Lavender)
                .Add(Cylinder(0.07f, 0.004f).Facing().At(port), Palette.Ink)
                // Rubber flaps, which let a ball out.
                .Add(Box(0.006f, 0.003f, 0.052f, 0.001f).At(y: 0.003f, z: 0.028f).Around(8).Facing().At(port), rubber)
                .Add(
                    Cylinder(0.0055f, 0.004f, sides: 10).At(y: 0.016f, z: 0.077f).Around(12).Facing().At(port),
                    Palette.Walnut
                );

        var trainer = Prop.Named("Reaction trainer").Looks(look.Glossy()).Fixed(SurfaceMaterial.Metal);
        // It came from abroad, and says everything in both languages.
        trainer.Writing("快 quick!", 0.085f, Palette.Lemon, new(0, 0.89f, Face - 0.007f));
        trainer.Writing("得分 score", 0.034f, Palette.Cream, new(0.22f, Captions, Face - 0.007f));

        // Not below the board's marker, which would hand them its knocks.
        var place = Prop.Named("Reaction corner");
        // Board, balls and muzzles are thus siblings or children of one corner, and moving the
        // corner moves the whole game.
        trainer.Under(place);
        // One ball for each of the first six bright colours, made at once and kept hidden in the
        // pool. The muzzles lie 0.06 in front of the board, so a ball of radius 0.045 starts 15 mm
        // clear of it. The lost point is half a metre below the floor.
        return place.With(
            new ReactionTrainerLogic
            {
                _activationButton = trainer
                    .PushButton(
                        "Reaction button",
                        ControlLooks.Button(Palette.Tomato, 0.06f),
                        new(0, Button, Face),
                        Links.OnFront
                    )
                    .Get<ButtonLinear>(),
                _ballPool = place.SceneObject.Add(
                    new ReactionBallPool
                    {
                        _balls =
                        [
                            .. Palette
                                .Brights.Take(6)
                                .Select(colour => Ball(colour).Under(place).Get<ReactionBallLogic>()),
                        ],
                    }
                ),
                _counter = trainer.Writing("00:00", 0.09f, Palette.Mint, new(-0.22f, Display, Face - 0.007f)),
                _timeCaption = trainer.Writing(
                    "时间 time",
                    0.034f,
                    Palette.Cream,
                    new(-0.22f, Captions, Face - 0.007f)
                ),
                _score = trainer.Writing("得分: 0", 0.09f, Palette.Lemon, new(0.22f, Display, Face - 0.007f)),
                _spawnPoints = [.. ports.Select(port => Muzzle(port + Vector3.Back * 0.06f))],
                _disablePoint = place.Point("Lost", Vector3.Down * 0.5f),
            }
        );

        // Aims up and outwards, and back to the middle by as much as the port is off it. From x
        // -0.42 the direction is (0.42, 0.7, -1), so a metre out the ball's path crosses x 0, at a
        // rise of some 33 degrees. The middle port shoots straight ahead.
        ReactionTrainerLogic.SpawnPoint Muzzle(Vector3 at) =>
            new(
                place.Point("Muzzle", at, Quaternion.LookRotation(new(-at.X, 0.7f, -1))),
                place.Burst("Puff", ParticleLook.Puff, Palette.China, count: 6, speed: 0.8f, size: 0.08f).At(at)
            );
    }

    /// <summary>
    /// The weights' radius equals the bar's height of 0.05, so they rest on the floor. They begin
    /// 0.055 from the middle while the bar runs to 0.08, which hides its ends inside them and
    /// leaves 0.11 free to grip.
    /// </summary>
    public static Prop Dumbbell(Colour? colour = null) =>
        Liftable(
                "Dumbbell",
                new Model()
                    .Add(Rod(new(-0.08f, 0.05f, 0), new(0.08f, 0.05f, 0), 0.014f), Palette.Steel)
                    .Add(
                        Cylinder(0.05f, 0.055f, 0.012f).Turned(z: 90).At(-0.055f, 0.05f).Paired(),
                        colour ?? Palette.Berry
                    ),
                // By its bar.
                new(0, 0.04f, -0.014f)
            )
            .Tagged<DumbBellTag>();

    /// <summary>
    /// The profile is pairs of radius and height, from the bottom up. It starts and ends at radius
    /// 0, which closes the body, and its second point makes a flat foot. The handle's ring dips
    /// below the top at 0.135, so that the two join.
    /// </summary>
    public static Prop Kettlebell(Colour? colour = null) =>
        Liftable(
                "Kettlebell",
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.048f, 0),
                                (0.066f, 0.014f),
                                (0.077f, 0.04f),
                                (0.078f, 0.068f),
                                (0.068f, 0.098f),
                                (0.046f, 0.121f),
                                (0, 0.135f),
                            ],
                            sides: 24
                        ),
                        colour ?? Palette.Navy
                    )
                    .Add(Torus(0.05f, 0.012f, sides: 22).Facing().At(y: 0.15f), Palette.Steel)
            )
            .Tagged<WeightTag>();

    /// <summary>
    /// Every measure is a share of the radius, so the bands scale with the ball, and its centre is
    /// lifted by one radius to rest on the floor. The China band reaches 0.985 + 0.03 = 1.015
    /// radii, which leaves it slightly proud of the surface.
    /// </summary>
    public static Prop ExerciseBall(Colour? colour = null, float radius = 0.26f)
    {
        // The ridges follow from the circle that a level cut leaves in a sphere: at half the
        // radius up, it is √(1 - 0.25) = 0.866 of the radius wide. For a ball of 0.26 that pair
        // lies at heights 0.13 and 0.39. The share must stay below 1, where the circle shrinks to
        // nothing.
        var paint = colour ?? Palette.Plum;
        return Prop.Named("Exercise ball")
            .Looks(
                new Model()
                    .Add(Sphere(radius, sides: 36).At(y: radius), paint)
                    .Add(Torus(radius * 0.985f, radius * 0.03f, sides: 36).At(y: radius), Palette.China)
                    // Ridges to grip it by.
                    .Add(Ridge(0.26f), paint.Darker(0.14f))
                    .Add(Ridge(0.5f), paint.Darker(0.14f))
                    .Glossy()
                    .Floating()
            )
            .Ball(bounce: 0.6f)
            .Body(0.8f, material: SurfaceMaterial.Fabric);

        // A pair, that share of the radius above and below the middle.
        Shape Ridge(float height) =>
            Torus(radius * MathF.Sqrt(1 - height * height) * 0.998f, radius * 0.012f, sides: 30)
                .Row(2, y: height * radius * 2)
                .At(y: radius);
    }

    /// <summary>
    /// Both weights get a mass of 3 and the same lifting threshold of 0.25, whatever their look;
    /// the caller adds the tag that tells them apart. The prop is kept in a variable because the
    /// detector needs its marker.
    /// </summary>
    private static Prop Liftable(string name, Model look, Vector3? grip = null)
    {
        var weight = Prop.Named(name).Looks(look.Glossy()).Body(3, material: SurfaceMaterial.Metal).Grabbable(grip);
        return weight.With(new LiftingDetector { _surfaceMarker = weight.Marker, _yOffsetThreshold = 0.25f });
    }

    /// <summary>So light that the trainer's one push sends it off at 2 m/s.</summary>
    private static Prop Ball(Colour colour)
    {
        var ball = Prop.Named("Reaction ball")
            .Looks(new Model().Add(Sphere(0.045f), colour.Glossy()).Floating())
            .Ball(bounce: 0.7f)
            .Loose(0.08f, InteractionObject.None, SurfaceMaterial.Wood);
        // Set on the body itself, so it has to follow Loose. The drag slows a ball soon after its
        // push, which keeps it near the board.
        ball.Rigidbody.LinearDrag = 1.5f;
        // Tagged also puts the ball's logic on it, which the trainer fetches with Get to fill the
        // pool. Hidden, so that no ball shows before it is shot.
        return ball.Tagged<UngrabableMarker>().Tagged<ReactionBallLogic>().Hidden();
    }
}
