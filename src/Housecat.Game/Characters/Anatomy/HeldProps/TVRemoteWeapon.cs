/*
 * Shows and hides the prop through one PropFade, built on first use, which gives all the renderers
 * one material. Hiding waits for hideTimeout before the fade starts.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.Characters.Anatomy.HeldProps;

/// <summary>The television's remote control, which lingers in the hand after use.</summary>
public sealed class TVRemoteWeapon : ActorModule
{
    internal SceneObject baseObject;
    internal Renderer[] renderers = [];

    /// <summary>Seconds.</summary>
    internal float hideTimeout = 1;

    private PropFade Fade => field ??= new PropFade(this, baseObject, renderers) { Alpha = 0 };

    public void Show()
    {
        Fade.In();
        Fade.Material.ZWrite = true;
    }

    public void Hide()
    {
        Fade.Out(hideTimeout);
        Fade.Material.ZWrite = true;
    }

    /// <summary>
    /// Touching Fade here builds it with alpha 0, so the prop starts out see-through.
    /// </summary>
    protected override void OnWake() => Fade.Material.SetRenderingMode(CVRenderingMode.Transparent);
}
