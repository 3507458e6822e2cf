using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Props;

// What grows on them, from afar and before a cat's nose.
public static partial class Lawns
{
    /// <summary>Along an arched blade: how far up, its share of the full width, and of the light colour.</summary>
    private static readonly (float Up, float Wide, float Light)[] ArchedSteps =
    [
        (0, 0.65f, 0.7f),
        (0.36f, 1, 0.1f),
        (0.74f, 0.68f, 0.45f),
        (1, 0, 1),
    ];

    /// <summary>Hardly darker than the painted lawn round it.</summary>
    private static readonly Colour LongGrass = Colour.Lerp(Palette.Leaf, Palette.SpringGreen, 0.45f);

    /// <summary>
    /// The shader gives blades their width, so that none is ever seen edge-on: a normal points across its blade, and
    /// the first texture coordinate says how far to go there.
    /// </summary>
    /// <param name="isFar">
    /// Gives each blade one triangle for two. Only its foot gets wider, which the grass in front hides.
    /// </param>
    private static Mesh Tuft(float height, bool isFar = false)
    {
        const int Blades = 4;
        var builder = new MeshBuilder();
        for (var blade = 0; blade < Blades; blade++)
        {
            // One edge is straight, and the other bulges: half of them bend to the left.
            var (turn, side) = (Quaternion.Euler(0, blade * 97, 0), blade % 2 * 2 - 1);
            var (tall, reach) = (height * (1 - blade * 0.12f), height * 0.3f + 0.02f);

            // They come out of the painted lawn in its own colour, or they would seem to stand on it.
            var green = LongGrass.Darker(blade * 0.05f);
            var (dark, light) = (green.Darker(0.14f), Colour.Lerp(green, Palette.SpringGreen, 0.8f));
            var left = Add(-0.006f, 0, 0.02f, Colour.Lerp(green, Palette.SpringGreen, 0.6f));
            var tip = Add(-0.01f, 1, reach, light);
            if (isFar)
            {
                // Where the edge from the tip through the middle meets the ground.
                const float Foot = -0.45f / 0.55f;
                var foot = Add(
                    Scalar.LerpUnclamped(0.008f, -0.01f, Foot),
                    0,
                    Scalar.LerpUnclamped(0.03f, reach, Foot),
                    Colour.LerpUnclamped(dark, light, Foot)
                );
                builder.AddTriangle(left, tip, foot);
                continue;
            }

            var right = Add(0.006f, 0, 0.02f, Colour.Lerp(green, Palette.SpringGreen, 0.85f));
            var middle = Add(0.008f, 0.45f, 0.03f, dark);
            builder.AddTriangle(left, middle, right);
            builder.AddTriangle(left, tip, middle);

            int Add(float x, float y, float z, Colour colour) =>
                builder.AddVertex(turn * new Vector3(0, y * tall, z), turn * Vector3.Right, colour, new(x * side, 0));
        }
        return builder.ToMesh("Tuft");
    }

    /// <summary>The same tuft before a cat's nose.</summary>
    private static Mesh ArchedTuft(float height)
    {
        const int Blades = 7;
        var builder = new MeshBuilder();
        for (var blade = 0; blade < Blades; blade++)
        {
            // The last ones fill the middle.
            var isInner = blade >= 4;
            var turn = Quaternion.Euler(0, blade * 97 + (isInner ? 40 : 0), 0);
            var tall = height * (isInner ? 0.83f - blade * 0.07f : 0.88f - blade * 0.1f);
            var tip = new Vector3((blade % 2 * 2 - 1) * 0.014f, tall, height * (isInner ? 0.18f : 0.3f));
            var green = LongGrass.Darker(blade % 4 * 0.05f);
            var light = Colour.Lerp(green, Palette.SpringGreen, 0.85f);
            AddArched(builder, turn * new Vector3(0, 0, 0.02f), turn, tip, 0.0105f, green.Darker(0.1f), light);
        }
        return builder.ToMesh("Arched tuft");
    }

    /// <summary>A slender blade that tapers and bends over, in the light colour at its foot and tip.</summary>
    private static void AddArched(
        MeshBuilder builder,
        Vector3 foot,
        Quaternion turn,
        Vector3 tip,
        float width,
        Colour dark,
        Colour light
    )
    {
        var (left, right) = (-1, -1);
        foreach (var (up, wide, lightness) in ArchedSteps)
        {
            var arch = up * up;
            var middle = foot + turn * (tip * new Vector3(arch, 1.14f * up - 0.14f * up * arch, arch));
            var colour = Colour.Lerp(dark, light, lightness);
            var nextLeft = Add(-wide / 2, colour);
            if (wide == 0)
            {
                builder.AddTriangle(left, nextLeft, right);
                return;
            }

            // One half lies in the shade of the fold.
            var nextRight = Add(wide / 2, Colour.Lerp(colour, light, 0.3f));
            if (left >= 0)
                builder.AddQuad(left, nextLeft, nextRight, right);
            (left, right) = (nextLeft, nextRight);

            int Add(float across, Colour shade) =>
                builder.AddVertex(middle, turn * Vector3.Right, shade, new(across * width, 0));
        }
    }

    /// <summary>Fine blades that stand apart, in the colours of the painted lawn that they grow from.</summary>
    private static Mesh Turf(bool isArched = false) =>
        FineBlades("Turf", 9, height: 0.052f, width: 0.009f, tip: Palette.SpringGreen.Lighter(0.15f), isArched);

    /// <summary>What a cat in long grass sees between the tufts.</summary>
    private static Mesh Undergrowth(float height, bool isArched = false) =>
        FineBlades("Undergrowth", 7, height, width: 0.01f, tip: Palette.SpringGreen, isArched);

    /// <param name="isArched">Makes them slender and bent, for a cat's nose.</param>
    private static Mesh FineBlades(string name, int count, float height, float width, Colour tip, bool isArched)
    {
        var (builder, random) = (new MeshBuilder(), new SeededRandom(3));
        for (var blade = 0; blade < count; blade++)
        {
            var turn = Quaternion.Euler(0, random.Value * 360, 0);
            var foot = new Vector3(random.Range(-0.09f, 0.09f), 0, random.Range(-0.09f, 0.09f));
            var lean = new Vector3(0, height * random.Range(0.54f, 1), random.Range(0.012f, 0.03f));
            var shade = Colour.Lerp(Palette.SpringGreen, Palette.Leaf, random.Range(0.3f, 0.7f));
            if (!isArched)
            {
                builder.AddTriangle(
                    Add(Vector3.Zero, -width / 2, shade),
                    Add(Vector3.Zero, width / 2, shade),
                    Add(lean, 0, tip)
                );
                continue;
            }

            var dark = Colour.Lerp(Palette.SpringGreen, shade, 0.7f);
            AddArched(builder, foot, turn, lean * new Vector3(0, 1, 1.4f), width * 0.55f, dark, Palette.SpringGreen);

            int Add(Vector3 at, float across, Colour colour) =>
                builder.AddVertex(foot + turn * at, turn * Vector3.Right, colour, new(across, 0));
        }
        return builder.ToMesh(name);
    }

    private static Vector3 StalkOfDaisy => new(0, 0.05f, 0);

    private static Mesh Daisy()
    {
        const int Petals = 7;
        var (builder, top) = (new MeshBuilder(), StalkOfDaisy);
        AddStalk(builder);
        for (var petal = 0; petal < Petals; petal++)
        {
            var turn = Quaternion.Euler(0, petal * 360f / Petals, 0);
            builder.AddTriangle(
                AddUpright(builder, top, Palette.China),
                AddUpright(builder, top + turn * new Vector3(-0.007f, 0.003f, 0.018f), Palette.China),
                AddUpright(builder, top + turn * new Vector3(0.007f, 0.002f, 0.018f), Palette.China)
            );
        }
        builder.AddQuad(Eye(0), Eye(90), Eye(180), Eye(270));
        return builder.ToMesh("Daisy");

        int Eye(float turn) =>
            AddUpright(
                builder,
                top + Quaternion.Euler(0, turn, 0) * new Vector3(0, 0.0045f, 0.006f),
                Palette.SafetyYellow
            );
    }

    /// <summary>The same flower before a cat's nose.</summary>
    private static Mesh OpenDaisy()
    {
        const int Petals = 13;
        const int Corners = 10;
        var (builder, top) = (new MeshBuilder(), StalkOfDaisy);
        AddStalk(builder);
        for (var petal = 0; petal < Petals; petal++)
        {
            // Every other one lies a little lower, and so in the shade of its neighbours.
            var (turn, lift) = (Quaternion.Euler(0, petal * 360f / Petals, 0), petal % 2 * 0.0015f);
            var white = Palette.China.Darker(0.08f - petal % 2 * 0.08f);
            var (foot, left, right) = (At(0, 0, 0.003f), At(-0.0036f, 0.003f, 0.013f), At(0.0036f, 0.003f, 0.013f));
            var (leftTip, rightTip) = (At(-0.0018f, 0.0025f, 0.0185f), At(0.0018f, 0.0025f, 0.0185f));
            builder.AddTriangle(foot, left, right);
            builder.AddQuad(left, leftTip, rightTip, right);

            int At(float x, float y, float z) =>
                AddUpright(builder, top + turn * new Vector3(x, y + lift, z), z < 0.01f ? white.Darker(0.12f) : white);
        }
        var middle = AddUpright(builder, top + Vector3.Up * 0.008f, Palette.SafetyYellow.Lighter(0.15f));
        for (var corner = 0; corner < Corners; corner++)
            builder.AddTriangle(middle, Rim(corner), Rim(corner + 1));
        return builder.ToMesh("Open daisy");

        int Rim(int corner) =>
            AddUpright(
                builder,
                top + Quaternion.Euler(0, corner * 360f / Corners, 0) * new Vector3(0, 0.0035f, 0.0062f),
                Palette.Mustard
            );
    }

    private static void AddStalk(MeshBuilder builder) =>
        builder.AddTriangle(
            AddUpright(builder, new(-0.002f, 0, 0), Palette.Leaf),
            AddUpright(builder, new(0.002f, 0, 0), Palette.Leaf),
            AddUpright(builder, StalkOfDaisy, Palette.SpringGreen)
        );

    private static int AddUpright(MeshBuilder builder, Vector3 at, Colour colour) =>
        builder.AddVertex(at, Vector3.Up, colour);
}
