/*
 * Builds garden props, each from a static factory that assembles a Model out of coloured shapes
 * and wraps it in a named Prop. All but the bin bag are fixed in place; the bag gets a body with
 * mass. Only Target has behaviour: a projectile hit raises an event, the event sets an animator
 * trigger, and a clip lays the face down and stands it up again. The class keeps no state, and Ivy
 * takes its random seed from its height, so one height gives one arrangement of leaves.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Maths;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Slingshots;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What collects at the back of a house.</summary>
public static class YardThings
{
    /// <summary>A bull's eye on a post, which falls back when that slingshot hits it.</summary>
    public static Prop Target(Prop? slingshot = null, float height = 0.6f)
    {
        var post = Prop.Named("Target post").Looks(Block(0.06f, height, 0.05f).At(z: 0.04f), Palette.Oak).Fixed();
        var face = new Model().Solid(Cylinder(0.26f, 0.025f, sides: 16).Facing().At(y: 0.26f), Palette.Cobalt);
        // Each disc lies 3 mm in front of the last (z -0.028, -0.031, -0.034), so that the smaller
        // ones show and don't flicker through the larger. Over the cobalt backing only the middle
        // disc is cobalt, which makes the rings alternate.
        foreach (var (i, radius) in ((float[])[0.2f, 0.135f, 0.07f]).Index())
            face.Add(
                Disc(radius, sides: 16).Facing().At(0, 0.26f, -0.028f - i * 0.003f),
                i == 1 ? Palette.Cobalt : Palette.China
            );
        var hit = post.Part("Target", face.Floating(), Vector3.Up * height)
            .Tagged<SlingshotTargetTag>()
            .SceneObject.Add(
                new SlingshotActivator { Slingshots = slingshot is null ? [] : [slingshot.Get<Slingshot>()] }
            );

        // The pose finds the face by its part name, so "Target" must read the same here and in the
        // Part call above.
        var down = Pose.Rest.Turn("Target", x: 88);
        // The times add up: 0.15 to fall, 6 lying down and 0.6 to rise, so the face is upright
        // again after 6.75.
        var fall = new ClipBuilder("Fall").Key(0, Pose.Rest).Then(0.15f, down).Hold(6).Then(0.6f, Pose.Rest).Once();
        var animator = post.Animated(layer =>
        {
            // Only the way down waits for a trigger. The way back has none, and follows the clip
            // that plays once.
            var (up, falling) = (layer.State(ClipBuilder.Still("Up", Pose.Rest)), layer.State(fall));
            up.To(falling, 0).OnTrigger("Hit");
            falling.To(up);
        });
        hit.OnProjectileHit += () => animator.SetTrigger("Hit");
        return post;
    }

    /// <summary>Logs stacked under a lid, low enough to jump on.</summary>
    public static Prop Woodpile()
    {
        const float Radius = 0.085f,
            Length = 0.5f,
            Height = 0.48f;
        // The solid block has no finish and stands in for the logs, which are added as looks only.
        var look = new Model()
            .Solid(Block(1.3f, Height, Length))
            .Add(Block(0.05f, Height, Length).At(x: 0.64f).Paired(), Palette.Oak);
        for (var row = 0; row < 3; row++)
        {
            // Rows of 7, 6 and 7 logs, so that each row lies in the hollows of the one below. The
            // step of 0.147 is about 2 × 0.085 × sin 60°, the rise between rows of touching logs.
            // The centres come to 0.085, 0.232 and 0.379.
            var (count, y) = (7 - row % 2, Radius + row * 0.147f);
            look.Add(
                    Cylinder(Radius, Length, sides: 6).Facing().Row(count, x: 0.175f).At(0, y, Length / 2),
                    Palette.Walnut
                )
                .Add(
                    Disc(Radius * 0.8f, sides: 6).Facing().Row(count, x: 0.175f).At(0, y, -Length / 2 - 0.003f),
                    Palette.Pine
                );
        }
        look.Add(Block(1.4f, 0.025f, Length + 0.06f).At(y: Height - 0.022f), Palette.Forest);
        return Prop.Named("Woodpile").Looks(look).Fixed().WithLedge(Height);
    }

    /// <summary>
    /// The neck starts at 0.37, below the bag's top at about 0.19 + 0.2 = 0.39, so that no gap
    /// opens between them.
    /// </summary>
    public static Prop BinBag(Colour? plastic = null) =>
        Prop.Named("Bin bag")
            .Looks(
                new Model()
                    .Add(
                        Blob(0.42f, 0.4f, 0.38f, squareness: 0.3f, sides: 8).Lumpy(0.08f).At(y: 0.19f),
                        plastic ?? Palette.Charcoal
                    )
                    .Add(Cone(0.02f, 0.1f, 0.07f, sides: 5).At(y: 0.37f), plastic ?? Palette.Charcoal)
                    .Add(Cylinder(0.035f, 0.02f, sides: 5).At(y: 0.385f), Palette.Lemon)
                    .Glossy()
            )
            .Body(mass: 2, material: SurfaceMaterial.Fabric);

    /// <summary>Flat stones along +Z, which are only paint.</summary>
    public static Prop SteppingStones(int count = 5)
    {
        var look = new Model().Floating();
        // A step of 2.1 radians is about a third of a turn, so the stones wander right, left and
        // back to the middle, by at most 0.1. The shade also repeats after three. A count of zero
        // leaves the model empty.
        for (var i = 0; i < count; i++)
            look.Add(
                Disc(0.24f, sides: 7)
                    .Scaled(1.15f, 1, 0.9f)
                    .Turned(y: i * 67)
                    .At(MathF.Sin(i * 2.1f) * 0.1f, 0.005f, i * 0.62f),
                Palette.Linen.Darker(i % 3 * 0.05f)
            );
        return Prop.Named("Stepping stones").Looks(look).Fixed().Shadowless();
    }

    /// <summary>
    /// Height stretches the stem and lifts the leaves and the flower, but the flower keeps its
    /// size. Petals and centre share one tilt of -12 degrees and must be changed together.
    /// </summary>
    public static Prop Sunflower(float height = 1.5f) =>
        Prop.Named("Sunflower")
            .Looks(
                new Model()
                    .Add(Cone(0.02f, height, 0.012f, sides: 4), Palette.Leaf)
                    .Add(
                        Leaf(0.32f, 0.18f, curl: 70).Turned(x: -35).At(y: height * 0.45f).Around(2).Turned(y: 70),
                        Palette.Leaf
                    )
                    .Add(
                        Extrusion(Contours.Star(0.22f, 0.12f, points: 11), 0.01f).Turned(x: -12).At(0, height, -0.02f),
                        Palette.SafetyYellow
                    )
                    .Add(
                        Dome(0.1f, sides: 7).Scaled(1, 0.35f, 1).Facing().Turned(x: -12).At(0, height, -0.026f),
                        Palette.Soil
                    )
            )
            .Fixed();

    /// <summary>For the foot of a wall.</summary>
    public static Prop Ivy(float height = 2.4f)
    {
        // Scaled after the turn, which makes an upright diamond; the other way round it would be a
        // tilted rectangle.
        var leaf = Card(0.17f, 0.17f).Turned(z: 45).Scaled(0.8f, 1, 1);
        // Heights of 2.4 and 2.45 both give seed 24. The order of the random draws below matters
        // too, since an extra one changes all the leaves after it.
        var (look, random) = (new Model().Floating(), new SeededRandom((int)(height * 10)));
        for (var y = 0.1f; y < height; y += 0.025f)
        {
            // The stem sways by 0.2 and the scatter narrows on the way up, from about 0.6 either
            // side at the foot to 0.08 at the top.
            var x = MathF.Sin(y * 2.4f) * 0.2f + random.Range(-0.55f, 0.55f) * (1.15f - y / height);
            look.Add(
                leaf.Turned(x: 18, z: random.Range(-40f, 40f)).At(x, y, random.Range(-0.05f, -0.02f)),
                Colour.Lerp(Palette.Forest, Palette.SpringGreen, random.Value)
            );
        }
        return Prop.Named("Ivy").Looks(look).Fixed();
    }

    /// <summary>A painted board to be photographed against.</summary>
    public static Prop SelfieBackdrop() =>
        Prop.Named("Selfie backdrop")
            .Looks(
                new Model()
                    .Solid(Box(1.7f, 1.15f, 0.06f), Palette.Berry)
                    .Add(
                        Card(1.6f, 1.05f).At(0, 0.575f, -0.033f),
                        Sketch.Paint(nameof(SelfieBackdrop), 512, 336, DrawBackdrop)
                    )
                    .Add(Slab(Contours.Star(0.4f, 0.2f), 0.006f).At(z: -0.6f), Palette.Lemon)
            )
            .Fixed();

    /// <summary>
    /// The page's 512 by 336 has the same proportions as the 1.6 by 1.05 card it covers, so that
    /// circles stay round.
    /// </summary>
    private static void DrawBackdrop(Sketch page)
    {
        // Later paint covers earlier, so the sky comes first. The rings after it shrink by 4 each,
        // from 42 to 26, and their outline of 4.2 is a little wider than that step, so that no sky
        // shows between them.
        page.Fill(Palette.SkyBlue, Palette.Frost);
        foreach (
            var (i, colour) in (
                (Colour[])[Palette.Tomato, Palette.Orange, Palette.Lemon, Palette.Mint, Palette.Lavender]
            ).Index()
        )
            page.Circle(50, 62, 42 - i * 4, colour, outline: 4.2f);
        page.Cloud(14, 58, 16)
            .Cloud(86, 58, 16)
            .Heart(9, 24, 5, Palette.Berry)
            .Heart(91, 22, 4, Palette.Pink)
            .Outlined(Palette.China, 1.2f, art => art.Text("SELFIE SPOT", 50, 9, 11, Palette.Berry));
    }
}
