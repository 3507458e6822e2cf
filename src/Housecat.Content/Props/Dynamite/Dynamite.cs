/*
 * Builds a stick of dynamite with a burning wick, and a crate that holds a row of them. Stick puts
 * the collider and body on the root and the looks on a child part, with the wick under that. One
 * blast effect is shared by the Breakable and the DynamiteLogic, which also gets the wick's points
 * and its spark. Crate makes its sticks through Stick and passes their DynamiteLogic components to
 * a DynamiteBoxLogic.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Dynamite;
using Housecat.Game.Props.Sockets;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

/// <summary>Sticks of dynamite, and the crate that refills with them.</summary>
public static class Dynamite
{
    private const float Length = 0.16f;
    private const float Radius = 0.022f;
    /// <summary>
    /// The wick's height, not its length along the curve. It shapes the tube, the points given to
    /// the logic and the shader's length, so change it here only.
    /// </summary>
    private const float WickLength = 0.07f;

    /// <param name="fits">The sockets that take it, if any.</param>
    public static Prop Stick(SocketCategory? fits = null)
    {
        var stick = Prop.Named("Dynamite");
        // The two paper bands are 0.001 wider than the stick, or they would vanish inside it. The
        // row is centred, so they sit around y 0.035 and 0.125.
        var visual = stick.Part(
            "Stick",
            new Model()
                .Add(Shapes.Cylinder(Radius, Length, round: 0.006f), Palette.Tomato)
                .Add(
                    Shapes.Cylinder(Radius + 0.001f, 0.018f).At(y: Length / 2 - 0.009f).Row(2, y: 0.09f),
                    Palette.Butter
                )
                .Add(Shapes.Cylinder(Radius * 0.7f, 0.004f).At(y: Length), Palette.Cardboard)
        );
        // The box covers the stick alone; the wick above it has no collider.
        stick
            .With(new BoxCollider { Centre = Vector3.Up * Length / 2, Size = new(Radius * 2, Length, Radius * 2) })
            .Body(mass: 0.5f, InteractionObject.WoodSmall)
            .Grabbable();

        var blast = Blast(stick);
        // Collisions are ruled out as a cause of breaking, so a dropped stick stays whole. The
        // logic gets this same component.
        var breakable = new Breakable
        {
            _rigidbody = stick.Rigidbody,
            _breakParticles = blast,
            _canBeBrokenFromCollision = false,
        };
        // Measured from the wick's root. The tube and the logic's points both use them, so the
        // points lie on the visible wick.
        var (tip, bend) = (new Vector3(0.025f, WickLength, 0), new Vector3(0.004f, WickLength / 2, 0));
        var wick = visual.Part(
            "Wick",
            new Model()
                .Add(Shapes.Tube([Vector3.Zero, bend, tip], _ => 0.0035f), new Finish(WickMaterial, Palette.Linen))
                .Floating(),
            Vector3.Up * Length
        );
        // Without a category no Socketable is added and the field stays null. The three wick
        // points run from the free tip to the root.
        return stick
            .With(breakable)
            .With(
                new DynamiteLogic
                {
                    _surfaceMarker = stick.Marker,
                    _breakable = breakable,
                    _socketable = fits is { } category
                        ? stick.SceneObject.Add(new Socketable { _category = category })
                        : null,
                    _dynamiteVisual = visual.Transform,
                    _dynamiteRenderer = visual.Renderer,
                    _dynamiteArea = stick
                        .Point("Blast area")
                        .SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere }),
                    _dynamiteAgent = stick.Get<DistanceCheckAgent>(),
                    _explosionForce = 450,
                    _explosionFX = blast,
                    _fireFX = Spark(wick, tip),
                    _firstPoint = wick.Point("Wick tip", tip),
                    _secondPoint = wick.Point("Wick bend", bend),
                    _thirdPoint = wick.Point("Wick root"),
                    _wick = wick.Renderer,
                }
            );
    }

    /// <summary>Holds up to four sticks in a row.</summary>
    public static Prop Crate(int sticks = 3, SocketCategory? fits = null)
    {
        var crate = Prop.Named("Dynamite crate")
            .Looks(
                new Model()
                    .Solid(Shapes.Box(0.32f, 0.02f, 0.16f, 0.005f), Palette.Oak)
                    .Solid(Shapes.Box(0.34f, 0.085f, 0.016f, 0.005f).Row(2, z: 0.164f), Palette.Pine)
                    .Solid(Shapes.Box(0.02f, 0.095f, 0.19f, 0.005f).At(x: 0.165f).Paired(), Palette.Honey)
                    .Add(
                        Shapes.Extrusion(Contours.Star(0.034f, 0.018f, 8), 0.004f).At(0, 0.045f, -0.091f),
                        Palette.Tomato
                    )
                    .Add(
                        Shapes.Extrusion(Contours.Star(0.018f, 0.009f, 8), 0.004f).At(0, 0.045f, -0.093f),
                        Palette.Lemon
                    )
            )
            .Fixed();
        // Centred on the crate: three sticks stand at x -0.075, 0 and 0.075. Four reach 0.1125
        // plus their radius, about 0.135, inside the end boards at 0.155; a fifth would run into
        // them.
        var row = Enumerable
            .Range(0, sticks)
            .Select(i => Stick(fits).Under(crate, new((i - (sticks - 1) / 2f) * 0.075f, 0.021f, 0)));
        // The row is lazy, and the sticks are built as it is spread here. Going through it a
        // second time would build another set in the crate.
        return crate.With(new DynamiteBoxLogic { _dynamites = [.. row.Select(stick => stick.Get<DynamiteLogic>())] });
    }

    private static Material WickMaterial =>
        Materials.Get(
            "Wick",
            () =>
            {
                var material = new Material(Shader.Load(typeof(Dynamite), "Wick.glsl"));
                // The wick leans, so it is longer than it is high: root to tip is about 0.074 in a
                // straight line, against a height of 0.07.
                material.SetFloat("_WickLength", WickLength + 0.005f);
                return material;
            }
        );

    /// <summary>
    /// Smoke and paper hang under the fire, so the one system returned leads to the whole blast.
    /// Negative gravity lets the smoke rise while the paper falls.
    /// </summary>
    private static ParticleSystem Blast(Prop stick)
    {
        var fire = stick.Burst(
            "Blast",
            ParticleLook.Puff,
            new Gradient(Palette.Lemon, Palette.Tomato),
            count: 26,
            speed: 2.6f,
            size: 0.36f
        );
        Prop blast = fire.SceneObject;
        blast.Burst("Smoke", ParticleLook.Puff, Palette.Concrete, count: 12, speed: 1.6f, size: 0.3f, gravity: -0.3f);
        blast.Burst("Paper", ParticleLook.Chip, Palette.Tomato, count: 30, speed: 6, size: 0.035f, gravity: 0.6f);
        return fire;
    }

    /// <summary>
    /// Turns a burst into a steady stream: 50 a second, each living 0.25, leaves about a dozen
    /// alive at once. It is left inactive but plays when enabled, so activating the returned
    /// transform's object lights it.
    /// </summary>
    private static Transform Spark(Prop wick, Vector3 tip)
    {
        var spark = wick.Burst(
            "Spark",
            ParticleLook.Star,
            new Gradient(Palette.Lemon, Palette.Orange),
            count: 1,
            speed: 0.5f,
            size: 0.03f
        );
        (spark.PlaysOnEnable, spark.IsLooping, spark.RateOverTime, spark.StartLifetime) = (true, true, 50, 0.25f);
        spark.Transform.LocalPosition = tip;
        spark.SceneObject.SetActive(false);
        return spark.Transform;
    }
}
