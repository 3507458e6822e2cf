using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Faces;

/// <summary>A round head with eyes that look and blink, and a mouth on the jaw. It is measured in head sizes from the head's joint.</summary>
public sealed record HumanFace(HumanProportions Proportions)
{
    public const float EyeX = 0.18f;
    public const float EyeY = 0.5f;
    public const float MouthY = 0.245f;

    private static readonly Vector3 SkullCentre = new(0, 0.47f, 0);
    private static readonly Vector3 SkullRadii = new(0.48f, 0.5f, 0.46f);

    private readonly Skeleton _skeleton = Proportions.ToSkeleton();

    public Colour Skin { get; init; } = Palette.Skin;
    public Colour Brows { get; init; } = Palette.Walnut;
    public Colour Eyes { get; init; } = Palette.Cobalt;
    public Colour Lips { get; init; } = Palette.Coral;
    public float NoseSize { get; init; } = 0.15f;

    /// <summary>A point of the face's front, lifted off it.</summary>
    public static Vector3 OnFace(float x, float y, float lift = 0)
    {
        var (across, up) = (x / SkullRadii.X, (y - SkullCentre.Y) / SkullRadii.Y);
        return new Vector3(x, y, SkullRadii.Z * MathF.Sqrt(MathF.Max(1 - across * across - up * up, 0)) + lift);
    }

    /// <summary>From head sizes to the figure's space, for hair, hats and glasses.</summary>
    public Shape Place(Shape shape) => shape.Scaled(Proportions.HeadSize).At(_skeleton[Head]);

    public Mesh ToMesh() =>
        Build(new Expression()).ToMesh("Face", FaceShapes.All.Select(shape => (shape.Name, Build(shape.Expression))));

    private SkinnedModel Build(Expression look)
    {
        var model = new SkinnedModel(_skeleton);
        AddFlesh(model, look);
        AddEyes(model, look);
        AddMouth(model, look);
        return model;
    }

    private void AddFlesh(SkinnedModel model, Expression look)
    {
        var blush = Colour.Lerp(Skin, Palette.Coral, 0.45f);
        model
            .Add(
                Place(Sphere(1, sides: 24).Scaled(SkullRadii.X, SkullRadii.Y, SkullRadii.Z).At(SkullCentre)),
                Skin,
                Head
            )
            .Add(Place(Blob(0.3f, 0.17f, 0.24f, sides: 12).At(0, 0.085f, 0.22f)), Skin, Jaw)
            .Add(
                Place(
                    Blob(NoseSize, NoseSize * 0.95f, NoseSize * 1.2f, sides: 12).At(OnFace(0, 0.385f, NoseSize * 0.15f))
                ),
                Colour.Lerp(Skin, blush, 0.6f),
                Head
            )
            .AddBoth(
                Place(
                    Blob(0.22f, 0.18f, 0.15f, sides: 12)
                        .Scaled(look.Cheeks)
                        .Turned(y: 35)
                        .At(OnFace(0.265f, 0.315f + 0.012f * look.Smile, -0.035f))
                ),
                blush,
                Head
            )
            .AddBoth(Place(Blob(0.09f, 0.19f, 0.13f, sides: 8).At(0.48f, 0.42f, 0)), Skin, Head);
    }

    private void AddEyes(SkinnedModel model, Expression look)
    {
        const float Height = 0.21f;
        var eye = OnFace(EyeX, EyeY, -0.005f);
        var cover = float.Lerp(0.24f, 1.1f, look.Lids) * Height;
        var lid = Blob(
                float.Lerp(0.17f, 0.225f, MathF.Sqrt(look.Lids)),
                cover,
                float.Lerp(0.08f, 0.15f, MathF.Sqrt(look.Lids)),
                sides: 12
            )
            .At(y: Height * 0.55f - cover / 2)
            .Turned(z: 24 * look.Frown);
        var lashes = Tube([Lash(-1), Lash(0), Lash(1)], 0.008f, sides: 4).Turned(z: 24 * look.Frown);

        model
            .AddBoth(OnEye(Blob(0.19f, Height, 0.08f, sides: 12)), Palette.China, Head)
            .AddBoth(OnEye(lid), Skin.Darker(0.06f), Head)
            .AddBoth(OnEye(lashes), Palette.Soil, Head)
            .AddBoth(OnEye(Blob(0.115f, 0.125f, 0.04f, sides: 12).At(-0.012f, -0.005f, 0.027f)), Eyes, RightEye)
            .AddBoth(OnEye(Blob(0.065f, 0.072f, 0.03f, sides: 8).At(-0.012f, -0.005f, 0.037f)), Palette.Ink, RightEye)
            .AddBoth(OnEye(Sphere(0.013f, sides: 6).At(0.004f, 0.018f, 0.044f)), Colour.White, RightEye)
            .AddBoth(
                Place(
                    Tube(
                        [
                            Brow(0.07f, -0.075f * look.Frown),
                            Brow(0.19f, 0.03f - 0.03f * MathF.Abs(look.Frown)),
                            Brow(0.3f, -0.02f + 0.05f * look.Frown),
                        ],
                        0.03f,
                        0.02f,
                        sides: 6
                    )
                ),
                Brows,
                Head
            );

        Shape OnEye(Shape shape) => Place(shape.Turned(y: 18).At(eye));

        Vector3 Brow(float x, float rise) => OnFace(x, 0.69f + look.BrowLift + rise, 0.015f);

        Vector3 Lash(float side) =>
            Vector3.Lerp(
                new(0.08f * side, 0.082f - 0.022f * side * side, 0.036f - 0.016f * side * side),
                new(0.085f * side, -0.04f + 0.03f * side * side, 0.072f - 0.022f * side * side),
                look.Lids
            );
    }

    private void AddMouth(SkinnedModel model, Expression look)
    {
        const float HalfWidth = 0.16f;
        const float RestSmile = 0.6f;
        var (head, jaw) = (_skeleton.IndexOf(Head), _skeleton.IndexOf(Jaw));
        float[] across = [-1, -0.6f, 0, 0.6f, 1];

        model
            .Add(Place(Sheet(10, 4, (u, v) => Point(1 - 2 * u, v, 0.004f))), Palette.OxBlood.Darker(0.6f), Opening)
            .Add(
                Place(Tube([.. across.Select(side => Point(side, 1, 0.012f))], 0.015f, steps: 2, sides: 6)),
                Lips,
                Head
            )
            .Add(
                Place(Tube([.. across.Select(side => Point(side, 0, 0.016f))], 0.019f, steps: 2, sides: 6)),
                Lips,
                Opening
            );

        Vector3 Point(float side, float up, float lift)
        {
            var gap = (1 - side * side) * float.Lerp(-0.04f - 0.05f * look.Gape, 0.022f, up);
            return OnFace(side * HalfWidth * look.MouthWidth, Line(side, look.Smile) + gap, lift);
        }

        static float Line(float side, float smile) => MouthY + 0.05f * smile * side * side;

        // The lower lip goes with the jaw, and the corners stay.
        BoneWeight Opening(Vector3 point)
        {
            var local = (point - _skeleton[Head]) / Proportions.HeadSize;
            var side = local.X / HalfWidth;
            var below = Scalar.InverseLerp(0.02f, -0.015f, local.Y - Line(side, RestSmile));
            return BoneWeight.Between(head, jaw, below * Scalar.Clamp01(1 - MathF.Pow(side, 4)));
        }
    }
}
