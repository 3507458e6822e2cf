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

    /// <summary>The right one. Its hollow faces up before it is turned, and its top is ahead.</summary>
    private static readonly (Vector3 Place, Quaternion Rotation) Ears = (
        new(0.5f, 0.445f, -0.02f),
        Quaternion.LookRotation(new Vector3(0.1f, 1, -0.12f), new Vector3(1, 0, 0.5f))
    );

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
    /// Hair that lies on the head, in the figure's space. It tucks into the skin in locks, short and long by turns, and
    /// goes round the ears.
    /// </summary>
    /// <param name="hairline">The height of the lower edge at each of so many degrees from the front, 0 to 180.</param>
    /// <param name="top">The same for the upper edge of what is left on a balding head.</param>
    public Shape Hair(Curve hairline, float thickness = 0.06f, Curve? top = null)
    {
        const int Locks = 14;
        const float Tuck = 0.12f;
        return Place(Sheet(3 * Locks, 7, (u, v) => Strand(180 - 360 * u, v)));

        Vector3 Strand(float degrees, float along)
        {
            var round = MathF.Abs(degrees);
            var (lowest, highest) = (hairline.Evaluate(round), top?.Evaluate(round));

            // The forehead keeps a clean line.
            var behind = Scalar.SmoothStep(0, 1, Scalar.InverseLerp(60, 110, round));
            var tip = LockAt(degrees) * behind;
            lowest = MathF.Max(lowest - 0.075f * tip, EarTop(round) - 0.01f * tip);
            var from = HeadSurface.Elevation(lowest);
            var to = highest is { } edge ? HeadSurface.Elevation(edge) : MathF.PI / 2;
            var end = highest is null ? 1 : (1 - along) / Tuck;
            var lift = thickness * float.SinPi(MathF.Min(MathF.Min(along / Tuck, end), 1) / 2);
            lift *= Scalar.SmoothStep(0, 1, (to - from) / 0.3f) * (1 - 0.34f * behind * (1 - tip) * (1 - along));
            return HeadSurface.Round(degrees * Scalar.DegToRad, Scalar.Lerp(from, to, along), lift - 0.02f);
        }

        // From 0 between two locks to 1 at the longest tip. They lean to one side, as hair does.
        static float LockAt(float degrees)
        {
            var at = Scalar.Repeat((degrees + 180) / 360 * Locks, Locks);
            var (number, part) = ((int)at, at % 1);
            var rise = part < 1f / 3 ? 3 * part : 1.5f * (1 - part);
            return rise * (0.62f + 0.38f * MathF.Sin(number * 2.4f));
        }

        static float EarTop(float round) => 0.57f - 0.6f * Scalar.SmoothStep(0, 1, MathF.Abs(round - 88) / 34);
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
            .AddBoth(Place(Ear()), EarColour, model.Rigid(Head), Fabric.Skin);

        // The head shades what of it is next to the neck, which is a part of its own.
        Colour Complexion(Vector3 point)
        {
            var at = (point - middle) / Proportions.HeadSize;
            var underneath =
                Scalar.InverseLerp(0.14f, 0, at.Y) * Scalar.InverseLerp(0.45f, 0.25f, at.XZ.Length() - NeckSize / 2);
            return Colour.Lerp(Skin, blush, HeadSurface.Cheek(at)).Darker(0.16f * underneath);
        }

        // Redder the deeper in the shell.
        Colour EarColour(Vector3 point)
        {
            var at = Ears.Rotation.Inverted * ((point - middle) / Proportions.HeadSize - Ears.Place);
            var rim = new Vector2(at.X / 0.072f, at.Z / 0.105f).Length();
            return Colour.Lerp(Skin, blush, at.Y > 0 ? 0.25f + Scalar.InverseLerp(0.9f, 0.5f, rim) : 0.25f);
        }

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

    /// <summary>A shell with a rolled rim and a lobe, which stands off the head to the back.</summary>
    private Shape Ear() =>
        Lathe(
                [
                    (0.035f, -0.07f),
                    (0.102f, 0.002f),
                    (0.102f, 0.026f),
                    (0.082f, 0.027f),
                    (0.064f, 0.006f),
                    (0, -0.008f),
                ],
                sides: Segments(11)
            )
            .Warped(point => point * new Vector3(0.72f - 1.4f * MathF.Max(-point.Z - 0.03f, 0), 1, 1))
            .Turned(Ears.Rotation)
            .At(Ears.Place);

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
            point => Skin.Darker(0.16f * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(head - 0.06f, head, point.Y))),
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
