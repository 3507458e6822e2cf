/*
 * Fades a lamp's body and rim colours together whenever IsActive changes. Activate and Deactivate
 * only choose the colours, and Switch does the work for both.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Lamps;

/// <summary>A small indicator that a puzzle lights when it is solved.</summary>
public sealed class TVLamp : Component
{
    private const float FadeTime = 0.1f;
    private static readonly ShaderProperty FresnelLampColor = "_FresnelColor";

    internal Renderer completeLamp;
    internal Colour activeColor;
    internal Colour inactiveColor;
    internal Colour fresnelActiveColor;
    internal Colour fresnelInactiveColor;

    private Tween? _fade;

    public bool IsActive { get; private set; }

    public void Activate() => Switch(true, activeColor, fresnelActiveColor);

    public void Deactivate() => Switch(false, inactiveColor, fresnelInactiveColor);

    private void Switch(bool isOn, Colour colour, Colour rim)
    {
        // A repeated call must not restart the fade. IsActive starts false, so Deactivate has no
        // effect before the first Activate.
        if (IsActive == isOn)
            return;
        IsActive = isOn;
        var material = completeLamp.Material;
        // Starts from the colours shown now, not from the opposite state's, so a switch halfway
        // through a fade turns back without a jump.
        var (fromColour, fromRim) = (material.Colour, material.GetColour(FresnelLampColor));
        _fade?.Kill();
        _fade = Tweens
            .Progress(
                FadeTime,
                share =>
                {
                    material.Colour = Colour.Lerp(fromColour, colour, share);
                    material.SetColour(FresnelLampColor, Colour.Lerp(fromRim, rim, share));
                }
            )
            .For(this);
    }
}
