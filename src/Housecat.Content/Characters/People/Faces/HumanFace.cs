using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Faces;

/// <summary>
/// A head in one piece down to the shoulders, with eyes that look and a mouth that talks. Lengths are in head sizes.
/// </summary>
public sealed record HumanFace(HumanProportions Proportions)
{
    public const float EyeX = 0.18f;
    public const float EyeY = 0.5f;
    public const float MouthY = 0.245f;

    private readonly Skeleton _skeleton = Proportions.ToSkeleton();

    public Colour Skin { get; init; } = Palette.Skin;
    public Colour Brows { get; init; } = Palette.Walnut;
    public Colour Eyes { get; init; } = Palette.Cobalt;
    public Colour Lips { get; init; } = Palette.Coral;
    public float NoseSize { get; init; } = 0.15f;
    public float LipSize { get; init; } = 0.034f;
    public float BrowSize { get; init; } = 0.03f;
    public float NeckSize { get; init; } = 0.2f;

    /// <summary>The length of those at the outer ends.</summary>
    public float Lashes { get; init; }
    public bool IsFreckled { get; init; }

    /// <summary>It leaves out what can't be made out from afar, and makes do with half the segments.</summary>
    public bool IsFar { get; init; }

    /// <summary>A point of the face's front, lifted off it.</summary>
    public static Vector3 OnFace(float x, float y, float lift = 0) =>
        HeadSurface.Front(x, y, FaceShapes.AtRest) + Vector3.Forward * lift;

    /// <summary>From head sizes to the figure's space, for hair, hats and glasses.</summary>
    public Shape Place(Shape shape) => shape.Scaled(Proportions.HeadSize).At(_skeleton[Head]);

    /// <summary>
    /// Hair that lies on the head, in the figure's space. Its edges tuck into the skin along a clean line.
    /// </summary>
    /// <param name="hairline">The height of the lower edge at each of so many degrees from the front, 0 to 180.</param>
    /// <param name="top">The same for the upper edge of what is left on a balding head.</param>
    public Shape Hair(Curve hairline, float thickness = 0.06f, Curve? top = null)
    {
        const float Tuck = 0.12f;
        return Place(Sheet(28, 10, (u, v) => Strand(180 - 360 * u, v)));

        Vector3 Strand(float degrees, float along)
        {
            var from = HeadSurface.Elevation(hairline.Evaluate(MathF.Abs(degrees)));
            var to = top is null ? MathF.PI / 2 : HeadSurface.Elevation(top.Evaluate(MathF.Abs(degrees)));
            var end = top is null ? 1 : (1 - along) / Tuck;
            var lift = thickness * float.SinPi(MathF.Min(MathF.Min(along / Tuck, end), 1) / 2);
            lift *= Scalar.SmoothStep(0, 1, (to - from) / 0.3f);
            return HeadSurface.Round(degrees * Scalar.DegToRad, Scalar.Lerp(from, to, along), lift - 0.02f);
        }
    }

    internal int Segments(int count) => IsFar ? count / 2 : count;

    public Mesh ToMesh() =>
        Build(FaceShapes.AtRest).ToMesh("Face", FaceShapes.All.Select(shape => (shape.Name, Build(shape.Look))));

    public Mesh ToStillMesh() => Build(FaceShapes.AtRest).ToMesh("Still face");

    private SkinnedModel Build(Expression look)
    {
        var model = new SkinnedModel(_skeleton);
        var mouth = new Mouth(this, look);
        AddHead(model, look, mouth);
        AddNeck(model);
        AddBrows(model, look);
        if (IsFreckled && !IsFar)
            AddFreckles(model, look);
        mouth.AddTo(model);
        new Eyes(this, look).AddTo(model);
        return model;
    }

    private void AddHead(SkinnedModel model, Expression look, Mouth mouth)
    {
        var blush = Colour.Lerp(Skin, Palette.Coral, 0.55f);
        var (skinning, middle) = (mouth.JawSkinning(model), _skeleton[Head]);
        model
            .Add(
                Place(Sheet(Segments(32), Segments(18), (u, v) => Skull(MathF.Tau * (1 - u), v))),
                Complexion,
                skinning,
                Fabric.Skin
            )
            .Add(
                Place(
                    Blob(NoseSize, NoseSize * 0.95f, NoseSize * 1.2f, sides: Segments(14))
                        .At(OnFace(0, 0.385f, NoseSize * 0.15f))
                ),
                Colour.Lerp(Skin, blush, 0.6f),
                Head,
                Fabric.Skin
            )
            .AddBoth(Place(Blob(0.09f, 0.19f, 0.13f, sides: Segments(8)).At(0.48f, 0.42f, 0)), Skin, Head, Fabric.Skin);

        Colour Complexion(Vector3 point) =>
            Colour.Lerp(Skin, blush, HeadSurface.Cheek((point - middle) / Proportions.HeadSize));

        // Rings spread from the lips to the back of the head, so that the skin follows them.
        Vector3 Skull(float turn, float along)
        {
            const float LipReach = 0.25f;
            if (turn > MathF.PI)
                return Skull(MathF.Tau - turn, along) * new Vector3(-1, 1, 1);

            var edge = mouth.Edge(turn);
            var (edgeTurn, edgeReach) = HeadSurface.FromMouth(edge.X, edge.Y);
            var reach = float.Lerp(LipReach, MathF.PI, 0.5f * along * (1 + along));
            return HeadSurface.At(
                Scalar.Lerp(edgeTurn, turn, Scalar.SmoothStep(0, 1, along / 0.4f)),
                reach + (edgeReach - LipReach) * MathF.Pow(1 - along, 4),
                look
            );
        }
    }

    /// <summary>It bends with the head, however far that is thrown back.</summary>
    private void AddNeck(SkinnedModel model)
    {
        var (neck, head, size) = (_skeleton[Neck].Y, _skeleton[Head].Y, Proportions.HeadSize);
        var radius = NeckSize * size;
        model.Add(
            Lathe(
                [(radius * 1.1f, neck - 0.06f), (radius, neck), (radius, head), (radius * 0.85f, head + 0.12f * size)],
                sides: Segments(16)
            ),
            Skin,
            model.ByHeight((Chest, neck - 0.02f), (Neck, head - 0.02f), (Head, head + 0.1f * size)),
            Fabric.Skin
        );
    }

    private void AddBrows(SkinnedModel model, Expression look)
    {
        model.AddBoth(
            Place(
                Tube(
                    [
                        Brow(0.07f, -0.075f * look.Frown),
                        Brow(0.19f, 0.03f - 0.03f * MathF.Abs(look.Frown)),
                        Brow(0.3f, -0.02f + 0.05f * look.Frown),
                    ],
                    along => BrowSize * (0.45f + 0.7f * float.SinPi(0.12f + 0.8f * along)),
                    sides: Segments(6)
                )
            ),
            Brows,
            Head,
            Fabric.Fur(9, 5)
        );

        Vector3 Brow(float x, float rise) => OnFace(x, 0.69f + look.BrowLift + rise, 0.015f);
    }

    private void AddFreckles(SkinnedModel model, Expression look)
    {
        foreach (
            var (x, y) in new[] { (0.14f, 0.36f), (0.2f, 0.385f), (0.235f, 0.335f), (0.3f, 0.37f), (0.33f, 0.32f) }
        )
            model.AddBoth(
                Place(
                    Disc(0.013f, sides: 6).Turned(x: 90).At(HeadSurface.Front(x, y, look) + Vector3.Forward * 0.004f)
                ),
                Skin.Darker(0.4f),
                Head
            );
    }
}
