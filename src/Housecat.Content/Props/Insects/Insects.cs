/*
 * Builds two insect props from parts and hands their movement to game components. The hive is a
 * fixed stand that carries the hive body, an anchor point and the bees; BeeAnimator on the stand
 * gets them all, and BeeHive on the body refers to that animator. For the beetle the root is only
 * a frame for the path, and the bug is a part under it with the physics. Points and parts are made
 * before the components, whose initialisers take references to them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Insects;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Bees and beetles.</summary>
public static class Insects
{
    /// <summary>A straw hive on a stool. Swipe it, or hit it with something, and the bees come for the cat.</summary>
    public static Prop Beehive(int bees = 5)
    {
        // Height of the stool's top. The seat is 0.03 thick and starts at 0.17, the legs are 0.17
        // long and the hive stands at 0.2, so all three follow this number.
        const float Stool = 0.2f;
        var stand = Prop.Named("Beehive")
            .Looks(
                new Model()
                    .Solid(Box(0.42f, 0.03f, 0.42f).At(y: Stool - 0.03f), Patterns.Wood(Palette.Oak))
                    .Solid(Box(0.04f, Stool - 0.03f, 0.04f).AtCorners(0.16f, 0.16f), Patterns.Wood(Palette.Walnut))
            )
            .Fixed();
        var straw = new Model()
            .Add(Blob(0.08f, 0.09f, 0.03f, sides: 18).At(0, 0.05f, -0.18f), Palette.Ink)
            .Add(Sphere(0.05f).Mapped(uv => uv * new Vector2(3, 1)).At(y: 0.3f), Straw(0));
        // Five coils, 0.06 apart, at heights from 0.035 to 0.275. Their tubes have a radius of
        // 0.037, so neighbours overlap by 0.014 and leave no gap between them.
        foreach (var (i, radius) in ((float[])[0.15f, 0.155f, 0.145f, 0.12f, 0.075f]).Index())
            straw.Add(
                Torus(radius, 0.037f, sides: 22).Mapped(uv => uv * new Vector2(8, 2)).At(y: 0.035f + i * 0.06f),
                Straw(i)
            );
        var hive = stand
            .Part("Hive", new Model().Solid(Block(0.32f, 0.3f, 0.32f)), Vector3.Up * Stool)
            .Fixed(SurfaceMaterial.Fabric)
            .Tagged<HiveTargetTag>();
        // At 0.75 above the floor and 0.1 in front of the hive's middle. Two points start here:
        // the bees and the animator share the first as Target, and the second is HiveTarget, so
        // moving one leaves the other where it was.
        var home = new Vector3(0, Stool + 0.55f, -0.1f);
        var anchor = stand.Point("Swarm", home);
        // The spread builds the bees at once, so they exist before the animator is added to the
        // stand. Zero bees give an empty list.
        var swarm = new BeeAnimator
        {
            Target = anchor,
            HiveTarget = stand.Point("Home", home),
            Visual = hive.Part("Straw", straw).Transform,
            Bees = [.. Enumerable.Range(0, bees).Select(i => Bee(stand, anchor, i))],
            PositionCurve = Curve.EaseInOut(0, 0, 1, 1),
            AmplitudeCurve = Curve.Smooth((0, 1), (0.4f, 1.8f), (1, 0.8f)),
            FrequencyCurve = Curve.Constant(1),
        };
        hive.With(new BeeHive { _swarm = swarm });
        return stand.With(swarm);

        // Coils 0, 2 and 4 are mustard, 1 and 3 honey. The knob asks for coil 0 and so matches the
        // top coil.
        static Finish Straw(int coil) => Patterns.Yarn(coil % 2 == 0 ? Palette.Mustard : Palette.Honey);
    }

    /// <summary>It runs round the origin until it is picked up. Squeezing bursts it.</summary>
    public static Prop Beetle(float radius = 0.3f)
    {
        // The corners of the path are points of this root and not of the bug, so the path doesn't
        // travel with the bug.
        var trail = Prop.Named("Beetle's round");
        var bug = trail.Part(
            "Beetle",
            new Model()
                .Add(
                    Tube([(0.015f, 0.014f, 0), (0.045f, 0.02f, 0), (0.056f, 0, 0)], 0.003f, steps: 1, sides: 4)
                        .Paired()
                        .Row(3, z: 0.022f),
                    Palette.Ink
                )
                .Add(Sphere(0.017f).At(0, 0.018f, 0.046f), Palette.Ink)
                .Add(Sphere(0.006f).At(0.009f, 0.026f, 0.058f).Paired(), Palette.China)
                .Add(
                    Rod(new(0.005f, 0.03f, 0.052f), new(0.02f, 0.05f, 0.075f), 0.0015f, sides: 4).Paired(),
                    Palette.Ink
                )
                .Solid(Block(0.07f, 0.04f, 0.1f))
                .Glossy()
        );
        var shell = new Model()
            .Add(Blob(0.072f, 0.042f, 0.09f).At(y: 0.022f), Palette.Tomato)
            .Add(
                Blob(0.014f, 0.008f, 0.014f, sides: 8).Turned(z: -25).At(0.017f, 0.037f).Paired().Row(2, z: 0.032f),
                Palette.Ink
            )
            .Glossy();
        // Scaling about the origin halves the height but keeps the shell on the ground. Only the
        // shell has this morph; the legs, head and feelers belong to the bug's own model.
        var squashing = bug.Morphing("Shell", shell, ("Squash", point => point * new Vector3(1.5f, 0.5f, 1.2f)));
        // A kinematic body isn't moved by forces or gravity, which leaves its place to code for as
        // long as the flag is set.
        bug.Body(mass: 0.5f, InteractionObject.Bug).Grabbable().Rigidbody.IsKinematic = true;
        bug.Get<ObjectActivityController>().IsCatPresensDependent = false;
        // Six corners, 60 degrees apart, lie in turn at the full radius and at 0.7 of it: 0.3 and
        // 0.21 by default. The duration grows in step with the radius, as the path's length does,
        // and is 7.5 by default.
        bug.With(
            new BugLogic
            {
                _renderer = squashing,
                _surfaceMarker = bug.Marker,
                _activityController = bug.Get<ObjectActivityController>(),
                _speedometer = bug.Get<Speedometer>(),
                _smashFX = bug.Burst(
                    "Goo",
                    ParticleLook.Drop,
                    Palette.SpringGreen,
                    count: 26,
                    speed: 1.6f,
                    size: 0.025f,
                    gravity: 0.7f
                ),
                _duration = radius * 25,
                _pathPoints =
                [
                    .. Enumerable
                        .Range(0, 6)
                        .Select(i =>
                            trail.Point(
                                "Corner",
                                Quaternion.Euler(0, i * 60, 0) * Vector3.Forward * radius * (1 - i % 2 * 0.3f)
                            )
                        ),
                ],
            }
        );
        return trail;
    }

    private static InsectFly Bee(Prop stand, Transform anchor, int index)
    {
        var look = new Model()
            .Add(Blob(0.036f, 0.034f, 0.056f, sides: 16), Palette.SafetyYellow)
            .Add(Torus(0.015f, 0.004f, sides: 16).Row(2, y: 0.018f).Facing(), Palette.Ink)
            .Add(Sphere(0.013f, sides: 14).At(z: 0.028f), Palette.Ink.Lighter(0.06f))
            .Add(Sphere(0.0052f, sides: 10).At(0.0062f, 0.003f, 0.0375f).Paired(), Palette.China)
            .Add(Sphere(0.0028f, sides: 8).At(0.0068f, 0.0035f, 0.0412f).Paired(), Palette.Ink)
            .Add(
                Tube([(0.004f, 0.01f, 0.032f), (0.007f, 0.02f, 0.038f), (0.012f, 0.023f, 0.046f)], 0.0012f, sides: 4)
                    .Paired(),
                Palette.Ink
            )
            .Floating();
        // The anchor is a point of the same stand, so its local position can be used as it is.
        // Five bees start in a row centred on it, from -0.14 to 0.14.
        var bee = stand
            .Part("Bee", look, anchor.LocalPosition + Vector3.Right * (index - 2) * 0.07f)
            .OnLayer(GameLayers.Dynamic);
        // The buzz clip finds this part by the name "Wings", so the two strings must agree.
        bee.Part(
            "Wings",
            new Model()
                .Add(
                    Blob(0.04f, 0.0025f, 0.021f, sides: 14).Turned(y: 14, z: 30).At(0.02f, 0.012f, 0.004f).Paired(),
                    Palette.Frost
                )
                .Add(
                    Blob(0.028f, 0.002f, 0.015f, sides: 12).Turned(y: -22, z: 22).At(0.015f, 0.009f, -0.01f).Paired(),
                    Palette.Frost.Darker(0.06f)
                )
                .Floating(),
            Vector3.Up * 0.012f
        );
        // The body, collider and animator are created while the initialiser runs, so they are
        // there before InsectFly is added. Each index adds 0.31 to all three frequencies, which
        // keeps the bees out of step: bee 0 has 2.1, 2.9 and 1.6, bee 1 has 2.41, 3.21 and 1.91.
        return bee.SceneObject.Add(
            new InsectFly
            {
                Rigidbody = bee.SceneObject.Add(new Rigidbody { Mass = 0.5f, UsesGravity = false }),
                Collider = bee.SceneObject.Add(new SphereCollider { Radius = 0.02f }),
                Animator = bee.Animated(layer =>
                    layer.State(new ClipBuilder("Buzz").Sway(Pose.Rest.Scale("Wings", 1, 1.9f, 1)).Loop(0.08f))
                ),
                Target = anchor,
                MovementFrequency = new Vector3(2.1f, 2.9f, 1.6f) + new Vector3(index * 0.31f),
                MovementAmplitude = new(0.25f, 0.1f, 0.25f),
                AngularForcePower = 6,
                P = 600,
                D = 200,
            }
        );
    }
}
