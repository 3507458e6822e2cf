/*
 * Walks the manager's list twice, in group order: once for the outline masks, then for each
 * object's line and tint. The masks have to be in the stencil before any line is tested against
 * it.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;

namespace Housecat.Toolkit.Outlines;

/// <summary>
/// Draws every mask first, so that no outline crosses another object of its group, and then the highlights.
/// </summary>
internal sealed class OutlineRenderingPass(StaticList<OutlineRenderer> renderers)
    : RenderPass(PassEvents.AfterTransparents)
{
    public override void Execute(CommandBuffer commands, in RenderingData data)
    {
        foreach (var outline in renderers.Elements)
            Draw(commands, outline, outline.OutlineMaskMaterial);

        foreach (var outline in renderers.Elements)
        {
            Draw(commands, outline, outline.OutlineMaterial);
            // This mask passes where the object is in plain view, which keeps a tint meant for
            // hidden parts off those pixels.
            if (outline.TintVisibilityMode == VisibilityMode.BehindObjects)
                Draw(commands, outline, outline.TintMaskMaterial);
            Draw(commands, outline, outline.TintMaterial);
        }
    }

    /// <summary>
    /// Skips materials that are switched off, outlines without a shape and inactive objects, which
    /// stay listed.
    /// </summary>
    private static void Draw(CommandBuffer commands, OutlineRenderer outline, Material? material)
    {
        if (material is not null && outline is { Shape: { } shape, SceneObject.IsActiveInHierarchy: true })
            shape.Draw(commands, material);
    }
}
