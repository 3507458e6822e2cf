/*
 * Gives the octopus its shapes, skin and motion. WholeLegs makes the legs as one model and Head
 * adds a separate part called "Head", which the clips in Animate scale and turn by that name, so
 * the two must agree. Where the legs have to stretch, SkinLegs takes the same model and shares its
 * vertices between the body and one bone for each leg. The loose arm, its thickness and its
 * suckers are all worked out from the Lying table, so editing a ring there moves them together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Octopuses;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Game.Props.Octopuses.OctopusAnimator;

namespace Housecat.Content.Props;

// Its shapes, and how it breathes.
public static partial class Octopuses
{
    /// <summary>Wet, with the little bags of colour that an octopus changes its mood with. Tinted by the vertices.</summary>
    private static Finish Skin =>
        new(
            Materials.GlossyTextured(
                Sketch.Paint(
                    nameof(Skin),
                    512,
                    512,
                    page =>
                        page.Fill(Colour.White.Darker(0.05f))
                            .Scatter(60, 12, pale => pale.Oval(0, 0, 10, 7, Colour.White.WithAlpha(0.25f)))
                            .Scatter(420, 3, Bag)
                            .Scatter(700, 1, dot => dot.Circle(0, 0, 0.5f, Palette.Berry.WithAlpha(0.3f))),
                    TextureWrap.Repeat
                )
            ),
            Colour.White,
            Repeat: 0.14f
        );

    /// <summary>
    /// One leg along +Z, which WholeLegs repeats around the middle. It leaves the body at 0.08,
    /// sinks to the floor, and at Reach turns up and aside, so the centre line goes no further out
    /// than Reach.
    /// </summary>
    private static Shape Leg =>
        Tube(
            [
                (0, Waist + 0.02f, 0.03f),
                (0, 0.04f, 0.1f),
                (0.02f, 0.022f, 0.18f),
                (0, 0.03f, Reach),
                (-0.02f, 0.06f, Reach),
            ],
            0.027f,
            0.007f,
            sides: 10
        );

    // It lies on its side along its whole length, its middle as high as it is thick.
    private static readonly (float X, float Z, float Radius)[] Lying =
    [
        (0, -0.135f, 0.029f),
        (0.012f, -0.08f, 0.027f),
        (0.002f, -0.02f, 0.023f),
        (-0.016f, 0.035f, 0.018f),
        (-0.008f, 0.085f, 0.0135f),
        (0.022f, 0.112f, 0.0095f),
        (0.044f, 0.094f, 0.007f),
        (0.036f, 0.076f, 0.005f),
    ];

    /// <summary>
    /// Uses each ring's radius as its height too, which is what keeps the underside on y = 0.
    /// </summary>
    private static Shape LooseArm =>
        Tube(
            [.. Lying.Select(ring => new Vector3(ring.X, ring.Radius, ring.Z))],
            along =>
            {
                // Turns the 0 to 1 along the tube into a place in the table: with eight rings, 0.5
                // becomes 3.5, halfway between rings 3 and 4, where the radius is 0.01575.
                var at = along * (Lying.Length - 1);
                // At the very tip the place is 7, and ring 7 has no follower. Stopping at 6 makes
                // the blend run fully to the last ring instead of reading past the end.
                var ring = Math.Min((int)at, Lying.Length - 2);
                return float.Lerp(Lying[ring].Radius, Lying[ring + 1].Radius, at - ring);
            },
            sides: 14
        );

    /// <summary>In two rows along the inside of its curl, and smaller towards the tip.</summary>
    private static Shape Suckers =>
        Lathe([(1.25f, 0), (0.9f, 0.6f), (0.5f, 0.25f), (0, 0.15f)], sides: 10)
            .Copied([
                .. Enumerable
                    .Range(1, 9)
                    .SelectMany(i => new[] { 20f, 62f }.Select(tilt => SuckerAt(i / 11f * (Lying.Length - 1), tilt))),
            ]);

    /// <summary>
    /// Takes a place in the Lying table, whole numbers being rings, and a tilt in degrees. Suckers
    /// calls it with places from about 0.64 to 5.73, so both the root and the tip stay bare.
    /// </summary>
    private static Matrix4x4 SuckerAt(float at, float tilt)
    {
        var ring = Math.Min((int)at, Lying.Length - 2);
        var (from, to, part) = (Lying[ring], Lying[ring + 1], at - ring);
        var radius = float.Lerp(from.Radius, to.Radius, part);
        var along = new Vector3(to.X - from.X, 0, to.Z - from.Z).Normalized;
        // The cross product points level and square to the arm; the tilt then lifts it towards
        // straight up, which would be 90. The rows at 20 and 62 therefore sit on one side and
        // above the floor.
        var outwards = Quaternion.AngleAxis(tilt, along) * Vector3.Cross(Vector3.Up, along);
        var middle = new Vector3(float.Lerp(from.X, to.X, part), radius, float.Lerp(from.Z, to.Z, part));
        // At 0.97 of the radius the base sinks a little into the skin and leaves no gap. The scale
        // follows the radius too, which is why the suckers shrink towards the tip.
        return Matrix4x4.TRS(
            middle + outwards * radius * 0.97f,
            Quaternion.FromTo(Vector3.Up, outwards),
            new Vector3(radius * 0.24f)
        );
    }

    /// <summary>
    /// One spot of the skin: two faint ovals that add up to a darker middle, and a glint off
    /// centre.
    /// </summary>
    private static void Bag(Sketch page) =>
        page.Oval(0, 0, 2.3f, 1.8f, Palette.Berry.WithAlpha(0.1f))
            .Oval(0, 0, 1.6f, 1.2f, Palette.Berry.WithAlpha(0.16f))
            .Oval(-0.4f, -0.4f, 0.5f, 0.35f, Colour.White.WithAlpha(0.5f));

    /// <summary>Pale below, and deeper towards the crown.</summary>
    private static Colour Blush(float height) =>
        Colour.Lerp(Hide.Lighter(0.4f), Colour.Lerp(Hide, Palette.Berry, 0.3f), Scalar.Clamp01(height / 0.2f));

    /// <summary>
    /// The added 0.06 starts the legs further up the blush than the head's underside: a vertex on
    /// the floor is already 30% of the way to the deep colour.
    /// </summary>
    private static Model WholeLegs() => new Model().Add(Leg.Around(Legs), Skin, at => Blush(at.Y + 0.06f));

    /// <summary>Returns its eyes.</summary>
    private static Transform[] Head(Prop body)
    {
        // The part's origin is at Waist, so heights in the profile, the blush and the freckles are
        // counted from there and not from the floor.
        var head = body.Part(
            "Head",
            new Model()
                .Add(
                    Lathe(
                        [
                            (0, -0.008f),
                            (0.055f, -0.002f),
                            (0.077f, 0.022f),
                            (0.081f, 0.06f),
                            (0.095f, 0.1f),
                            (0.107f, 0.138f),
                            (0.101f, 0.173f),
                            (0.08f, 0.206f),
                            (0.045f, 0.227f),
                            (0, 0.234f),
                        ],
                        sides: 22
                    ),
                    Skin,
                    at => Blush(at.Y)
                )
                .Add(Freckles(), Skin, _ => Hide.Darker(0.3f))
                .Add(Torus(0.014f, 0.008f, sides: 16).Facing().At(0, 0.035f, -0.082f), Skin, _ => Hide.Darker())
                .Floating(),
            Vector3.Up * Waist
        );
        // Both eyes are on the -Z side, so that is the way it faces.
        var eyes = Array.ConvertAll(
            [-0.042f, 0.042f],
            x => head.Part("Eye", Eyeballs.Eyeball(0.03f, Quaternion.Identity), new(x, 0.09f, -0.075f)).Transform
        );
        Array.ForEach(eyes, eye => eye.LocalRotation = Emitters.Upwards);
        return eyes;
    }

    /// <summary>Round marks about its crown, flat on its skin.</summary>
    private static Shape Freckles()
    {
        (float Turn, float Tilt, float Size)[] marks =
        [
            (12, 38, 1),
            (50, 62, 0.7f),
            (-38, 55, 0.85f),
            (100, 44, 1.1f),
            (150, 60, 0.8f),
            (195, 40, 1),
            (-95, 66, 0.7f),
            (-130, 45, 0.9f),
        ];
        // The crown is treated as a ball about this point. That holds for the tilts in the table:
        // at 66 a mark is 0.099 from the axis, where the head is about 0.098 wide. Nearer the top
        // it would hover, since 0.134 + 0.1085 is above the crown at 0.234.
        var middle = Vector3.Up * 0.134f;
        return Disc(0.0125f, sides: 12)
            .Copied([
                .. marks.Select(mark =>
                {
                    // The tilt is applied first and the turn about the vertical second. The same
                    // rotation then places the mark and lays it flat, its up pointing away from
                    // the middle.
                    var turn = Quaternion.Euler(0, mark.Turn, 0) * Quaternion.Euler(mark.Tilt, 0, 0);
                    return Matrix4x4.TRS(middle + turn * Vector3.Up * 0.1085f, turn, new Vector3(mark.Size));
                }),
            ]);
    }

    /// <summary>
    /// Each leg goes with the body at its root and with its own bone at its tip, so pulling stretches it.
    /// </summary>
    private static void SkinLegs(Prop body, Vector3[] ways, List<Transform> tips)
    {
        var model = WholeLegs();
        // The weights go on a clone, so the mesh that the model gave is left without them.
        var mesh = model.ToMesh().Clone();
        mesh.SetBoneWeights([.. mesh.GetPositions().Select(WeightAt)]);
        // The body is bone 0 and the tips follow in the order of ways. WeightAt counts on this
        // when it picks leg + 1.
        body.Holder("Legs")
            .SceneObject.Add(new SkinnedMeshRenderer { SharedMaterials = model.Materials })
            .Bind(mesh, [body.Transform, .. tips]);

        BoneWeight WeightAt(Vector3 point)
        {
            // The leg whose direction agrees best with the vertex is the one it belongs to, so
            // ways must point along the modelled legs.
            var leg = ways.Index().MaxBy(way => Vector3.Dot(way.Item, point)).Index;
            // The tip's share is 0 at 0.06 from the axis and 1 at 0.19; at 0.125 body and tip pull
            // equally.
            return BoneWeight.Between(0, leg + 1, Scalar.InverseLerp(0.06f, Reach - 0.05f, point.XZ.Length()));
        }
    }

    /// <summary>
    /// Gives the octopus its states and the trigger it idles with. States are reached through the
    /// names of OctopusAnimator's enum members, so nameof keeps them in step when one is renamed.
    /// </summary>
    private static Prop Animate(Prop octopus, AnimationTrigger idle)
    {
        octopus.Animated(layer =>
        {
            var limp = layer.State(Breathing("Limp", 0.02f, 3));
            var stretched = new ClipBuilder("Stretch")
                .Key(0, Pose.Rest)
                .Then(1, Pose.Rest.Scale("Head", 0.8f, 1.3f, 0.8f), Ease.Linear)
                .Once();
            // The grab value sets the position in the clip, in place of time. The clip is linear
            // and lasts 1, so a grab of 0.5 gives a head 0.9 as wide and 1.15 as tall.
            var frozen = layer.State(stretched).ScrubbedBy(nameof(AnimationFloat.grab));
            frozen.To(limp).When(nameof(AnimationBool.freezed));
            layer.AnyTo(frozen).OnTrigger(nameof(AnimationTrigger.Fridge));
            // Given 0 where the other transitions keep their default, so that the change is
            // immediate.
            layer.AnyTo(limp, 0).OnTrigger(nameof(AnimationTrigger.ImmediateUnfreeze));
            layer.AnyTo(layer.State(Breathing("Vent", 0.05f, 2))).OnTrigger(nameof(AnimationTrigger.Vent));
            layer.AnyTo(layer.State(Breathing("Kitchen", 0.1f, 0.9f))).OnTrigger(nameof(AnimationTrigger.Kitchen));
            layer.AnyTo(layer.State(Breathing("Run", 0.16f, 0.25f))).OnTrigger(nameof(AnimationTrigger.Run));
        });
        return octopus.With(new OctopusAnimator { IdleAnimation = idle });

        // The head narrows by the depth as it grows taller by it, and leans 50 degrees for a depth
        // of 1: at 0.05 it is 0.95 wide, 1.05 tall and tilted by 2.5.
        static Clip Breathing(string name, float depth, float seconds) =>
            new ClipBuilder(name)
                .Sway(Pose.Rest.Scale("Head", 1 - depth, 1 + depth, 1 - depth).Turn("Head", z: depth * 50))
                .Loop(seconds);
    }
}
