/*
 * Shapes, paints and animates the pigeon that the rest of the class turns into a prop. Bird joins
 * a rigid part for legs and tail, a body that can swell, and a head and two wings as parts of
 * their own. AddStates poses those parts by the names "Head", "LeftWing" and "RightWing", so a
 * renamed part must be renamed there too. The wing's surface and its painting share one direction,
 * from the shoulder to the tip.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Pigeons;
using Housecat.Game.World.Animations;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

// The bird itself.
public static partial class Pigeons
{
    /// <summary>
    /// Returns the bird without mass, grip or logic; the callers add these, and then animate it
    /// with AddStates.
    /// </summary>
    private static Prop Bird(Prop roost)
    {
        // The block without a colour is the solid that the callers fetch as the bird's
        // BoxCollider. The tail's feathers end near z = -0.173 and their previous corners lie near
        // -0.158, so the limit of -0.165 darkens just the tips.
        var bird = roost.Part(
            "Pigeon",
            new Model()
                .Add(Rod(new(0.025f, 0, 0.01f), new(0.025f, 0.05f, 0), 0.004f).Paired(), Palette.Coral)
                .Add(Toes().At(0.025f, 0.004f, 0.008f).Paired(), Palette.Coral)
                .Add(Tail(), Grey.Darker(0.22f), at => Colour.White.Darker(at.Z < -0.165f ? 0.45f : 0))
                .Solid(Block(0.11f, 0.2f, 0.18f))
        );
        // "Swell" pushes points away from the middle of the body at y = 0.095. In full it makes
        // the bird 2.2 times as wide, twice as high and 1.3 times as long. The pale belly has a
        // weight of 0.9 at y = 0 and is gone at y = 0.075.
        bird.Morphing(
            "Body",
            new Model().Add(
                Blob(0.12f, 0.115f, 0.19f, sides: 16)
                    .Mapped(uv => uv * new Vector2(11, 7))
                    .Turned(x: -15)
                    .At(y: 0.095f),
                Plumage,
                // Pale below, and flushed at the breast.
                at => Colour.Lerp(Colour.Lerp(Grey, Colour.Hex(0xC9B4C6), at.Z * 9), Palette.China, 0.9f - at.Y * 12)
            ),
            ("Swell", point => point + (point - Vector3.Up * 0.095f) * new Vector3(1.2f, 1, 0.3f))
        );
        AddHeadAndWings(bird);
        return bird;
    }

    private static void AddHeadAndWings(Prop bird)
    {
        // The profile reaches 3.5 cm below the part's origin, so the head turns about a point
        // inside the neck and its lower end stays in the body during a peck. Points above 0.04 are
        // shifted 5 mm forward to set the skull over the breast. The eye is three flattened balls,
        // each smaller and further out than the last, or the larger would swallow it.
        bird.Part(
            "Head",
            new Model()
                .Add(
                    Lathe(
                            [
                                (0.028f, -0.035f),
                                (0.033f, -0.012f),
                                (0.03f, 0.014f),
                                (0.0255f, 0.038f),
                                (0.0285f, 0.056f),
                                (0.0295f, 0.07f),
                                (0.024f, 0.088f),
                                (0.012f, 0.097f),
                                (0, 0.099f),
                            ],
                            sides: 16
                        )
                        .Warped(at => at + Vector3.Forward * (at.Y > 0.04f ? 0.005f : 0)),
                    NeckAt
                )
                .Add(
                    Lathe([(0.0088f, 0), (0.0075f, 0.01f), (0.004f, 0.021f), (0, 0.026f)], sides: 8)
                        .Turned(x: 100)
                        .At(0, 0.066f, 0.03f),
                    Palette.Charcoal.Lighter(0.15f)
                )
                .Add(Blob(0.016f, 0.009f, 0.014f, sides: 8).At(0, 0.0725f, 0.037f), Palette.China)
                .Add(Eye(0.0088f).At(0.0262f, 0.075f, 0.0145f).Paired(), Palette.Orange)
                .Add(Eye(0.0056f).At(0.0285f, 0.0752f, 0.0155f).Paired(), Palette.Ink)
                .Add(Eye(0.0018f, sides: 6).At(0.0315f, 0.0775f, 0.0172f).Paired(), Palette.China)
                .Floating(),
            new(0, 0.135f, 0.06f)
        );
        // Both wings have their origin at the shoulder, so a turn swings them from there. The
        // right one is the left one mirrored in x, which lets them share one picture.
        bird.Part("LeftWing", new Model().Add(Wing(), WingFeathers).Floating(), new(-0.058f, 0.125f, 0.035f));
        bird.Part(
            "RightWing",
            new Model().Add(Wing().Scaled(-1, 1, 1), WingFeathers).Floating(),
            new(0.058f, 0.125f, 0.035f)
        );
    }

    /// <summary>Flat against the side of the head.</summary>
    private static Shape Eye(float radius, int sides = 10) => Sphere(radius, sides).Scaled(0.45f, 1, 1).Turned(y: -18);

    /// <summary>Grey, and green and violet round the neck, as the light takes it.</summary>
    private static Colour NeckAt(Vector3 at) =>
        at.Y > 0.045f
            ? Colour.Lerp(Palette.Teal.Darker(0.1f), Palette.Slate.Lighter(0.2f), (at.Y - 0.045f) / 0.012f)
            : Colour.Lerp(Colour.Hex(0x8A6BAA), Palette.Teal, (at.Y + 0.02f) / 0.045f);

    /// <summary>
    /// One toe is modelled and copied: three point forwards, 0.6 radians (about 34 degrees) apart,
    /// and one points back at 0.7 of the length, 0.026 * 0.7 = 0.018 m.
    /// </summary>
    private static Shape Toes() =>
        Rod(default, new(0, 0, 0.026f), 0.0045f, 0.003f, sides: 5)
            .Copied(
                Matrix4x4.Identity,
                Matrix4x4.CreateRotationY(0.6f),
                Matrix4x4.CreateRotationY(-0.6f),
                Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateScale(1, 1, 0.7f)
            );

    /// <summary>
    /// Five copies of one feather fan out by 7 degrees each, from -14 to 14. Each step away from
    /// the middle also lies 2.5 mm lower, so that overlapping feathers do not share a plane.
    /// </summary>
    private static Shape Tail()
    {
        var feather = Slab(
            [(0.007f, 0), (0.012f, -0.085f), (0.008f, -0.1f), (-0.008f, -0.1f), (-0.012f, -0.085f), (-0.007f, 0)],
            0.003f
        );
        return feather.Copied([
            .. Enumerable
                .Range(-2, 5)
                .Select(i =>
                    Matrix4x4.TRS(
                        new(i * 0.006f, 0.103f - 0.0025f * Math.Abs(i), -0.075f),
                        Quaternion.Euler(12, i * -7, 0),
                        Vector3.One
                    )
                ),
        ]);
    }

    /// <summary>Folded: from the shoulder it points backwards, and lies round the body.</summary>
    private static Shape Wing() =>
        Sheet(
                8,
                3,
                (u, v) =>
                {
                    // The lower edge, sagging most near the middle of the wing: -0.032 at the
                    // shoulder, about -0.064 at u = 0.5 and -0.02 at the tip. MathF.Min holds the
                    // sine at zero from u = 0.91 on; without it the sine would turn negative and
                    // bend the edge upwards.
                    var low = -0.032f - 0.038f * MathF.Sin(MathF.PI * MathF.Min(1, u * 1.1f)) + 0.012f * u;
                    var high = 0.012f - 0.012f * u * u;
                    // Negative x is outwards for this left wing. The sine arches it over the body
                    // by 13 mm at the shoulder and half that at the tip, while 0.042 * u * u draws
                    // the tip in towards the tail.
                    return new(
                        0.042f * u * u - 0.013f * MathF.Sin(MathF.PI * v) * (1 - 0.5f * u),
                        Scalar.Lerp(low, high, v),
                        0.026f - 0.19f * u
                    );
                }
            )
            .TwoSided();

    /// <summary>
    /// From the shoulder at the left to the tip: small feathers over two dark bars over the long ones that it flies
    /// with.
    /// </summary>
    private static Texture WingFeathers =>
        Sketch.Paint(
            nameof(WingFeathers),
            256,
            128,
            page =>
            {
                page.Fill(Grey.Darker(0.35f));
                // Painted from the tip back to the shoulder, so that each row covers the roots of
                // the one before. The charcoal ends of the second and third rows stay in view,
                // near x 70 and 52, and become the two bars.
                Row(x: 42, length: 58, count: 8, Grey.Darker(0.32f), tip: Palette.Charcoal);
                Row(x: 30, length: 40, count: 8, Grey.Darker(0.05f), tip: Palette.Charcoal);
                Row(x: 18, length: 34, count: 8, Grey.Darker(0.02f), tip: Palette.Charcoal);
                Row(x: 12, length: 25, count: 9, Grey.Lighter(0.08f), tip: null);
                Row(x: 2, length: 23, count: 9, Grey, tip: null);
                Row(x: -10, length: 24, count: 10, Grey.Lighter(0.1f), tip: null);

                void Row(float x, float length, int count, Colour colour, Colour? tip)
                {
                    // Counts down so that each feather overlaps the one with the next higher
                    // index.
                    for (var i = count - 1; i >= 0; i--)
                    {
                        // Half a feather's width is 0.62 of the spacing, so neighbours overlap and
                        // no background shows between them. With 8 feathers the spacing is 6.25
                        // and the width 7.75.
                        var half = 50f / count * 0.62f;
                        page.At(
                            x - i * 0.8f,
                            (i + 0.5f) * 50 / count,
                            feather =>
                            {
                                // The dark vane goes first; the second is a little shorter and
                                // narrower and leaves it showing as a rim.
                                feather
                                    .Path(Vane(length, half), colour.Darker(0.3f))
                                    .Path(Vane(length - 0.9f, half - 0.5f), colour);
                                // Rows without a tip colour skip this. The shape is inset by the
                                // same 0.5 at the sides as the inner vane, so the rim survives.
                                if (tip is { } dark)
                                    feather.Path(
                                        $"M{length - 8} {-half + 0.5f} H{length - half} Q{length - 1} {-half * 0.6f} {length - 1} 0 Q{length - 1} {half * 0.6f} {length - half} {half - 0.5f} H{length - 8} Z",
                                        dark
                                    );
                                // Comes last, or the dark tip would hide the end of the shaft.
                                feather.Line(0, 0, length - 2, 0, colour.Darker(0.25f), 0.4f);
                            }
                        );
                    }
                }

                // Straight sides up to one half-width before the end, then two curves that meet at
                // the point. Length must exceed half: 34 with 3.875 starts to round at 30.125.
                static string Vane(float length, float half) =>
                    $"M0 {-half} H{length - half} Q{length} {-half * 0.7f} {length} 0 Q{length} {half * 0.7f} {length - half} {half} H0 Z";
            }
        );

    private static void AddStates(AnimatorLayer layer)
    {
        var peck = Pose.Rest.Turn("Head", x: 65).Move("Head", y: -0.02f, z: 0.02f);
        // The glances take 0.6 + 0.15 + 0.7 + 0.15 + 0.6 = 2.2 s, and the pecks follow. The clip
        // starts and ends at rest, so it loops without a jump.
        var idling = new ClipBuilder("Idle")
            .Key(0, Pose.Rest)
            .Hold(0.6f)
            .Then(0.15f, Pose.Rest.Turn("Head", y: 35))
            .Hold(0.7f)
            .Then(0.15f, Pose.Rest.Turn("Head", y: -30))
            .Hold(0.6f)
            .Alternate(2, 0.14f, peck, Pose.Rest)
            .Loop(3.4f);
        var (up, down) = (Spread(55), Spread(-35));
        // The starting offset comes from the parameter that CycleOffsetSetter names, so that birds
        // on neighbouring perches need not nod in step. Land leads back here, so this state is
        // made first.
        var idle = layer.State(idling).Tagged(PigeonStreetLogic.IdleTag).OffsetFrom(CycleOffsetSetter.Parameter);
        // Only the way down is keyed; the second 0.1 s of the loop brings the wings up again. No
        // transition leads out of this state, whereas Land runs once and goes on to idle.
        layer.State(new ClipBuilder("TakeOff").Key(0, up).Then(0.1f, down).Loop(0.2f));
        layer
            .State(new ClipBuilder("Land").Key(0, up).Alternate(4, 0.12f, down, up).Then(0.2f, Pose.Rest).Once())
            .To(idle);

        // A folded wing points backwards: it is swung out to the side, laid flat, and then raised.
        static Pose Spread(float lift) => Pose.Rest.Turn("LeftWing", lift, 85, -70).Turn("RightWing", lift, -85, 70);
    }
}
