/*
 * Builds a snowdrift that gives snowballs, and a snowman to throw them at. Snowdrift draws the
 * heap, lets AsSnow make it a snow surface, and lays out all that rubbing and throwing will need
 * in advance: hidden balls, puffs and trails. AsSnow stands apart so that other heaps can be snow
 * too, but it makes no balls, which is why they need a drift in the scene. The snowman is fixed,
 * and its head is a separate body on a joint that breaks. The two share little but the Snow colour
 * and the tag that marks what snowballs aim at.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Snow;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Snow and ice.</summary>
public static partial class SnowAndIce
{
    /// <summary>
    /// The width of a full ball, not its radius: the collider takes half of it, and the drawn ball
    /// is scaled by it. AsSnow also looks for a ball within one and a half times this.
    /// </summary>
    private const float BallSize = 0.1f;

    /// <summary>Metres a second, slow enough to be watched.</summary>
    private const float GrowthSpeed = 0.12f;
    private static readonly Colour Snow = new(0.96f, 0.98f, 1f);

    /// <summary>
    /// One to a scene. Hold the right button on it and rub to make a snowball; then let go, pick it up and throw it.
    /// </summary>
    public static Prop Snowdrift(float width = 1.2f, float depth = 0.8f)
    {
        // Both the drawn drift and its solid block use this, so paws rest near the surface that is
        // seen. The colour turns fully to Snow at 0.6 of it.
        const float Height = 0.04f;
        var snow = Prop.Named("Snow");
        // The sheet's corners are mapped from -1 to 1 before they reach Drifted. The drawn snow
        // reaches 0.6 of the width to each side and the solid block only 0.5, so the thin rim has
        // nothing to step on.
        snow.Part(
                "Snowdrift",
                new Model()
                    .Add(
                        Sheet(32, 22, (u, v) => Drifted(u * 2 - 1, v * 2 - 1, new(width * 0.6f, Height, depth * 0.6f))),
                        at => Colour.Lerp(Palette.Frost.Darker(0.06f), Snow, Scalar.InverseLerp(0, Height * 0.6f, at.Y))
                    )
                    .Add(Blob(width * 0.4f, 0.24f, 0.24f).Lumpy(0.1f).Row(3, x: width * 0.3f).At(z: depth * 0.5f), Snow)
                    .Add(Crumbs(width * 1.2f, depth * 1.2f), Snow)
                    .Solid(Block(width, Height, depth))
                    .Floating()
            )
            .AsSnow();
        // Both hang from the root beside the heap, not under it, so whatever moves the heap leaves
        // them where they are.
        var (balls, puffs) = (snow.Holder("Snowballs"), snow.Holder("Puffs"));
        // The eight balls are built here and now, each hidden, and the pool starts with its full
        // stock.
        balls.With(new SnowballPool { snowBalls = [.. Enumerable.Range(0, 8).Select(_ => Snowball(balls))] });
        puffs.With(new SnowballFxPool { killFxes = [.. Enumerable.Range(0, 3).Select(_ => Puff(puffs))] });
        return snow.With(new SnowLogic { snowParticles = [Trail(snow), Trail(snow)] });
    }

    /// <summary>Gives snowballs, in a scene with a <see cref="Snowdrift"/>.</summary>
    internal static Prop AsSnow(this Prop heap) =>
        heap.Fixed(SurfaceMaterial.Fabric, InteractionObject.Snow)
            .Unmerged()
            .With(
                new SnowCover
                {
                    showPoint = heap.Point("Shown"),
                    hidePoint = heap.Point("Hidden", Vector3.Down * 0.25f),
                    detectNotCreatedBallRadius = BallSize * 1.5f,
                    showHideSpeed = GrowthSpeed,
                }
            );

    /// <summary>What has rolled off a heap that is so wide and deep, and lies about its edge.</summary>
    internal static Shape Crumbs(float width, float depth)
    {
        const int Count = 34;
        // A fixed seed, so a heap looks the same each time. Each crumb draws its reach, turn and
        // size in that order; one more draw in between would rearrange all that follow.
        var random = new SeededRandom(5);
        return Dome(0.012f, sides: 6)
            .Scaled(1, 0.8f, 1)
            .Copied([
                .. Enumerable
                    .Range(0, Count)
                    .Select(i =>
                    {
                        // Spaced evenly round the circle. The argument counts half turns, so crumb
                        // 17 of 34 gets 1 and lies opposite the first.
                        var (sin, cos) = float.SinCosPi(2f * i / Count);
                        // A share of the whole width, so 0.5 is right on the edge and crumbs fall
                        // a little inside or outside it. Snowdrift's default width gives 0.68 to
                        // 0.81 from the middle.
                        var reach = random.Range(0.47f, 0.56f);
                        // Sunk by a millimetre so that no gap shows underneath, and turned only
                        // about the upright axis so that the flat side stays down.
                        return Matrix4x4.TRS(
                            new Vector3(sin * width * reach, -0.001f, cos * depth * reach),
                            Quaternion.Euler(0, random.Range(0f, 360f), 0),
                            new Vector3(random.Range(0.4f, 1.5f))
                        );
                    }),
            ]);
    }

    /// <summary>Blown into waves, and thinning out to a ragged edge.</summary>
    private static Vector3 Drifted(float x, float z, Vector3 size)
    {
        // The edge value is 0 in the middle and 1 along the whole border of the square sheet,
        // corners included, so the later steps can thin the snow evenly all round.
        var (turn, edge) = (MathF.Atan2(z, x), MathF.Max(MathF.Abs(x), MathF.Abs(z)));
        // Pulls the square into a rounded one. The middle of a side keeps its 1, while the corner
        // (1, 1) comes in to about 0.84. The floor of 0.001 avoids dividing zero by zero at the
        // centre.
        var round = edge / MathF.Max(MathF.Pow(MathF.Pow(x, 4) + MathF.Pow(z, 4), 0.25f), 0.001f);
        // Multiplied by edge, so the raggedness grows outwards and the middle stays smooth; at the
        // rim the factor lies between 0.87 and 1.03. Both waves fit a whole number of times round
        // the circle, or a step would show where the angle wraps.
        var ragged = round * (0.95f + (0.05f * MathF.Sin(turn * 7 + 1) + 0.03f * MathF.Sin(turn * 12)) * edge);
        // Swells the height to between 0.7 and 1.3 of its normal value. The sine inside a sine
        // bends the crests, so they don't run in straight lines.
        var wave = 1 + 0.2f * MathF.Sin(x * 6 + 1.5f * MathF.Sin(z * 4)) + 0.1f * MathF.Sin(z * 11 + x * 3);
        // The fifth power keeps the drift nearly full height until close to the rim: 0.97 of it at
        // an edge value of 0.5, 0.41 at 0.9, and none at 1. The last term sinks the rim 9 mm below
        // the ground, so its border is hidden.
        return new(x * ragged * size.X, size.Y * wave * (1 - MathF.Pow(edge, 5)) - 0.009f * edge, z * ragged * size.Z);
    }

    /// <summary>A target for snowballs.</summary>
    public static Prop Snowman()
    {
        // Faces -z. The lower ball dips 0.03 under the ground to stand flat, and the balls overlap
        // so that no gap shows between them.
        var snowman = Prop.Named("Snowman")
            .Looks(
                new Model()
                    .Solid(Sphere(0.2f).At(y: 0.17f), Snow)
                    .Solid(Sphere(0.15f).At(y: 0.44f), Snow)
                    .Add(Sphere(0.014f).Row(2, y: 0.07f).At(0, 0.45f, -0.143f), Palette.Ink)
                    .Add(Torus(0.095f, 0.026f).At(y: 0.57f), Palette.Tomato)
                    .Add(
                        Tube([(0.12f, 0.47f, 0), (0.25f, 0.53f, 0), (0.33f, 0.63f, 0)], 0.01f, 0.005f).Paired(),
                        Palette.Walnut
                    )
            )
            .Fixed(SurfaceMaterial.Fabric)
            .Tagged<SnowmanPart>()
            .Tagged<SnowballsAimTag>();
        GiveHead(snowman);
        return snowman;
    }

    /// <summary>One swipe takes it off.</summary>
    private static void GiveHead(Prop snowman)
    {
        // The force it takes beyond the head's own weight. Without the weight added in below, a
        // heavier head could fall off by itself.
        const float Stuck = 10;
        // Used for both the part and its joint, so the head starts exactly where the joint holds
        // it and isn't under strain.
        var at = Vector3.Up * 0.66f;
        var head = snowman
            .Part(
                "Snowman's head",
                new Model()
                    .Solid(Sphere(0.11f), Snow)
                    .Add(Cone(0.02f, 0.11f).Facing().At(0, 0, -0.1f), Palette.Orange)
                    .Add(Sphere(0.013f).At(0.04f, 0.04f, -0.093f).Paired(), Palette.Ink)
                    .Add(Cone(0.085f, 0.11f, 0.065f).Turned(z: 10).At(y: 0.08f), Palette.Cobalt),
                at
            )
            .Body(mass: 0.9f, InteractionObject.Snow, SurfaceMaterial.Fabric)
            .Grabbable()
            .Breaks(into: 5, inside: Snow)
            .Tagged<SnowmanPart>()
            .Tagged<SnowballsAimTag>();
        // Comes after Body, as it reads the head's mass: 0.9 * 9.81 + 10 makes it break at about
        // 18.8.
        snowman.Hold(
            head,
            at,
            new SixAxisJoint
            {
                LinearMotion = AxisMotion.Locked,
                AngularMotion = AxisMotion.Locked,
                BreakForce = head.Rigidbody.Mass * 9.81f + Stuck,
            }
        );
    }

    /// <summary>
    /// The collider and body sit on the root and the drawn ball on a child, so SnowBall can scale
    /// the look through scaleBall without changing what collides.
    /// </summary>
    private static SnowBall Snowball(Prop pool)
    {
        var ball = pool.Holder("Snowball").With(new SphereCollider { Radius = BallSize / 2 });
        // Modelled 1 across, so that the child's scale is the ball's width in metres. The shade
        // runs from frost underneath to Snow near the top.
        var look = ball.Part(
            "Ball",
            new Model()
                .Add(Sphere(0.5f, sides: 16).Lumpy(0.08f), at => Colour.Lerp(Palette.Frost, Snow, at.Y + 0.6f))
                .Floating()
        );
        look.Transform.LocalScale = new Vector3(BallSize);
        // Kinematic and hidden until it is used, so a ball waiting in the pool neither falls nor
        // gets pushed about.
        ball.OnLayer(GameLayers.Dynamic)
            .With(
                new Rigidbody
                {
                    Mass = 0.3f,
                    AngularDrag = 6,
                    IsKinematic = true,
                }
            )
            .Tagged<Speedometer>()
            .With(
                new SurfaceMarker
                {
                    InteractionObject = InteractionObject.Snowball,
                    SurfaceMaterial = SurfaceMaterial.Fabric,
                    CanBeMouthGrabbed = false,
                }
            )
            .Tagged<AudioPlayerDynamic>()
            .Tagged<DistanceCheckAgent>()
            .Grabbable(grip: new(0, -0.02f, -0.03f))
            .Hidden();
        return ball.SceneObject.Add(new SnowBall { scaleBall = look.Transform });
    }

    private static ParticleSystem Puff(Prop pool)
    {
        // The shape and drag are replaced after Burst has set up the rest: the flecks leave a half
        // dome of 0.1, and with no drag only gravity bends their flight.
        var puff = pool.Burst("Puff", ParticleLook.Puff, Snow, count: 30, speed: 1, size: 0.07f, gravity: 0.25f);
        (puff.Shape, puff.Drag) = (EmitterShape.Hemisphere(0.1f), 0);
        return puff;
    }

    private static ParticleSystem Trail(Prop snow)
    {
        // A rate of 0 means that it gives off nothing by itself, though it plays from the start.
        // It stays ready, and particles show once something asks for them; SnowLogic holds both
        // trails.
        var trail = snow.Plume(
            "Trail",
            ParticleLook.Puff,
            Palette.Frost,
            default,
            rate: 0,
            speed: 0.03f,
            size: 0.025f,
            life: 2,
            width: 0.04f
        );
        trail.PlaysOnEnable = true;
        return trail;
    }
}
