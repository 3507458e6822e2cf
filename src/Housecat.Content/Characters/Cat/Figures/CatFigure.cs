using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>A whole cat, as others see it: one big-headed body for all of them. It faces +Z.</summary>
internal static partial class CatFigure
{
    public const string RightEar = nameof(RightEar);
    public const string Hat = nameof(Hat);
    public const int TailBones = 4;

    // Blend shapes, in the order that the player's likeness has them.
    public const string Mouth = nameof(Mouth);
    public const string Blink = nameof(Blink);

    public static Skeleton Bones { get; } = MakeSkeleton();

    /// <summary>The middle of the head, from its bone.</summary>
    public static Vector3 Face => new(0, 0.035f, 0.005f);

    private static Vector3 Middle => Bones[Head] + Face;

    /// <summary>What hair grows on.</summary>
    public static Mesh Coat(CatLook look) =>
        Shared<Mesh>.Get((nameof(Coat), look.Name), () => WithShapes("Cat's coat", look, BuildCoat));

    /// <summary>Everything else but the whiskers: eyes, nose, mouth, pads and clothes.</summary>
    public static Mesh Features(CatLook look) =>
        Shared<Mesh>.Get((nameof(Features), look.Name), () => WithShapes("Cat's features", look, BuildFeatures));

    public static Material CoatMaterial(CatLook look) =>
        Materials.Get(
            (nameof(CatFigure), look.Name),
            () =>
            {
                var coat = new Material(Shader.Load(typeof(CatFigure), "Pelt.glsl"));
                coat.SetColour("_Fur", look.Fur);
                coat.SetColour("_Stripes", look.Stripes);
                coat.SetColour("_White", look.White);
                coat.SetColour("_FirstPatch", look.Patches?.Right ?? look.Fur);
                coat.SetColour("_SecondPatch", look.Patches?.Left ?? look.Fur);
                coat.SetFloat("_RimStrength", 0.1f);
                return coat;
            }
        );

    public static Material FeaturesMaterial() =>
        Materials.Get(
            nameof(FeaturesMaterial),
            () =>
            {
                var bare = FigureMaterials.Skin.Clone();
                bare.EnableKeyword("CV_USE_SPECULAR");
                bare.SetFloat("_Glossiness", 0.2f);
                return bare;
            }
        );

    private static Skeleton MakeSkeleton()
    {
        var frame = new AnimalProportions
        {
            LegHeight = 0.17f,
            BodyLength = 0.24f,
            Width = 0.09f,
            NeckLength = 0.1f,
            HeadSize = 0.18f,
            TailLength = 0.3f,
            TailBones = TailBones,
        }.ToSkeleton();
        var face = frame[Head] + Face;
        return frame
            .MovingPair(RightEye, face + Eye)
            .WithPair(RightEar, Head, face + EarRoot)
            .With(Hat, Head, face + Vector3.Up * 0.078f)
            .WithPair(RightUpperLid, Head, face + Eye)
            .WithPair(RightLowerLid, Head, face + Eye);
    }

    private static Mesh WithShapes(string name, CatLook look, Func<CatLook, float, SkinnedModel> build)
    {
        // The lids are turned by bones, so a blink moves nothing here: its weight tells them how far.
        var rest = build(look, look.Smile);
        return rest.ToMesh(name, (Mouth, build(look, 1)), (Blink, rest));
    }
}
