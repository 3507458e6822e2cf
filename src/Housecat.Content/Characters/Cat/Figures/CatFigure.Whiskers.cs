using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Cat.Figures;

// Drawn by themselves, as they fade with the distance.
internal static partial class CatFigure
{
    public static Mesh Whiskers(CatLook look) =>
        Shared<Mesh>.Get((nameof(Whiskers), look.Name), () => WithShapes("Cat's whiskers", look, BuildWhiskers));

    public static Material WhiskersMaterial() =>
        Materials.Get(
            nameof(WhiskersMaterial),
            () => new Material(Shader.Load(typeof(CatFigure), "Whiskers.glsl")).WithBlending(BlendMode.Alpha)
        );

    private static SkinnedModel BuildWhiskers(CatLook look, float mouth)
    {
        var (cat, skull) = (new SkinnedModel(Bones), Skull(look, mouth));
        foreach (var (y, rise) in ((float, float)[])[(-0.0265f, 0.001f), (-0.031f, -0.01f), (-0.0352f, -0.022f)])
            Grow(skull.Front(0.024f, y), new(0.042f, rise + 0.004f, 0.006f), new(0.1f, rise * 1.6f - 0.018f, -0.022f));
        foreach (var lean in (float[])[0.012f, 0.026f])
            Grow(skull.Front(0.036f, 0.045f), new(lean * 1.05f, 0.021f, 0.008f), new(lean * 2.3f, 0.037f, 0.011f));
        return cat;

        void Grow(Vector3 root, Vector3 bow, Vector3 tip)
        {
            root += Middle;
            cat.AddBoth(
                Tube([root, root + bow, root + tip], share => Scalar.Lerp(0.0009f, 0.0004f, share), steps: 5, sides: 3),
                look.Whiskers,
                Head
            );
        }
    }
}
