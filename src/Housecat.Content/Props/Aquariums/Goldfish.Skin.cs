/*
 * Builds the goldfish's skinned mesh, its material and the page that both share. AddParts hands
 * over each part with a place on the page, a colour by position and a bone weight by position;
 * BuildSkin appends the part and weighs the vertices it brought. The bone numbers are the order in
 * which Make lists the bones for Bind. PartOf cuts the finished skin up by bone, so it needs the
 * bind poses that are on the mesh only after Bind. The places on the page tie shape to paint:
 * OnPage sends parts there and DrawPage paints there, in the same units.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

// Its looks: one skin over all links, painted from one page in greys that its colour tints.
internal static partial class Goldfish
{
    /// <summary>
    /// Indices into the bones as Make passes them to Bind: head, middle, tail, veil, jaw, then the
    /// fins at sides -1 and 1. Change one order without the other and parts of the skin follow the
    /// wrong bone.
    /// </summary>
    private const int Head = 0,
        Middle = 1,
        Tail = 2,
        Veil = 3,
        Jaw = 4,
        LeftFin = 5,
        RightFin = 6;

    /// <summary>
    /// Trunk starts at this z and runs back by Length, so it ends at 0.05 - 0.116 = -0.066, a
    /// little behind Stalk.
    /// </summary>
    private const float Nose = 0.05f;
    private const float Length = 0.116f;

    /// <summary>
    /// Make puts the jaw and fin bones at these two points, and the skin is modelled round them, so
    /// a bone turns its part about the right place. FinRoot is for side 1; the other side negates
    /// its x.
    /// </summary>
    private static readonly Vector3 JawHinge = new(0, -0.008f, 0.03f);
    private static readonly Vector3 FinRoot = new(0.019f, -0.013f, 0.006f);

    // Places on the page, in its units: left, top, width and height.
    private static readonly (float X, float Y, float Width, float Height) Flank = (0, 0, 100, 50);
    /// <summary>
    /// DrawWeb paints two units beyond this place on each side, so that sampling at the edge of a
    /// fin meets more web and not its neighbour on the page.
    /// </summary>
    private static readonly (float X, float Y, float Width, float Height) Web = (2, 54, 44, 44);
    private static readonly (float X, float Y, float Width, float Height) Iris = (50, 52, 24, 24);
    private static readonly (float X, float Y, float Width, float Height) Throat = (80, 56, 10, 10);
    private static readonly (float X, float Y, float Width, float Height) Lip = (60, 84, 10, 10);

    /// <summary>It browns and frosts like any other food.</summary>
    internal static Material Skin =>
        Materials.Get(
            "Goldfish",
            () =>
            {
                // A clone, so that the page and the gloss do not end up on the food material that
                // other props use.
                var material = HeatMaterials.Food.Clone();
                material.Texture = Page;
                material.SetFloat("_Glossiness", 0.3f);
                return material;
            }
        );

    /// <summary>
    /// The page is square and measured in hundredths of its side, whatever its pixels: OnPage
    /// divides by 100.
    /// </summary>
    private static ImageTexture Page => Sketch.Paint("Goldfish", 512, 512, DrawPage);

    /// <param name="cells">The share of its detail that it has.</param>
    private static Mesh BuildSkin(Colour scales, float cells = 1) =>
        Shared<Mesh>
            .Get(
                ("Goldfish", scales, cells),
                () =>
                {
                    // One weight is kept per vertex, in the order of the builder's vertices, since
                    // SetBoneWeights matches them by position in the list.
                    var (builder, weights) = (new MeshBuilder(), new List<BoneWeight>());
                    AddParts(
                        scales,
                        cells,
                        (shape, page, colourAt, weightAt) =>
                        {
                            // The part's own texture coordinates run from 0 to 1 and are squeezed
                            // into its place on the page before it is appended.
                            var part = shape.Mapped(uv => OnPage(uv, page));
                            builder.Append(
                                new Model().Add(part, Skin, colourAt).Floating().ToMesh(),
                                Matrix4x4.Identity
                            );
                            // Before the loop, weights.Count is the number of vertices that
                            // earlier parts left, so the slice holds just the new ones. It is
                            // taken once, and the weights added inside the loop do not shift it.
                            // Reading the vertices back from the builder also covers those that
                            // pairing and two sides add.
                            foreach (var vertex in builder.Vertices[weights.Count..])
                                weights.Add(weightAt(vertex.Position));
                        }
                    );
                    var mesh = builder.ToMesh("Goldfish");
                    mesh.SetBoneWeights([.. weights]);
                    return mesh;
                }
            )
            .Clone();

    /// <summary>The triangles that one bone moves most, in its own space.</summary>
    private static Mesh PartOf(Mesh skin, int bone) =>
        Shared<Mesh>.Get(
            ("Part of a goldfish", bone),
            () =>
            {
                // The key has no colour and no detail: the shape does not depend on the scales,
                // and Outline passes the fully detailed skin. The result is shared between fish
                // and not cloned, so it must not be altered for one of them.
                var (builder, whole, weights) = (new MeshBuilder(), new MeshBuilder(), skin.GetBoneWeights());
                // A bind pose takes a vertex from the skin's space to the bone's, which is where a
                // plain renderer on that bone needs it.
                whole.Append(skin, skin.BindPoses[bone]);
                // A triangle goes to the dominant bone of its first corner. The other corners are
                // not asked, so a triangle across a joint lands in one part only and leaves no
                // hole.
                for (var i = 0; i < skin.IndexCount; i += 3)
                    if (weights[skin.GetIndex(i)].Dominant.Bone == bone)
                        builder.AddTriangle(Corner(i), Corner(i + 1), Corner(i + 2));
                return builder.ToMesh("Part of a goldfish");

                // Adds a fresh vertex for each corner, so neighbouring triangles in a part no
                // longer share theirs.
                int Corner(int index) => builder.AddVertex(whole.Vertices[skin.GetIndex(index)]);
            }
        );

    /// <summary>
    /// Both functions are given positions in the space of the whole fish, after the part has been
    /// put in its place.
    /// </summary>
    private delegate void Adder(
        Shape shape,
        (float X, float Y, float Width, float Height) page,
        Func<Vector3, Colour> colourAt,
        Func<Vector3, BoneWeight> weightAt
    );

    private static void AddParts(Colour scales, float cells, Adder add)
    {
        // The belly keeps 22 % of the scale colour, and the fin edges go 35 % of the way to white
        // china, so both follow the colour that Make is given.
        var (belly, pale) = (Colour.Lerp(Palette.Cream, scales, 0.22f), Colour.Lerp(scales, Palette.China, 0.35f));
        add(Trunk(cells), Flank, Hide, AlongSpine);
        // From the plain scale colour at a height of 0.028 to the pale one at 0.058, just above
        // the fin's highest point of about 0.055.
        add(DorsalFin(cells), Web, at => Colour.Lerp(scales, pale, (at.Y - 0.028f) / 0.03f), AlongSpine);
        add(TailFin(cells), Web, at => Colour.Lerp(scales, pale, (Stalk - at.Z) / 0.055f), AlongTail);
        add(BellyFin(cells).Paired(), Web, _ => pale, AlongSpine);
        add(
            Eye(Dome(0.0112f, sides: Cells(16, cells)).MappedFromAbove()),
            Iris,
            _ => Colour.White,
            _ => BoneWeight.Rigid(Head)
        );
        // The lid round the eye is left out of the coarse mesh. The exact comparison holds because
        // the near skin uses the default of 1 and the far one passes 0.4.
        if (cells == 1)
            add(
                Eye(Torus(0.0108f, 0.0026f, sides: 16)),
                Lip,
                at => Hide(at).Darker(0.08f),
                _ => BoneWeight.Rigid(Head)
            );
        // The throat and the iris have their own colours on the page, so their vertices are white.
        // The lip is the reverse: its place stays white and the vertices bring the colour.
        add(Mouth, Throat, _ => Colour.White, _ => BoneWeight.Rigid(Head));
        add(Chin, Lip, _ => belly, _ => BoneWeight.Rigid(Jaw));
        // Side -1 goes with LeftFin, as in Make, where the fin bones are created in the same
        // order.
        foreach (var (side, bone) in new[] { (-1, LeftFin), (1, RightFin) })
            add(
                SideFin(cells).At(FinRoot * new Vector3(side, 1, 1)),
                Web,
                at => Colour.Lerp(scales, pale, (at.Y - FinRoot.Y) / 0.03f),
                _ => BoneWeight.Rigid(bone)
            );

        // Belly colour at a height of -0.022, back colour from 0.004, and an even mix at -0.009.
        // Above that the back darkens in step with height, fully at 1/28, about 0.036.
        Colour Hide(Vector3 at) =>
            Colour.Lerp(
                belly,
                Colour.Lerp(scales, scales.Darker(0.25f), at.Y * 28),
                Scalar.InverseLerp(-0.022f, 0.004f, at.Y)
            );
    }

    /// <summary>
    /// The blends meet without a step. Head gives way to Middle from z = -0.009 to -0.041, half and
    /// half at Waist; Middle gives way to Tail from -0.041 to -0.065. At -0.041 both branches give
    /// Middle the whole weight.
    /// </summary>
    private static BoneWeight AlongSpine(Vector3 at) =>
        at.Z > Waist - 0.016f
            ? BoneWeight.Between(Head, Middle, Scalar.InverseLerp(Waist + 0.016f, Waist - 0.016f, at.Z))
            : BoneWeight.Between(Middle, Tail, Scalar.InverseLerp(Stalk + 0.016f, Stalk - 0.008f, at.Z));

    /// <summary>
    /// At Stalk - 0.008 AlongSpine has already given Tail the whole weight, so the fin can go on
    /// from there and pass to Veil between -0.067 and -0.107.
    /// </summary>
    private static BoneWeight AlongTail(Vector3 at) =>
        at.Z > Stalk - 0.008f
            ? AlongSpine(at)
            : BoneWeight.Between(Tail, Veil, Scalar.InverseLerp(Stalk - 0.01f, Stalk - 0.05f, at.Z));

    /// <summary>
    /// Blunt in front and drawn out behind. Its texture runs from nose to tail, and on either side from back to belly.
    /// </summary>
    private static Shape Trunk(float cells) =>
        Sheet(
                Cells(16, cells),
                Cells(13, cells),
                (u, v) =>
                {
                    // The power crowds the rings towards the blunt nose: v = 0.5 is only 0.38 of
                    // the way back. Mapped raises v to the same power, so that the scales on the
                    // page are not stretched. It also folds u about the belly, which lets both
                    // flanks use one painting.
                    var share = MathF.Pow(v, 1.4f);
                    var (sin, cos) = MathF.SinCos(MathF.Tau * u);
                    // Girth falls to nothing at both ends, while the second term grows towards the
                    // tail and leaves a stalk there, about 0.007 wide and 0.017 high.
                    var (girth, stalk) = (Girth(share), share * share);
                    return new Vector3(
                        -sin * (0.0245f * girth + 0.0035f * stalk),
                        cos * (cos > 0 ? 0.032f * girth + 0.009f * stalk : 0.029f * girth + 0.008f * stalk),
                        Nose - Length * share
                    );
                }
            )
            .Mapped(uv => new(MathF.Pow(uv.Y, 1.4f), MathF.Abs(2 * uv.X - 1)));

    /// <summary>
    /// Fullest where share to the power 0.75 is a half, at about 0.4 of the length. Max guards
    /// against a sine just below zero from rounding, whose fractional power would be NaN.
    /// </summary>
    private static float Girth(float share) => MathF.Pow(MathF.Max(float.SinPi(MathF.Pow(share, 0.75f)), 0), 0.8f);

    private static Shape DorsalFin(float cells) =>
        Sheet(
                Cells(9, cells),
                Cells(4, cells),
                (u, v) =>
                {
                    // The sine is sampled from 0.08 to 0.96 and not from 0 to 1, so the fin starts
                    // at a height of about 0.021 and ends at 0.005 instead of in two points.
                    var height =
                        0.03f * MathF.Pow(MathF.Max(float.SinPi(MathF.Pow(0.08f + u * 0.88f, 0.62f)), 0), 0.7f);
                    // The ripple grows with v squared, which keeps the root still on the back. The
                    // root sinks by 0.01 towards the tail, as the back does.
                    return new Vector3(
                        0.0022f * MathF.Sin(u * 15) * v * v,
                        0.0255f - 0.01f * u * u + v * height,
                        0.02f - 0.052f * u - 0.016f * v
                    );
                }
            )
            .TwoSided();

    /// <summary>Two veils that share their upper edge, so that it is as wide from above as from the side.</summary>
    private static Shape TailFin(float cells) =>
        Sheet(
                Cells(16, cells),
                Cells(5, cells),
                (u, v) =>
                {
                    // Forked, with round lobes and a scalloped edge. The lower ones end where the belly does, since it
                    // may lie on a floor.
                    var lobe = MathF.Abs(2 * u - 1);
                    // In turn: the length, the fork, the rounding of the tips, five scallops and
                    // the shortening of the lower lobe. At u = 0.15 that gives about 0.062, at the
                    // middle 0.041 and at u = 0.85 only 0.039.
                    var reach =
                        0.078f
                        * (0.58f + 0.42f * MathF.Pow(lobe, 1.2f))
                        * MathF.Sqrt(1 - MathF.Pow(lobe, 5) * 0.86f)
                        * (1 + 0.05f * MathF.Cos(u * 31.4f))
                        * (1 - 0.38f * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0.4f, 0.9f, u)));
                    // The rays fan out from 0.95 radians above the level at u = 0 to as much below
                    // it at u = 1.
                    var (sin, cos) = MathF.SinCos((1 - 2 * u) * 0.95f);
                    // Sideways it opens with u, to about 0.03 at the lower edge. The root starts
                    // at Stalk + 0.004, inside the trunk, so no gap shows.
                    return new Vector3(
                        v * (0.004f + 0.03f * u * v) + 0.003f * MathF.Sin(u * 17) * v * v,
                        (1 - 2 * u) * 0.006f + sin * reach * v + 0.006f * v,
                        Stalk + 0.004f - cos * reach * v
                    );
                }
            )
            .TwoSided()
            .Paired();

    /// <summary>
    /// The root at -0.022 lies inside the belly, which reaches down to about -0.03 there.
    /// </summary>
    private static Shape BellyFin(float cells) =>
        Sheet(
                Cells(4, cells),
                Cells(3, cells),
                (u, v) =>
                    new Vector3(
                        0.006f + 0.012f * v,
                        -0.022f - 0.013f * v * (1 - 0.35f * u),
                        -0.006f - 0.016f * u - 0.012f * v
                    )
            )
            .TwoSided();

    /// <summary>It stands up from its root, and is folded down and out by its bone.</summary>
    private static Shape SideFin(float cells) =>
        Sheet(
                Cells(8, cells),
                Cells(4, cells),
                (u, v) =>
                    new Vector3(
                        0.0015f * MathF.Sin(u * 12) * v,
                        v * 0.036f * (0.5f + 0.5f * MathF.Pow(MathF.Max(float.SinPi(u), 0), 0.6f)),
                        (u - 0.5f) * (0.007f + 0.022f * v)
                    )
            )
            .TwoSided();

    private static Shape Mouth => Disc(0.0075f, sides: 12).Turned(x: 180).Turned(x: -42).At(0, -0.0075f, 0.0425f);

    /// <summary>
    /// Set ahead of JawHinge and weighted to the jaw alone, so that turning that bone swings it
    /// away from the throat, which stays with the head.
    /// </summary>
    private static Shape Chin => Blob(0.015f, 0.008f, 0.021f, sides: 12).Turned(x: 12).At(0, -0.0135f, 0.0385f);

    /// <summary>
    /// Takes a shape that lies flat and faces up. The eye and its lid go through the same turns and
    /// so stay together.
    /// </summary>
    private static Shape Eye(Shape lying) =>
        lying.Turned(y: -90).Turned(z: -90).Turned(y: -18, z: 8).At(0.0155f, 0.0075f, 0.026f).Paired();

    /// <summary>An even number, since the belly and the fork are in the middle.</summary>
    private static int Cells(int most, float share) => Math.Max(2 * (int)(most * share / 2 + 0.5f), 2);

    /// <summary>
    /// Page units count down from the top, but v counts up, hence the two flips. For Web, (0, 0)
    /// becomes (0.02, 0.02) and (1, 1) becomes (0.46, 0.46).
    /// </summary>
    private static Vector2 OnPage(Vector2 uv, (float X, float Y, float Width, float Height) place) =>
        new((place.X + uv.X * place.Width) / 100, 1 - (place.Y + (1 - uv.Y) * place.Height) / 100);

    /// <summary>
    /// The order counts. Scales and head spill below the flank, down to about 55, and the web, iris
    /// and throat then cover what falls on their places.
    /// </summary>
    private static void DrawPage(Sketch page)
    {
        page.Fill(Colour.White);
        DrawScales(page);
        DrawHead(page);
        page.At(Web.X - 2, Web.Y - 2, DrawWeb);
        page.At(Iris.X + 12, Iris.Y + 12, DrawIris);
        page.Box(Throat.X - 4, Throat.Y - 4, 18, 18, Colour.Hex(0x8A3440));
    }

    /// <summary>Each row lies under the one before it, as the fish would otherwise be rubbed the wrong way.</summary>
    private static void DrawScales(Sketch page)
    {
        const float Step = 4.6f,
            Rise = 5f;
        // Columns run from the tail to the nose, so that each later one covers the front of the
        // one behind. Odd columns sit half a row lower, and rows -1 and 10 fill the edges.
        for (var column = 19; column >= 4; column--)
        for (var row = -1; row <= 10; row++)
        {
            var (x, y) = (column * Step + 6, (row + (column & 1) * 0.5f) * Rise);
            // The lighter oval is shifted towards the nose, which leaves a dark rim at the tail
            // end of the scale.
            page.Oval(x, y, 4.2f, 2.9f, Colour.White.Darker(0.24f))
                .Oval(x - 0.55f, y, 4f, 2.6f, Colour.White.Darker(0.05f))
                .Oval(x - 0.2f, y - 0.5f, 2f, 1.1f, Colour.White);
        }
    }

    /// <summary>Smooth, with a gill cover, a blush and a few freckles.</summary>
    private static void DrawHead(Sketch page) =>
        page.Path("M-2 -2 H26 Q37 25 25 52 H-2 Z", Colour.White.Darker(0.3f))
            .Path("M-2 -2 H24.5 Q35 25 23.5 52 H-2 Z", Colour.White.Darker(0.03f))
            .Path("M22 12 Q29 25 21 40", Colour.White.Darker(0.13f), outline: 0.8f)
            .Oval(17, 33, 5, 4, Palette.Coral.WithAlpha(0.28f))
            .Circle(12, 7, 0.7f, Colour.White.Darker(0.2f))
            .Circle(16, 5, 0.9f, Colour.White.Darker(0.2f))
            .Circle(19, 9, 0.6f, Colour.White.Darker(0.2f));

    /// <summary>Rays that fork on their way from the root, below, to the edge.</summary>
    private static void DrawWeb(Sketch page)
    {
        // The lighter band at the top is the outer edge of the fin.
        page.Box(0, 0, 48, 48, Colour.White.Darker(0.04f)).Box(0, 0, 48, 5, Colour.White);
        for (var i = 0; i < 12; i++)
        {
            var x = 2 + i * 4f;
            // Invariant, since a decimal comma would be read as a separator in the path.
            var ray = FormattableString.Invariant($"M{x} 48 V24 Q{x} 16 {x - 1.1f} 3 M{x} 24 Q{x} 16 {x + 1.1f} 3");
            page.Path(ray, Colour.White.Darker(0.22f), outline: 0.7f);
        }
    }

    /// <summary>
    /// Drawn about its centre, from the largest circle to the smallest, with the glints last. The
    /// white reaches 14, past the 12 that the place allows.
    /// </summary>
    private static void DrawIris(Sketch page) =>
        page.Circle(0, 0, 14, Palette.China)
            .Circle(0, 0, 8.4f, Palette.Walnut)
            .Circle(0, 0, 7.8f, Palette.Mustard)
            .Circle(0, 0, 6.4f, Palette.Lemon)
            .Circle(0, 0, 5.2f, Palette.Ink)
            .Circle(2f, -2.4f, 1.7f, Colour.White)
            .Circle(-2f, 2.2f, 0.8f, Colour.White.WithAlpha(0.7f));
}
