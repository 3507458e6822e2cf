/*
 * Builds the props of a shooting range: a slingshot, a target that topples, a clay duck and a pane
 * of glass. Slingshot makes its fixed post first, hangs the pouch on it, and then gathers the
 * pouch, tomatoes, aim line and marker into one Slingshot component on the post. Target stands
 * alone unless it is given the prop that Slingshot returned, whose component it hands to its
 * activator. The frame, pouch and bands take their places from PouchHeight and HalfFork, so they
 * shift together. The tomatoes, both those shown on the pouch and those in the pool, start out
 * inactive.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A slingshot on a post, and glass to shoot at.</summary>
public static class SlingshotRange
{
    /// <summary>A little above a carrying paw, so that a straight pull shoots slightly upwards.</summary>
    private const float PouchHeight = 0.39f;
    /// <summary>
    /// Half the distance between the fork's tips. The rings and the outer ends of the bands lie at
    /// plus and minus this, so changing it moves them too, but not the lower bends of the tube.
    /// </summary>
    private const float HalfFork = 0.15f;

    /// <summary>A bull's eye on a post, which falls back when that slingshot hits it.</summary>
    public static Prop Target(Prop? slingshot = null, float height = 0.6f)
    {
        // Set back in z so that the post's front, at 0.015, just clears the battens on the back of
        // the face, which reach 0.014.
        var post = Prop.Named("Target post").Looks(Block(0.06f, height, 0.05f).At(z: 0.04f), Palette.Oak).Fixed();
        // The face is centred 0.26 up, which is also its radius, so its lower rim lies on the
        // part's origin. That makes the origin a hinge: turning the part tips the whole disc about
        // its foot. A new radius needs the same new height.
        var face = new Model()
            .Solid(Cylinder(0.26f, 0.025f, sides: 32).Facing().At(y: 0.26f), Palette.Cobalt)
            // Boards, as its back was never painted.
            .Add(Disc(0.25f, sides: 32).Turned(x: 90).At(0, 0.26f, 0.001f), Patterns.Boards(Palette.Honey))
            .Add(Box(0.4f, 0.05f, 0.014f, 0.005f).Row(2, y: 0.24f).At(0, 0.235f, 0.007f), Palette.Oak);
        // Three discs of shrinking radius, each 0.003 nearer the viewer than the last, at z
        // -0.028, -0.031 and -0.034. Without those steps they would share a plane and flicker.
        // Only the middle one is blue, so with the blue rim the rings alternate.
        foreach (var (i, radius) in ((float[])[0.2f, 0.135f, 0.07f]).Index())
            face.Add(
                Disc(radius, sides: 28).Facing().At(0, 0.26f, -0.028f - i * 0.003f),
                i == 1 ? Palette.Cobalt : Palette.China
            );
        // The part goes on top of the post, which puts its hinge at the given height. Without a
        // slingshot the activator gets an empty list; with one, the prop must already carry a
        // Slingshot component, so it has to be the result of that builder.
        var hit = post.Part("Target", face.Floating(), Vector3.Up * height)
            .Tagged<SlingshotTargetTag>()
            .SceneObject.Add(
                new SlingshotActivator { Slingshots = slingshot is null ? [] : [slingshot.Get<Slingshot>()] }
            );

        // The name must match the part above, since the pose finds it by name. The turn stops two
        // degrees short of lying flat.
        var down = Pose.Rest.Turn("Target", x: 88);
        // Down in 0.15, flat for 6, and up again over 0.6, so a target is out of play for 6.75 in
        // all. It ends in the rest pose, which lets the return to Up happen without a jump.
        var fall = new ClipBuilder("Fall").Key(0, Pose.Rest).Then(0.15f, down).Hold(6).Then(0.6f, Pose.Rest).Once();
        var animator = post.Animated(layer =>
        {
            // The trigger leads only from Up to Fall, with no blend, so the board moves at once.
            // Fall has no transition on the trigger, so a hit on a fallen board doesn't restart
            // the clip; the way back to Up needs no trigger.
            var (up, falling) = (layer.State(ClipBuilder.Still("Up", Pose.Rest)), layer.State(fall));
            up.To(falling, 0).OnTrigger("Hit");
            falling.To(up);
        });
        // The string must be the same as in the transition above, or hits would no longer tip the
        // board.
        hit.OnProjectileHit += () => animator.SetTrigger("Hit");
        return post;
    }

    /// <summary>It shoots away from the viewer. The cat takes or hooks the pouch, backs off, and lets go.</summary>
    public static Prop Slingshot()
    {
        // The origin is at the foot, and the fork spreads along x, with Paired giving the second
        // arm. The two blocks without a colour are there to collide and aren't drawn: the lower
        // one ends at 0.33, under the pouch at 0.39, and the slim pair follows the arms up to
        // 0.43.
        var post = Prop.Named("Slingshot")
            .Looks(
                new Model()
                    .Solid(Cone(0.12f, 0.04f, 0.1f), Palette.Concrete)
                    .Solid(Cylinder(0.026f, 0.16f), Palette.Honey)
                    .Add(
                        Tube(
                                [
                                    (0, 0.13f, 0),
                                    (0.07f, 0.19f, 0),
                                    (0.135f, 0.28f, 0),
                                    (HalfFork, PouchHeight + 0.04f, 0),
                                ],
                                0.024f,
                                0.017f
                            )
                            .Paired(),
                        Palette.Honey
                    )
                    // Up to just below the pouch, or the cat would step through.
                    .Solid(Block(0.26f, 0.17f, 0.04f).At(y: 0.16f))
                    .Solid(Block(0.035f, 0.2f, 0.035f).At(HalfFork - 0.005f, 0.23f).Paired())
                    // Wound with twine.
                    .Add(
                        Lathe(
                            [
                                (0.026f, 0.064f),
                                (0.033f, 0.0705f),
                                (0.028f, 0.077f),
                                (0.033f, 0.0835f),
                                (0.028f, 0.09f),
                                (0.033f, 0.0965f),
                                (0.028f, 0.103f),
                                (0.033f, 0.1095f),
                                (0.026f, 0.116f),
                            ],
                            sides: 12
                        ),
                        Palette.Linen
                    )
                    .Add(Torus(0.019f, 0.007f, sides: 8).At(HalfFork, PouchHeight).Paired(), Palette.Tomato)
            )
            .Fixed();
        // Made before the component, which needs the pouch's transform and marker, and on which
        // the two charge tomatoes are hung.
        var pouch = Pouch(post);
        // Goes to both HitLayers and _layerMask, so that the two can't disagree about what stops a
        // shot.
        var targets = GameLayers.Scenery.With(GameLayers.Dynamic, GameLayers.Character);
        // The trail's 61 points bound 60 segments of 1/60, which add up to 1; change the count and
        // the segment length together to keep that reach. The pool holds three separate tomatoes,
        // and the two charge visuals sit 0.046 before and behind the pouch's middle.
        return post.With(
            new Slingshot
            {
                ReleaseTarget = post.Point("Between the forks", Vector3.Up * PouchHeight),
                SlingTarget = pouch.Transform,
                SlingSurface = pouch.Marker,
                ChargeVisualFront = Tomato(pouch, new(0, 0.02f, 0.046f)),
                ChargeVisualBack = Tomato(pouch, new(0, 0.02f, -0.046f)),
                ProjectilesPool = [Projectile(post), Projectile(post), Projectile(post)],
                HitParticle = post.Burst("Hit", ParticleLook.Drop, Palette.Tomato, count: 14, speed: 0.8f, size: 0.09f),
                // The further the pull, the flatter the shot: so it comes out level with a target from anywhere.
                DistanceMax = 1,
                _slipDistance = 2,
                Velocity = 24,
                HitLayers = targets,
                _layerMask = targets,
                LineRenderer = AimLine(post),
                TrailPointsCount = 61,
                TrailSegmentLength = 1f / 60,
                skipRaycastChecksCount = 2,
                hitFx = AimMarker(post),
                hitFxOffset = 0.01f,
            }
        );
    }

    /// <summary>A clay duck, side on. Its pieces shrink away, so that a range stays tidy.</summary>
    public static Prop ClayDuck()
    {
        // The tail's lift is 5x², so it is nothing at the middle, where it also starts without a
        // crease, and 0.05 at the tail end, x = -0.1. Collision uses one plain box instead of the
        // rounded shapes.
        var duck = Prop.Named("Clay duck")
            .Looks(
                new Model()
                    .Add(
                        Blob(0.2f, 0.13f, 0.09f, 0.1f, sides: 18)
                            // Its tail is up.
                            .Warped(at => at + Vector3.Up * (at.X < 0 ? 5 * at.X * at.X : 0))
                            .At(y: 0.065f),
                        Palette.Lemon
                    )
                    .Add(Sphere(0.048f, sides: 14).At(0.06f, 0.16f), Palette.Lemon)
                    .Add(
                        Cone(0.02f, 0.05f, sides: 10).Scaled(1, 1, 0.8f).Turned(z: -90).At(0.1f, 0.155f),
                        Palette.Orange
                    )
                    .Add(Sphere(0.007f, sides: 8).Row(2, z: 0.08f).At(0.083f, 0.175f), Palette.Ink)
                    .Add(ClayWings(0.1f, apart: 0.066f).At(-0.012f, 0.066f), Palette.Tomato)
                    .Solid(Block(0.2f, 0.2f, 0.08f))
            )
            .Body(0.8f, InteractionObject.Figure, SurfaceMaterial.Stone)
            .Grabbable()
            .Breaks(into: 4, inside: Palette.Terracotta, wall: 0.006f);
        // Breaks has to come first, as it makes the pieces that this loop goes through. Each piece
        // gets its own component, with a delay of 1.5 before it shrinks.
        foreach (var piece in duck.Pieces)
            piece.With(new SlingshotTargetAimPart { scaleDownDelay = 1.5f });
        return duck.Tagged<SlingshotBreaker>().Tagged<SlingShotBreakableSound>();
    }

    /// <summary>One on each side, turned up towards the tail as that is.</summary>
    private static Shape ClayWings(float length, float apart) =>
        Blob(length, length * 0.6f, 0.034f, sides: 10)
            .Warped(at =>
            {
                // How far back along the wing a point lies: 0 at a tenth of the length ahead of
                // the middle, 1 at the rear tip. At x = -0.02 on a wing 0.1 long it is 0.5.
                var back = Scalar.InverseLerp(0.1f, -0.5f, at.X / length);
                // Towards the rear the wing thins to half its height and rises by a fifth of its
                // length. Squaring keeps the rise gentle at first: halfway back it is 0.005, at
                // the tip 0.02.
                return new(at.X, at.Y * (1 - 0.5f * back) + back * back * length * 0.2f, at.Z);
            })
            .Row(2, z: apart);

    /// <summary>The glass alone.</summary>
    internal static Prop Pane(float width, float height) =>
        Prop.Named("Glass pane")
            .Looks(new Model().Solid(Block(width, height, 0.012f), Palette.SkyBlue.Glass(0.45f)).Floating())
            .Fixed(SurfaceMaterial.Glass, InteractionObject.Glass)
            .Unmerged()
            .Breaks(into: 8, atSpeed: 2.5f, inside: Palette.Frost.WithAlpha(0.7f), by: PartingType.BreakFromAnySurface)
            .Tagged<SlingshotBreaker>();

    /// <summary>
    /// Hangs in the fork on springs alone: every axis of the joint is free, so the drives are what
    /// bring it home. Gravity is off, or a mass of 0.3 on a spring of 30 would sag by about 0.1.
    /// </summary>
    private static Prop Pouch(Prop post)
    {
        var pouch = post.Part(
                "Pouch",
                new Model().Add(Blob(0.1f, 0.06f, 0.016f, 0.4f), Palette.Walnut).Floating(),
                Vector3.Up * PouchHeight
            )
            .With(new SphereCollider { Radius = 0.04f })
            .AsHandle()
            .With(new Rigidbody { Mass = 0.3f, UsesGravity = false })
            // Damped enough never to overtake its own shot.
            .With(
                new SixAxisJoint
                {
                    LinearMotion = AxisMotion.Free,
                    AngularMotion = AxisMotion.Free,
                    LinearDrive = new(30, 4),
                    UsesSlerpDrive = true,
                    SlerpDrive = new(200, 25, IgnoresMass: true),
                }
            )
            .Grabbable()
            .Tagged<SlingshotPouch>();
        // Has to follow Grabbable, which adds the component that is fetched here.
        pouch.Get<GrabbableObject>().overlayLayerOnGrab = false;
        // Each band runs from a fork tip to a point that belongs to the pouch, so its inner end
        // follows the pouch as it is pulled. At rest a band spans 0.15 - 0.04 = 0.11.
        foreach (var side in (int[])[-1, 1])
            post.Cord(
                new(side * HalfFork, PouchHeight, 0),
                pouch.Point("Band end", Vector3.Right * side * 0.04f),
                0.006f,
                Palette.Tomato
            );
        return pouch;
    }

    /// <summary>
    /// Inactive from the start, so whoever holds the result must switch it on. Without a place it
    /// sits at its parent's origin, which for a pooled one is the foot of the post.
    /// </summary>
    private static SceneObject Tomato(Prop parent, Vector3 at = default)
    {
        SceneObject tomato = parent.Part("Tomato", Crop.Tomato.Fruit, at);
        tomato.SetActive(false);
        return tomato;
    }

    private static SlingshotProjectile Projectile(Prop post)
    {
        var tomato = Tomato(post);
        // The speedometer is added while the initialiser runs, so it is on the tomato before the
        // projectile that refers to it. Each call makes a new pair, and pooled shots don't share a
        // speed.
        return tomato.Add(new SlingshotProjectile { ProjectileSpeedometer = tomato.Add<Speedometer>() });
    }

    /// <summary>
    /// Starts disabled, and widens tenfold from its start to its far end. The material is fetched
    /// by name, so slingshots share it, and a change to it shows on all their lines.
    /// </summary>
    private static LineRenderer AimLine(Prop post) =>
        post.Point("Aim line")
            .SceneObject.Add(
                new LineRenderer
                {
                    SharedMaterial = Materials.Get(
                        "Aim line",
                        () => new Material(Shader.Load(typeof(SlingshotRange), "AimLine.glsl"))
                    ),
                    StartWidth = 0.008f,
                    EndWidth = 0.08f,
                    Colour = Palette.Lemon,
                    Enabled = false,
                }
            );

    /// <summary>
    /// The glowing ring and ball are what is seen. The particle system on the same object is what
    /// the slingshot's hitFx holds, and it doesn't start by itself.
    /// </summary>
    private static ParticleSystem AimMarker(Prop post) =>
        post.Part(
                "Aim marker",
                new Model()
                    .Add(Torus(0.12f, 0.018f).Facing(), Palette.Tomato.Glowing())
                    .Add(Sphere(0.03f), Palette.Tomato.Glowing())
                    .Floating()
            )
            .SceneObject.Add(new ParticleSystem { PlaysOnEnable = false });
}
