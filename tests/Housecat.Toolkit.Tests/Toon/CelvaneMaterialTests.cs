/*
 * Checks CelvaneMaterial, a wrapper that turns toon settings into the render state, keywords and
 * properties of a source material. The tests cover rendering modes, stencil values that survive
 * being switched off, clones that don't share state with their source, and tweens towards another
 * material.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Testing;
using Housecat.Toolkit.Toon;

namespace Housecat.Toolkit.Tests.Toon;

public sealed class CelvaneMaterialTests
{
    private readonly CelvaneMaterial _toon = new(new Material(BuiltInShaders.Toon));

    /// <summary>
    /// The third case shows that opaque wins: asking for additive as well changes neither the blend
    /// factors nor the keyword.
    /// </summary>
    [Theory]
    [InlineData(CVRenderingMode.Transparent, TransparencyMode.Off, 3000, "5 10 1 10", false)]
    [InlineData(CVRenderingMode.Transparent, TransparencyMode.Additive, 3000, "1 1 1 10", true)]
    [InlineData(CVRenderingMode.Opaque, TransparencyMode.Additive, 2000, "1 0 1 0", false)]
    public void A_rendering_mode_sets_queue_depth_and_blending(
        CVRenderingMode mode,
        TransparencyMode transparency,
        int queue,
        string factors,
        bool premultiplies
    )
    {
        var material = _toon.SourceMaterial;
        string[] blends = ["_SrcBlend", "_DstBlend", "_AlphaSrcBlend", "_AlphaDstBlend"];

        CelvaneMaterial.SetRenderingMode(mode, transparency, material);

        Assert.Equal((queue, queue == 2000), (material.RenderQueue, material.State.WritesDepth));
        Assert.Equal(factors, string.Join(' ', blends.Select(name => material.GetInt(name))));
        Assert.Equal(premultiplies, material.HasKeyword("_ALPHAPREMULTIPLY_ON"));
    }

    [Fact]
    public void The_stencil_comes_back_as_it_was_and_a_clone_goes_its_own_way()
    {
        (_toon.StencilReference, _toon.StencilCompareOp) = (7f, Comparison.Equal);
        // Switching the stencil off makes the reference read 0, yet the 7 is remembered, and the
        // clone made now takes that memory along.
        _toon.UseStencil = false;
        var clone = _toon.Clone();

        // Only the clone is switched on, so the original must still read 0 and have an empty
        // variant.
        clone.UseStencil = clone.EnableDissolve = true;

        Assert.Equal(
            (7f, Comparison.Equal, "CV_USE_DISSOLVE"),
            (clone.StencilReference, clone.StencilCompareOp, clone.SourceMaterial.Variant)
        );
        Assert.Equal((0f, ""), (_toon.StencilReference, _toon.SourceMaterial.Variant));
        Assert.True(CelvaneMaterial.IsCelvaneMaterial(clone.SourceMaterial));
        Assert.False(CelvaneMaterial.IsCelvaneMaterial(new Material(BuiltInShaders.Unlit)));
    }

    [Fact]
    public void A_blend_follows_a_changing_target_and_never_overshoots()
    {
        using var test = new TestRuntime();
        var target = _toon.Clone();
        (target.GlossWidth, target.GlossColor) = (1f, Colour.White);
        _toon.TweenBlendGloss(target, 1f).Eased(Ease.OutBack);
        test.RunSeconds(0.2f);

        // The target changes at 0.2 s of a 1 s tween, so the blend has to read it afresh instead
        // of keeping the values it started with.
        target.GlossWidth = 4f;
        test.RunSeconds(0.5f);

        // At 0.7 s the usual OutBack curve stands at about 1.08. Unclamped, the width would pass
        // 4, so an exact 4 shows that the blend is held at the target.
        Assert.Equal((4f, Colour.White), (_toon.GlossWidth, _toon.GlossColor));
    }
}
