/*
 * Gathers sample materials and has the graphics system warm up each of them. WarmUp goes through
 * All, which joins the surfaces with the outlines' samples and pairs every material with a vertex
 * layout. What a sample looks like doesn't matter, only which shader and which of its features it
 * calls for.
 */
using Housecat.Content.Characters.Cat.Paws;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Locations.Tutorial;
using Housecat.Content.Props;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Outlines;
using Housecat.Toolkit.Toon;

namespace Housecat.Content.Locations;

/// <summary>
/// One material for each variant of a shader that the game uses, so that the splash can compile them all.
/// </summary>
public static class ShaderVariants
{
    /// <summary>
    /// Covers just what All lists. A material with a new shader or a new mix of features needs a
    /// sample there, or it is left out of the warming up.
    /// </summary>
    public static void WarmUp(GraphicsSystem graphics)
    {
        foreach (var (material, layout) in All())
            graphics.WarmUp(material, layout);
    }

    /// <summary>Each with the layout of the meshes it is drawn with, if that isn't the usual one.</summary>
    public static (Material, VertexLayout?)[] All() =>
        [
            .. Surfaces().Select(material => (material, (VertexLayout?)null)),
            .. OutlineRenderer.ShaderSamples().Select(highlight => (highlight, OutlineRenderer.ShapeLayout)),
        ];

    /// <summary>
    /// Materials that are drawn with the usual layout, which All marks with null. Matte and Glossy
    /// recur because taking paint, dissolving and changing colour are each set up differently.
    /// Dissolving is sampled four times: both materials, with their texture and without.
    /// </summary>
    private static Material[] Surfaces()
    {
        // A plain white page is enough wherever a sample needs a texture, since it is having one
        // that counts and not what it shows.
        var picture = Sketch.Icon(nameof(ShaderVariants), page => page.Fill(Colour.White));
        return
        [
            Materials.Matte,
            Materials.Glossy,
            Materials.Glass,
            Materials.Glowing,
            Patterns.Wrapping(Palette.Plum).Material,
            HeatMaterials.Food,
            Goldfish.Skin,
            HeatMaterials.Heated,
            HeatMaterials.GasFlame,
            KeysAndLocks.GhostMaterial,
            MechanicsCar.Scuffed(),
            .. LiquidMaterials.Variants(),
            .. Ponds.Variants(),
            ClearWater.Variant(),
            Sprays.CanopyMaterial,
            Sprays.Material,
            .. DeviceParts.ScreenVariants(picture),
            .. FireMaterials.Samples(),
            LampMaterials.Bulb(),
            LampMaterials.Halo(),
            Closets.StageBulbs(),
            SnowAndIce.Meltwater(),
            Drains.Sludge,
            Claws.LineMaterial,
            .. FigureMaterials.Variants(),
            WallMirrors.Glass,
            .. PaintLooks.Variants(),
            Prop.TakingPaint(Materials.Matte),
            Prop.TakingPaint(Materials.Glossy),
            Materials.Textured(picture),
            Materials.GlowingTextured(picture),
            Materials.CutOut(picture),
            Patterns.Enamel(Palette.China).Material,
            new(BuiltInShaders.Sprite) { Texture = picture },
            new(BuiltInShaders.Sky),
            .. SchoolThings.ShaderSamples(),
            .. new[]
            {
                Materials.Matte,
                Materials.Glossy,
                Untextured(Materials.Matte),
                Untextured(Materials.Glossy),
            }.Select(material =>
                new CelvaneMaterial(material.Clone())
                {
                    EnableDissolve = true,
                    EnableTriplannarDissolve = true,
                }.SourceMaterial
            ),
            // Buttons and displays that change colour.
            .. new[] { Materials.Matte, Materials.Glossy, Materials.Textured(picture) }.Select(material =>
                new CelvaneMaterial(material.Clone()) { MainTextureWeight = 0f }.SourceMaterial
            ),
        ];
    }

    /// <summary>Such as food's, which has its grain from elsewhere.</summary>
    private static Material Untextured(Material material)
    {
        // Works on a clone because the material passed in is shared: taking the texture from
        // Materials.Matte itself would take it from everything that uses it. The dissolving and
        // colour-changing samples are cloned for the same reason.
        var plain = material.Clone();
        plain.Texture = null;
        return plain;
    }
}
