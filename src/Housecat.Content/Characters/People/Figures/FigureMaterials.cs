/*
 * Hands out one material per shader, kept by Materials under the shader's name, and lists the
 * combinations with masks that characters can wear.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>What characters are made of. Clone one before giving it a mask.</summary>
internal static class FigureMaterials
{
    public static Material Skin => Of("Figure.glsl");

    public static Material Hair => Of("Hair.glsl");

    public static Material Bones => Of("Bones.glsl");

    public static Material Coat => Of("Coat.glsl");

    public static Material[] Variants()
    {
        // Cloned, because a mask set on the shared material would reach everything that uses it.
        var (scarred, stained, both, stainedHair) = (Skin.Clone(), Skin.Clone(), Skin.Clone(), Hair.Clone());
        foreach (var material in new[] { scarred, both })
            material.SetTexture("_Mask1", ImageTexture.Transparent);
        // The material both is in each loop and so gets the two masks. Transparent ones fill the
        // slots without marking anything.
        foreach (var material in new[] { stained, both, stainedHair })
            material.SetTexture("_Mask2", ImageTexture.Transparent);
        return [Skin, scarred, stained, both, Hair, stainedHair, Bones, Coat];
    }

    private static Material Of(string shader) =>
        Materials.Get(shader, () => new Material(Shader.Load(typeof(FigureMaterials), shader)));
}
