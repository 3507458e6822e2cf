/*
 * Builds garden plants in code: the methods that return a Prop fill a Model with shapes and
 * finishes, then name the prop and fix it in place. Trees, firs and bushes share one recipe, a
 * dark core wearing the Foliage finish with lighter sprays laid round it, while the small plants
 * are put together from thin parts. The class keeps no state, and what varies at random comes from
 * a seed that is passed in or worked out from the size. Shape calls act in the order written, so
 * swapping a turn and a move puts a part somewhere else.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Trees, bushes and flowers, light enough to be planted by the dozen.</summary>
public static class Greenery
{
    /// <summary>
    /// The leaves are painted only in shades of white, and the green is set on the finish
    /// afterwards, so the pattern itself does not depend on the colour asked for.
    /// </summary>
    public static Finish Foliage(Colour green) =>
        Patterns.Repeating(
            nameof(Foliage),
            metres: 1.3f,
            page =>
            {
                page.Fill(Colour.White.Darker(0.22f));
                // Runs from dark to light, so that the palest leaves land on top and the dark ones
                // show through as depth. In the first pass a leaf is darkened by 0.32, its vein by
                // 0.42 and the larger leaf behind it by 0.46.
                foreach (var shade in (float[])[0.32f, 0.12f, 0])
                    page.Scatter(
                        80,
                        9,
                        leaf =>
                            leaf.Leaf(0, 0.4f, 9.8f, Colour.White.Darker(shade + 0.14f))
                                .Leaf(0, 0, 9, Colour.White.Darker(shade))
                                .Line(0, -0.6f, 0, -7, Colour.White.Darker(shade + 0.1f), 0.35f)
                    );
            },
            pixels: 512
        ) with
        {
            Colour = green,
        };

    /// <param name="isInBlossom">It is a cherry tree.</param>
    public static Prop Tree(float height = 5, bool isInBlossom = false, int seed = 0)
    {
        // Pink reaches only the cores of a tree in blossom; its sprays are tinted white in Grow.
        var (leaves, crown) = (isInBlossom ? Palette.Pink : Palette.SpringGreen, height * 0.5f);
        var look = new Model()
            .Add(
                Lathe(
                    [(height * 0.06f, 0), (height * 0.038f, height * 0.08f), (height * 0.028f, height * 0.6f)],
                    sides: 9
                ),
                Palette.Walnut
            )
            .Solid(Block(height * 0.07f, height * 0.5f, height * 0.07f));
        // One mass crowns the trunk and three smaller ones stand round it lower down. At a height
        // of 5 the top one sits at 3.85 with a radius of 1.15, the others at 2.9 with a radius of
        // 0.8, 0.9 out from the trunk.
        Grow(new(0, height * 0.77f, 0), crown * 0.46f, 18, 1);
        Grow(new(crown * 0.36f, height * 0.58f, 0), crown * 0.32f, 10, 3);
        return Prop.Named("Tree").Looks(look).Fixed();

        // Adds a core and the sprays that cover it. Both take the same move, turn and copies, in
        // that order, so they stay together; as the turn follows the move, the seed swings an
        // off-centre mass about the trunk and not about itself.
        void Grow(Vector3 at, float radius, int puffs, int copies)
        {
            // The last argument shades the sprays by height, as if the crown shadowed its own
            // underside. On a tree of 5 the darkening is nothing at 4, 0.15 at 3 and 0.3 at 2.
            look.Add(
                    Blob(radius * 1.5f, radius * 1.35f, radius * 1.5f, sides: 8)
                        .At(at)
                        .Turned(y: seed * 40)
                        .Around(copies),
                    Foliage(leaves.Darker(0.3f))
                )
                .Add(
                    Sprays
                        .Canopy(
                            new(radius, radius * 0.9f, radius),
                            puffs,
                            radius * 1.35f,
                            seed: seed,
                            isInBlossom: isInBlossom
                        )
                        .At(at)
                        .Turned(y: seed * 40)
                        .Around(copies),
                    Sprays.InTheWind(isInBlossom ? Colour.White : leaves),
                    point => Colour.White.Darker(0.3f * Scalar.InverseLerp(height * 0.8f, height * 0.4f, point.Y))
                );
        }
    }

    public static Prop Fir(float height = 6)
    {
        const int Tiers = 9;
        var needles = Palette.Forest.Lighter(0.1f);
        // The green cone starts at 0.18 of the height and is 0.78 tall, so its tip ends at 0.96,
        // where the last tier of sprays sits.
        var look = new Model()
            .Add(Cone(height * 0.035f, height * 0.4f, height * 0.02f, sides: 6), Palette.Walnut)
            .Add(Cone(height * 0.18f, height * 0.78f, sides: 8).At(y: height * 0.18f), Foliage(needles.Darker(0.3f)));
        for (var tier = 0; tier < Tiers; tier++)
        {
            // Runs from 0 at the lowest tier to exactly 1 at the top one. The 1f keeps the
            // division from being done in whole numbers.
            var up = tier / (Tiers - 1f);
            var reach = height * float.Lerp(0.22f, 0.008f, up);
            // The whole-number division thins the tiers to 12, 11, 9, 8, 6, 5, 3, 2 and 2 puffs;
            // without the Max the last would get none. The power of 0.85 spaces them more widely
            // below: the first step up takes about 17% of the span, the last about 11%.
            look.Add(
                Sprays
                    .Canopy(
                        new(reach, reach * 0.25f, reach),
                        Math.Max(2, 12 - tier * 3 / 2),
                        reach * 0.75f + height * (0.075f - 0.03f * up),
                        from: -0.3f,
                        tier
                    )
                    .At(y: height * float.Lerp(0.2f, 0.96f, MathF.Pow(up, 0.85f))),
                Sprays.InTheWind(Colour.Lerp(needles, Palette.Leaf, up * 0.25f))
            );
        }
        return Prop.Named("Fir").Looks(look).Fixed();
    }

    public static Prop Bush(float size = 0.9f, Colour? blossom = null)
    {
        const float Squat = 0.9f;
        var radius = size / 2;
        // Core, crown and fringe are lifted to the same height of 0.3 of the size, and the leaves
        // are squashed before that lift, so they flatten about their own middle. The two solids
        // cross each other, which comes closer to a round outline than one square block would.
        var look = new Model()
            .Add(
                Blob(size * 0.9f, size * 0.8f, size * 0.9f, sides: 8).At(y: size * 0.3f),
                Foliage(Palette.Leaf.Darker(0.4f))
            )
            .Add(
                Sprays.Crown(radius * 0.95f, 48, size * 0.38f, from: -0.5f).Scaled(1, Squat, 1).At(y: size * 0.3f),
                Sprays.In(Palette.Leaf.Lighter(0.08f))
            )
            .Add(
                Sprays.Fringe(radius * 0.84f, 54, size * 0.3f, from: -0.5f).Scaled(1, Squat, 1).At(y: size * 0.3f),
                Sprays.In(Palette.Leaf.Lighter(0.04f))
            )
            .Solid(Block(size * 0.98f, size * 0.68f, size * 0.55f))
            .Solid(Block(size * 0.55f, size * 0.68f, size * 0.98f));
        // Two rings make 13 roses, eight low and five high, with different turns so that they do
        // not line up. Without a blossom colour there are none.
        if (blossom is { } colour)
            look.Add(Blooming(16, 8, 8), Sprays.In(colour)).Add(Blooming(54, 5, 40), Sprays.In(colour.Lighter()));
        return Prop.Named("Bush").Looks(look).Fixed(SurfaceMaterial.Fabric);

        // Lifts a rose to just outside the crown, tips it over so that it sits at an angle of "up"
        // degrees above the horizontal, then squashes and raises it exactly as the leaves were. A
        // change to Squat or to that lift has to reach both, or the roses leave the surface.
        Shape Blooming(float up, int count, float turn) =>
            Sprays
                .FullRose(0.062f)
                .At(y: radius * 0.97f)
                .Turned(x: 90 - up)
                .Turned(y: turn)
                .Scaled(1, Squat, 1)
                .At(y: size * 0.3f)
                .Around(count);
    }

    /// <summary>A clump of three, which the cat walks through.</summary>
    public static Prop Tulips(Colour? petals = null)
    {
        const float Cup = 0.08f;
        var colour = petals ?? Palette.Berry;
        var look = new Model();
        for (var i = 0; i < 3; i++)
        {
            var (turn, height) = (Quaternion.Euler(0, i * 120, 0), 0.21f + i * 0.05f);
            // The stalk leans outwards, from 0.035 at the foot to about 0.085 at the top. The
            // shared turn sets the three plants 120 degrees apart.
            var (foot, top) = (turn * new Vector3(0.035f, 0, 0), turn * new Vector3(0.085f, height, 0.01f));
            Add(Sprays.Stalk(0.0055f, foot, turn * new Vector3(0.05f, height * 0.55f, 0), top), Palette.Leaf);
            // Two blades for three flowers, at 60 and 180 degrees, half way between the turns of
            // the stalks.
            if (i > 0)
                Add(
                    Sprays.Blade(0.2f + i * 0.03f, 0.07f, curl: 55).Turned(y: i * 120 - 60),
                    Palette.Leaf.Lighter(0.06f)
                );
            // Stretching the sideways part by 1.6 tips the flower further than the straight line
            // from foot to top. For the first tulip that gives about 21 degrees instead of 14,
            // near the slope of the upper half of its stalk.
            var lean = Quaternion.FromTo(Vector3.Up, (top - foot) * new Vector3(1.6f, 1, 1.6f));
            Add(Sprays.Tulip(Cup).Turned(lean).At(top), colour);
            // The inner petals are turned by 60 degrees before the lean, so they spin about the
            // flower's own axis and not about the vertical.
            Add(
                Sprays.Tulip(Cup, isInner: true).Scaled(0.82f, 0.97f, 0.82f).Turned(y: 60).Turned(lean).At(top),
                colour.Darker(0.14f)
            );
            // Mapping each corner to the same point of the picture gives the cone one even tone.
            Add(
                Cone(0.007f, Cup * 0.45f, sides: 3)
                    .At(y: Cup * 0.3f)
                    .Mapped(_ => new(0.25f, 0.12f))
                    .Turned(lean)
                    .At(top),
                Palette.Lemon
            );
        }
        return Prop.Named("Tulips").Looks(look).Fixed();

        // Wraps each part so that it yields. A part given straight to the model would stay stiff.
        void Add(Shape part, Colour tint) => look.Add(Sprays.Yielding(part), Sprays.In(tint));
    }

    /// <summary>All of it leans aside before the cat, so that no leaf covers the view.</summary>
    /// <param name="isInPaving">It grows out of a handful of earth, in a ring of stones.</param>
    public static Prop Sunflower(float height = 1.5f, bool isInPaving = false)
    {
        const int Leaves = 4;
        const float Bend = 0.5f;
        const int Stones = 9;
        var look = new Model();
        if (isInPaving)
            look.Add(Blob(0.23f, 0.05f, 0.23f, sides: 12).Lumpy(0.12f), Patterns.Earth(Palette.Soil));
        // The stones lie 40 degrees apart with their middles on the rim of the earth, in three
        // greys by turns. Like the earth they bypass Add, so they stay put while the plant leans.
        for (var i = 0; isInPaving && i < Stones; i++)
            look.Add(
                Blob(0.07f, 0.05f, 0.05f, squareness: 0.3f, sides: 8)
                    .Lumpy(0.2f, seed: i)
                    .At(0, 0.012f, -0.115f)
                    .Turned(y: 360f * i / Stones),
                Palette.Concrete.Darker(i % 3 * 0.1f)
            );
        // The middle point stays at 0.5 whatever the height, so a height below that would put it
        // above the flower.
        Add(
            Sprays.Stalk(0.017f, default, Vector3.Up * Bend, Vector3.Up * height, sides: 5),
            Palette.Leaf.Lighter(0.1f)
        );
        // Flares the foot of the stalk. Its top radius of 0.0175 is just over the stalk's 0.017,
        // so the two meet without a step.
        Add(
            Sprays.Green(Lathe([(0.04f, 0), (0.025f, 0.035f), (0.0175f, 0.11f)], sides: 5)),
            Palette.Leaf.Lighter(0.1f)
        );
        Add(Sprays.Sunflower(0.23f).Facing().Turned(x: -12).At(0, height, -0.03f), Colour.White);
        // The back of the flower head. It repeats the head's tilt of 12 degrees and its position,
        // so the three figures must change together.
        Add(
            Sprays.Green(Dome(0.09f, sides: 8)).Scaled(1, 0.5f, 1).Turned(x: 90 - 12).At(0, height, -0.03f),
            Palette.Leaf
        );
        for (var i = 0; i < Leaves; i++)
        {
            // One above the other on alternate sides, the youngest at the top.
            var (up, turn) = (height * (0.3f + 0.15f * i), 62 + i * 157);
            // Shrinks from 1.1 to 0.65 over the four leaves. With Leaves raised to 9 it would fall
            // below zero.
            var size = 1.1f - 0.15f * i;
            var tint = Palette.Leaf.Lighter(0.04f + 0.05f * i);
            Add(
                Sprays.Stalk(0.006f, default, new(0, 0.03f, -0.05f), new(0, 0.075f, -0.105f)).Turned(y: turn).At(y: up),
                tint
            );
            // Takes the same turn and lift as its stalk, and starts a little short of the stalk's
            // tip so that no gap shows.
            Add(
                Sprays
                    .HeartLeaf(0.31f * size, 0.27f * size)
                    .Turned(x: -48)
                    .At(0, 0.07f, -0.1f)
                    .Turned(y: turn)
                    .At(y: up),
                tint
            );
        }
        return Prop.Named("Sunflower").Looks(look).Fixed();

        void Add(Shape part, Colour tint) => look.Add(Sprays.Yielding(part), Sprays.In(tint));
    }

    /// <summary>Tufts that no mower reaches, at the foot of a wall that runs along X behind them.</summary>
    public static Prop Verge(float length = 2)
    {
        const float Pitch = 0.13f;

        // The two corners of a blade's foot face different ways, if only just: if they could merge far from the eye, a
        // whole row would vanish at one blow.
        var (first, second) = (new Vector3(0, 0.72f, -0.69f), new Vector3(0, 0.69f, -0.72f));
        // The seed comes from the length, so verges of equal length are identical. Draws are taken
        // in sequence: one more inside the loop changes the tufts after it.
        var (builder, random) = (new ShapeBuilder(), new SeededRandom((int)(length * 100)));
        // Steps vary from 0.052 to 0.208, which gives roughly 15 tufts over a length of 2. A
        // length of zero gives none.
        for (var x = -length / 2; x < length / 2; x += Pitch * random.Range(0.4f, 1.6f))
        {
            var (root, tall) = (new Vector3(x, 0, -random.Range(0.015f, 0.06f)), random.Range(0.11f, 0.17f));
            for (var blade = -1; blade <= 1; blade++)
            {
                // The outer blades lean sideways by 0.23 to 0.53 and the middle one by at most
                // 0.15, so a tuft always fans out. Z stays negative, away from the wall.
                var lean = new Vector3(blade * 0.38f + random.Range(-0.15f, 0.15f), 1, -random.Range(0.1f, 0.6f));
                var (foot, half) = (root + Vector3.Right * (blade * 0.02f), Vector3.Right * 0.0135f);
                builder.Triangle(
                    builder.Add(foot - half, first),
                    builder.Add(foot + half, second),
                    builder.Add(foot + lean * (tall * random.Range(0.9f, 1)), first)
                );
            }
        }
        var look = new Model().Add(
            // Both sides are lit alike, as grass that lets the light through.
            builder.ToShape().TwoSided().Shaded((_, normal) => normal.Y < 0 ? -normal : normal),
            at => Colour.Lerp(Palette.Leaf.Darker(0.1f), Palette.SpringGreen, at.Y * 8)
        );
        return Prop.Named("Verge").Looks(look.Floating()).Fixed();
    }

    /// <summary>For the foot of a wall.</summary>
    public static Prop Ivy(float height = 2.4f)
    {
        var leaves = Sprays.Rosette(0.3f);
        var (look, random) = (new Model().Floating(), new SeededRandom((int)(height * 10)));
        // The stem line wanders as a sine while the scatter about it narrows from about 0.61
        // either way at the foot to 0.08 at the top. The default height gives about 52 rosettes;
        // 0.1 or less gives none.
        for (var y = 0.1f; y < height; y += 0.045f)
        {
            var x = MathF.Sin(y * 2.4f) * 0.2f + random.Range(-0.55f, 0.55f) * (1.15f - y / height);
            look.Add(
                leaves.Turned(x: 18, z: random.Range(-180f, 180f)).At(x, y, random.Range(-0.05f, -0.02f)),
                Sprays.In(Colour.Lerp(Palette.Forest, Palette.SpringGreen, random.Value))
            );
        }
        return Prop.Named("Ivy").Looks(look).Fixed();
    }
}
