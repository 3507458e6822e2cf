/*
 * Shows heat as the opacity of particles. EnableFlame makes the object ready, SetFlameTarget gives
 * the glow, and DisableFlame lets it die out before the object is switched off.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Cookers;

/// <summary>The glow of an electric ring: particles that are as opaque as the knob is high.</summary>
public sealed class HobFlameElectro : Component
{
    /// <summary>Seconds for the last particles to die.</summary>
    private const float AfterglowTime = 1.2f;

    internal ParticleSystem fx;

    private Colour _startColor;
    private Tween? _cooling;

    public bool IsEnabled { get; private set; }

    public void EnableFlame()
    {
        // The old timer would otherwise switch off a ring that is relit within 1.2 seconds.
        _cooling?.Kill();
        SceneObject.SetActive(true);
        IsEnabled = true;
    }

    public void DisableFlame()
    {
        Glow(0f);
        _cooling?.Kill();
        _cooling = Tweens
            .After(
                AfterglowTime,
                () =>
                {
                    IsEnabled = false;
                    SceneObject.SetActive(false);
                }
            )
            .For(this);
    }

    public void SetFlameTarget(float target)
    {
        if (IsEnabled)
            Glow(Scalar.Clamp01(target));
    }

    protected override void OnWake()
    {
        // Read before the first Glow, which overwrites the alpha.
        _startColor = fx.StartColour.Colour;
        Glow(0f);
    }

    /// <summary>
    /// Scales the alpha read at wake, not the current one, so that changes do not pile up: 0.8 at a
    /// share of 0.5 is 0.4.
    /// </summary>
    private void Glow(float share) => fx.StartColour = _startColor.WithAlpha(_startColor.A * share);
}
