using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Paws;

/// <summary>Fades the paws out for a close-up, and back in.</summary>
public sealed class CatVisualController : Component
{
    private const float FadeSeconds = 0.3f;

    internal SkinnedMeshRenderer leftPaw;
    internal SkinnedMeshRenderer rightPaw;

    private Material[] pawMaterials = [];
    private Colour[] startColors = [];
    private Tween? _fade;

    public void ShowPaws()
    {
        SetOverlayShown(true);
        Fade(0f, 1f);
    }

    public void HidePaws()
    {
        SetOverlayShown(false);
        Fade(1f, 0f).OnComplete(() => SetShown(false));
    }

    protected override void OnWake()
    {
        pawMaterials = rightPaw.SharedMaterials = leftPaw.Materials;
        startColors = [.. pawMaterials.Select(material => material.Colour)];
        SetShown(true);
    }

    /// <summary>The earlier fade is stopped, or its end could hide paws that have been shown again.</summary>
    private Tween Fade(float from, float to)
    {
        _fade?.Kill();
        SetShown(true);
        return _fade = Tweens.Value(from, to, FadeSeconds, SetOpacity).For(this);
    }

    private void SetOpacity(float opacity)
    {
        for (var i = 0; i < pawMaterials.Length; i++)
            pawMaterials[i].Colour = startColors[i] with { A = startColors[i].A * opacity };
    }

    /// <summary>What the paw and the mouth hold stays with the cat, and would else hang before the close-up.</summary>
    private void SetOverlayShown(bool isShown)
    {
        if (Graphics.MainCamera is { } camera)
            camera.CullingMask = isShown
                ? camera.CullingMask.With(GameLayers.Overlay)
                : camera.CullingMask.Without(GameLayers.Overlay);
    }

    private void SetShown(bool isShown) => leftPaw.Enabled = rightPaw.Enabled = isShown;
}
