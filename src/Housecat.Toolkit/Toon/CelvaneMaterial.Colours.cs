/*
 * Reads and writes the colours of the wrapped material. Nothing is cached: a getter asks _target
 * and a setter writes to it at once, so two views of one material agree. Most properties stand for
 * one colour under one identifier, but FadeAlpha changes a part of FadeColor, and LightRamp
 * gathers four colours and four numbers into a CVLightRamp. Some tweens call these setters at
 * every update, while others blend the same identifiers directly.
 */
using Housecat.Engine.Maths;
using Id = Housecat.Toolkit.Toon.ToonProperties;

namespace Housecat.Toolkit.Toon;

// Colours.
public sealed partial class CelvaneMaterial
{
    public Colour Color
    {
        get => _target.GetColour(Id.BaseColor);
        set => _target.SetColour(Id.BaseColor, value);
    }

    /// <summary>
    /// Carries the alpha that FadeAlpha reads, so setting a colour here replaces that too.
    /// </summary>
    public Colour FadeColor
    {
        get => _target.GetColour(Id.FadeColor);
        set => _target.SetColour(Id.FadeColor, value);
    }

    public Colour GlossColor
    {
        get => _target.GetColour(Id.GlossColor);
        set => _target.SetColour(Id.GlossColor, value);
    }

    /// <summary>
    /// Stored as CameraDistGradientColor; TweenBlendLocalFog blends that identifier directly and
    /// does not pass through here.
    /// </summary>
    public Colour LocalFogColor
    {
        get => _target.GetColour(Id.CameraDistGradientColor);
        set => _target.SetColour(Id.CameraDistGradientColor, value);
    }

    public Colour EmissiveColor
    {
        get => _target.GetColour(Id.EmissionColor);
        set => _target.SetColour(Id.EmissionColor, value);
    }

    public Colour HighGradientColor
    {
        get => _target.GetColour(Id.HightGradientColor);
        set => _target.SetColour(Id.HightGradientColor, value);
    }

    public Colour FresnelColor
    {
        get => _target.GetColour(Id.FresnelColor);
        set => _target.SetColour(Id.FresnelColor, value);
    }

    public Colour ReflectionsMetallicColor
    {
        get => _target.GetColour(Id.ReflectionColor);
        set => _target.SetColour(Id.ReflectionColor, value);
    }

    public Colour SpecularColor
    {
        get => _target.GetColour(Id.SpecularColor);
        set => _target.SetColour(Id.SpecularColor, value);
    }

    public Colour ReflectionsSmoothnessColor
    {
        get => _target.GetColour(Id.SmoothnessReflectionColor);
        set => _target.SetColour(Id.SmoothnessReflectionColor, value);
    }

    public Colour SubsurfaceColor
    {
        get => _target.GetColour(Id.SubsurfaceColor);
        set => _target.SetColour(Id.SubsurfaceColor, value);
    }

    public Colour ShadowColor
    {
        // A material without the property reads as white, and is not asked for a colour it lacks.
        get => _target.Has(Id.ShadowColor) ? _target.GetColour(Id.ShadowColor) : Colour.White;
        set => _target.SetColour(Id.ShadowColor, value);
    }

    public float FadeAlpha
    {
        get => FadeColor.A;
        // Writes the whole colour back with only A replaced, so red, green and blue survive: (0.2,
        // 0.4, 0.6, 1) set to 0.5 becomes (0.2, 0.4, 0.6, 0.5).
        set => FadeColor = FadeColor with { A = value };
    }

    /// <summary>
    /// A material that has the points as one vector reads them from there, but they are written one by one.
    /// </summary>
    public CVLightRamp LightRamp
    {
        get
        {
            // The vector wins wherever it exists, even beside the single points. Otherwise the
            // four numbers are packed in the same order, so X to W stand for points 1 to 4 either
            // way.
            var points = _target.Has(Id.ColorMapPoints)
                ? _target.GetVector(Id.ColorMapPoints)
                : new(
                    _target.GetFloat(Id.ColorMapPoint01),
                    _target.GetFloat(Id.ColorMapPoint02),
                    _target.GetFloat(Id.ColorMapPoint03),
                    _target.GetFloat(Id.ColorMapPoint04)
                );
            return new(
                _target.GetColour(Id.ColorMapColor01),
                _target.GetColour(Id.ColorMapColor02),
                _target.GetColour(Id.ColorMapColor03),
                _target.GetColour(Id.ColorMapColor04),
                points.X,
                points.Y,
                points.Z,
                points.W
            );
        }
        // Replaces the whole ramp. To change one colour, read the ramp, alter the copy using with,
        // and assign it back.
        set
        {
            _target.SetColour(Id.ColorMapColor01, value.rampColor1);
            _target.SetColour(Id.ColorMapColor02, value.rampColor2);
            _target.SetColour(Id.ColorMapColor03, value.rampColor3);
            _target.SetColour(Id.ColorMapColor04, value.rampColor4);
            _target.SetFloat(Id.ColorMapPoint01, value.pointValue1);
            _target.SetFloat(Id.ColorMapPoint02, value.pointValue2);
            _target.SetFloat(Id.ColorMapPoint03, value.pointValue3);
            _target.SetFloat(Id.ColorMapPoint04, value.pointValue4);
        }
    }
}
