/*
 * Builds ice that comes loose or melts: a row of icicles, and a hollow block with room for a
 * prisoner. Each icicle is a body of its own, locked to the row by a joint that its Icicle
 * component holds, and the row keeps one pool of splinters for them all. The block splits its work
 * between parts: lumpy glass and a puddle that one clip reshapes, and undrawn walls that collide.
 * Cloud gives the whiteness of the ice from position alone, and both its colour and its opacity
 * rest on that. The Snow colour and GrowthSpeed are shared with the snow half of the class.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Snow;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

// Ice, which hangs, melts and holds things.
public static partial class SnowAndIce
{
    /// <summary>A puddle that dries up, so each use gets a new one.</summary>
    internal static Material Meltwater() => new(Shader.Load(typeof(SnowAndIce), "Meltwater.glsl"));

    /// <summary>
    /// A row that hangs below its origin. Hook one with the right button and pull; after that it can be picked up.
    /// </summary>
    public static Prop Icicles(int count = 3)
    {
        // Also sets the width of the snow above: three icicles hang at -0.18, 0 and 0.18 under a
        // strip 0.64 wide. A count of zero leaves a bare strip 0.1 wide.
        const float Gap = 0.18f;
        var row = Prop.Named("Icicles")
            .Looks(
                new Model().Add(Blob(count * Gap + 0.1f, 0.05f, 0.13f, squareness: 0.5f).Lumpy(0.08f), Snow).Floating()
            )
            .Fixed(SurfaceMaterial.Glass);
        for (var i = 0; i < count; i++)
        {
            // Lengths alternate between 0.34 and 0.27, and the row is centred for odd and even
            // counts alike. The slight drop in y is where both the part and its joint are placed,
            // so the two must keep using the same value.
            var (length, at) = (0.34f - i % 2 * 0.07f, new Vector3((i - (count - 1) / 2f) * Gap, -0.01f, 0));
            // Modelled downwards from its root at zero to its point at -length, so it hangs from
            // its own origin. The colour uses the same span: frost at the root, blue at the point.
            var ice = new Model().Add(
                Lathe(
                    [
                        (0, -length),
                        (0.014f, -length * 0.7f),
                        (0.026f, -length * 0.4f),
                        (0.03f, -length * 0.15f),
                        (0.042f, -0.01f),
                        (0, 0),
                    ],
                    sides: 7
                ),
                place => Colour.Lerp(Palette.Frost, Palette.SkyBlue, -place.Y / length)
            );
            // Wider than it looks, or the claws would slide past, and ending in a corner that is off its middle, on
            // which it can't stand.
            const float Tip = 0.06f;
            // The two turns stand a small cube on one corner, and 0.866 is half its diagonal for a
            // side of 1. For a length of 0.34 its middle is at -0.288 and its corner at -0.34,
            // level with the drawn point. The block above it fills the rest, up to the root.
            ice.Solid(Block(0.1f, length - Tip, 0.1f).At(y: Tip - length))
                .Solid(Block(Tip, Tip, Tip).Centred().Turned(x: 45).Turned(z: 35.26f).At(0.02f, Tip * 0.866f - length));
            // Needs its body before the joint below can hold it, and it must be grabbable once it
            // is off.
            var icicle = row.Part("Icicle", ice.Glossy().Floating(), at)
                .Body(mass: 0.8f, InteractionObject.Glass, SurfaceMaterial.Glass)
                .Grabbable();
            // The joint locks every axis and sets no break force of its own; the force for letting
            // go is given to the Icicle as unJointForce. Both points belong to the row, so they
            // stay put when the icicle falls. Hidden lies one length above Shown, so at
            // GrowthSpeed a 0.34 icicle takes about 2.8 seconds to grow back.
            icicle.With(
                new Icicle
                {
                    freezeJoint = row.Hold(
                        icicle,
                        at,
                        new SixAxisJoint { LinearMotion = AxisMotion.Locked, AngularMotion = AxisMotion.Locked }
                    ),
                    showHideSpeed = GrowthSpeed,
                    showPoint = row.Point("Shown", at),
                    hidePoint = row.Point("Hidden", at + Vector3.Up * length),
                    unJointForce = 60,
                    detectHitForce = 0.4f,
                }
            );
        }
        // Held by the row and not by an icicle, so the splinters don't travel with the one that
        // breaks. The three bursts serve the whole row, however many icicles it has.
        var chips = row.Holder("Splinters");
        chips.With(
            new IcicleHitFxPool
            {
                _fxes =
                [
                    .. Enumerable
                        .Range(0, 3)
                        .Select(_ =>
                            chips.Burst(
                                "Splinters",
                                ParticleLook.Chip,
                                Palette.Frost,
                                count: 16,
                                speed: 1.6f,
                                size: 0.025f,
                                gravity: 0.7f
                            )
                        ),
                ],
            }
        );
        return row.Tagged<IcicleLogic>();
    }

    /// <summary>A lit flip lighter held close melts it. Put what it imprisons at its origin.</summary>
    /// <param name="zone">One that no room of the scene has, or a flame anywhere in that room melts it.</param>
    public static Prop IceBlock(float size = 0.4f, AreaZoneType zone = AreaZoneType.Fridge)
    {
        // The root draws nothing and only holds the parts, so that ice and puddle can be scaled
        // apart. In the bubbles, i * 29 % 26 steps through the heights by threes and meets each of
        // the 26 once, from 0.12 to 0.87 of the size. Sideways they stay within 0.43 of it, inside
        // the faces. The same size always gives the same bubbles.
        var block = Prop.Named("Ice block");
        block.Part(
            "Ice",
            new Model()
                .Add(
                    Blob(size * 1.04f, size, size * 1.04f, squareness: 1, sides: 32).Lumpy(0.04f).At(y: size / 2),
                    Materials.Glass,
                    at => Clouded(at, new(0, size / 2, 0), size) with { A = Cloud(at, new(0, size / 2, 0), size) }
                )
                // Air that was caught in it as it froze.
                .Add(
                    Sphere(size * 0.011f, sides: 8)
                        .Copied([
                            .. Enumerable
                                .Range(0, 26)
                                .Select(i =>
                                    Matrix4x4.CreateTranslation(
                                        size
                                            * new Vector3(
                                                0.43f * float.SinPi(i * 1.237f),
                                                0.12f + i * 29 % 26 * 0.03f,
                                                0.43f * float.CosPi(i * 0.731f)
                                            )
                                    )
                                ),
                        ]),
                    Snow.Glass(0.5f)
                )
                .Add(Blob(size * 0.9f, size / 7, size * 0.9f, 0.6f).At(y: size), Snow)
        );
        // Five gentle lobes, 7% in or out, make the rim uneven. The ripple fades within 0.11 of
        // the middle, where the angle changes too fast for it. The material is made for this
        // puddle alone, because drying changes it and a shared one would dry every puddle.
        var puddle = block.Part(
            "Puddle",
            new Model()
                .Add(
                    Disc(size * 0.55f, sides: 32)
                        .Warped(at =>
                            at * (1 + 0.07f * MathF.Sin(5 * MathF.Atan2(at.Z, at.X)) * MathF.Min(at.Length() * 9, 1))
                        )
                        .At(y: 0.003f),
                    new Finish(Meltwater(), Colour.Lerp(Palette.PowderBlue, Palette.Frost, 0.5f))
                )
                .Floating()
        );
        // Hollow, or it would squeeze out its prisoner.
        var shell = new Model()
            .Solid(Block(size, size, size / 8).At(z: size * 7 / 16).Around(4))
            .Solid(Block(size, size / 8, size).At(y: size * 7 / 8));
        // The clip lasts exactly 1, so "burn" runs from 0 to 1, and linear easing keeps the melt
        // in step with it: at 0.5 the ice is 0.7 as wide and half as high, the puddle 1.4 times as
        // wide. The ice stands on its origin, so it sinks to the floor, and its height stops just
        // above zero to keep the scale usable.
        var melting = new ClipBuilder("Melt")
            .Key(0, Pose.Rest)
            .Then(1, Pose.Rest.Scale("Ice", 0.4f, 0.001f, 0.4f).Scale("Puddle", 1.8f, 1, 1.8f), Ease.Linear)
            .Once();
        // The clip doesn't touch the "Solid ice" part, so its walls keep their full size while the
        // drawn ice shrinks. For a size of 0.4 they leave a hollow 0.3 wide and 0.35 high with no
        // floor, which is the room for a prisoner. The warmth is felt 0.58 from the middle of such
        // a block.
        return block.With(
            new IceFireplace
            {
                DistanceCheckArea = block.Surroundings("Warmth", Vector3.Up * size / 2, size * 0.7f + 0.3f, zone),
                iceAnimator = block.Animated(layer => layer.State(melting).ScrubbedBy("burn")),
                scaleDownSpeed = 0.25f,
                killThreshold = 0.6f,
                colliderObj = block.Part("Solid ice", shell).Fixed(SurfaceMaterial.Glass),
                iceWaterRenderer = puddle.Renderer,
                cloudsFx =
                [
                    block
                        .Plume(
                            "Steam",
                            ParticleLook.Puff,
                            Snow.WithAlpha(0.6f),
                            Vector3.Up * size / 2,
                            rate: 14,
                            speed: 0.45f,
                            size: 0.16f,
                            life: 1.3f,
                            width: size
                        )
                        .Throttled(),
                ],
            }
        );
    }

    /// <summary>The colour of a block of ice: clear blue in the middle of its sides, and white at its edges.</summary>
    internal static Colour Clouded(Vector3 at, Vector3 middle, float size) =>
        Colour.Lerp(Palette.SkyBlue.Lighter(0.25f), Snow, Cloud(at, middle, size));

    /// <summary>
    /// From 0 for clear to 1 for white. Clouded uses it to blend the colour and IceBlock uses it
    /// again as alpha, so whiter ice is also less transparent.
    /// </summary>
    private static float Cloud(Vector3 at, Vector3 middle, float size)
    {
        // Distance from the middle on each axis, made positive, so that 0 is the centre, 1 is a
        // face, and opposite sides match.
        var place = Vector3.Abs(at - middle) / (size / 2);
        // Folds x and z into one coordinate, as the noise is flat, so that all four sides vary.
        // Dividing by the size keeps the same pattern on blocks of any size.
        var noise = Noise.Perlin(at.X / size * 5 + at.Z / size * 3 + 4, at.Y / size * 5 + 9);
        // Picks the second largest of the three. On a face the largest is about 1 everywhere, so
        // the next one tells how near an edge is: (1, 0.9, 0.2) gives 0.9, and the middle of a
        // face, (1, 0, 0), gives 0.
        var edge = MathF.Max(
            MathF.Min(place.X, place.Y),
            MathF.Max(MathF.Min(place.Y, place.Z), MathF.Min(place.X, place.Z))
        );
        // With even noise of 0.5, an edge value of 0.55 gives 0.32, 0.9 gives about 0.79 and 1
        // gives 0.92. Noise can push that past 1, so the clamp keeps it fit for a blend and an
        // alpha.
        return Scalar.Clamp01(0.32f + 0.6f * Scalar.InverseLerp(0.55f, 1, edge) + 0.5f * (noise - 0.5f));
    }
}
