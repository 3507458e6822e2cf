using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.Unused.Headset;

/// <summary>A mesh in front of the view that is black when the scene starts, and then clears.</summary>
public sealed class ScreenFader : Behaviour
{
    /// <summary>Times the length of a physics step, the change of colour per second.</summary>
    private const float FadeRate = 72f;

    internal Renderer renderer;

    /// <summary>Seconds.</summary>
    internal float firstFadeOutDelay = 1f;

    private CelvaneMaterial _material;

    public enum FadeMode
    {
        Regular = 0,
        Additive = 1,
    }

    protected override void OnWake() =>
        _material = new CelvaneMaterial(renderer.SharedMaterial = renderer.SharedMaterial.Clone())
        {
            Color = Colour.Clear,
        };

    protected override void OnStart()
    {
        _material.Color = Colour.Black;
        _material
            .TweenBlendColor(Colour.Clear, 1f / (FadeRate * Time.FixedDeltaTime))
            .Delayed(firstFadeOutDelay)
            .During(TweenPhase.Late)
            .For(this);
    }
}
