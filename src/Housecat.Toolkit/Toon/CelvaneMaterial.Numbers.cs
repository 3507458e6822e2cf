/*
 * Exposes the material's numeric settings as floats, passing them through without clamping or
 * conversion. The first group maps each property to a float of its own. The gloss, local fog and
 * high gradient settings share vectors instead, so their setters read the vector, replace one part
 * and write it all back. That keeps the neighbouring parts, and lets the setters run in any order.
 * The tweens blend those vectors whole, so a part set here during such a tween is overwritten at
 * its next update.
 */
using Id = Housecat.Toolkit.Toon.ToonProperties;

namespace Housecat.Toolkit.Toon;

// Numbers, some of them packed four to a vector.
public sealed partial class CelvaneMaterial
{
    public float NormalMapWeight
    {
        get => _target.GetFloat(Id.NormalTextureWeight);
        set => _target.SetFloat(Id.NormalTextureWeight, value);
    }

    /// <summary>
    /// Stored as Glossiness, so look for that identifier when following the value into the shader.
    /// </summary>
    public float SpecularIntensity
    {
        get => _target.GetFloat(Id.Glossiness);
        set => _target.SetFloat(Id.Glossiness, value);
    }

    public float LightMapIntensity
    {
        get => _target.GetFloat(Id.LightmapIntensity);
        set => _target.SetFloat(Id.LightmapIntensity, value);
    }

    /// <summary>
    /// Goes into SpecularHardness unchanged: nothing here inverts it, so the number means whatever
    /// the shader makes of that property.
    /// </summary>
    public float SpecularSize
    {
        get => _target.GetFloat(Id.SpecularHardness);
        set => _target.SetFloat(Id.SpecularHardness, value);
    }

    /// <summary>
    /// Has an effect on its own property only; EnableDissolve must be set separately to choose the
    /// dissolve variant.
    /// </summary>
    public float DissolveAmount
    {
        get => _target.GetFloat(Id.DissolveAmount);
        set => _target.SetFloat(Id.DissolveAmount, value);
    }

    /// <summary>
    /// Kept in SpecularRoughness as given. Despite the opposite names there is no 1 - value: 0.3
    /// set here is stored as 0.3.
    /// </summary>
    public float SpecularSmoothness
    {
        get => _target.GetFloat(Id.SpecularRoughness);
        set => _target.SetFloat(Id.SpecularRoughness, value);
    }

    public float DissolveThreshold
    {
        get => _target.GetFloat(Id.DissolveThreshold);
        set => _target.SetFloat(Id.DissolveThreshold, value);
    }

    public float FresnelOpacity
    {
        get => _target.GetFloat(Id.FresnelOpacity);
        set => _target.SetFloat(Id.FresnelOpacity, value);
    }

    public float ReflectionsMetallic
    {
        get => _target.GetFloat(Id.Metallic);
        set => _target.SetFloat(Id.Metallic, value);
    }

    public float FresnelRange
    {
        get => _target.GetFloat(Id.FresnelRange);
        set => _target.SetFloat(Id.FresnelRange, value);
    }

    /// <summary>
    /// Uses the identifier SpecualrIntensity, spelt that way; it is not the property behind
    /// SpecularIntensity, which is Glossiness.
    /// </summary>
    public float ReflectionsSmoothness
    {
        get => _target.GetFloat(Id.SpecualrIntensity);
        set => _target.SetFloat(Id.SpecualrIntensity, value);
    }

    public float FresnelHardness
    {
        get => _target.GetFloat(Id.FresnelHardness);
        set => _target.SetFloat(Id.FresnelHardness, value);
    }

    /// <summary>
    /// Stored as ReflectionBlur, apart from ReflectionsSmoothness; changing one does not adjust the
    /// other.
    /// </summary>
    public float ReflectionsRoughness
    {
        get => _target.GetFloat(Id.ReflectionBlur);
        set => _target.SetFloat(Id.ReflectionBlur, value);
    }

    public float ShadowFadeDistance
    {
        get => _target.GetFloat(Id.ShadowFadeDistance);
        set => _target.SetFloat(Id.ShadowFadeDistance, value);
    }

    /// <summary>
    /// Takes part only in alpha clipping, which EnableAlphaClipping switches.
    /// </summary>
    public float AlphaCutoff
    {
        get => _target.GetFloat(Id.Cutoff);
        set => _target.SetFloat(Id.Cutoff, value);
    }

    public float ShadowIntensity
    {
        get => _target.GetFloat(Id.ShadowIntensity);
        set => _target.SetFloat(Id.ShadowIntensity, value);
    }

    public float SubsurfaceRadius
    {
        get => _target.GetFloat(Id.SubsurfaceRadius);
        set => _target.SetFloat(Id.SubsurfaceRadius, value);
    }

    public float MainTextureWeight
    {
        get => _target.GetFloat(Id.MainTextureWeight);
        set => _target.SetFloat(Id.MainTextureWeight, value);
    }

    public float LightInfluence
    {
        get => _target.GetFloat(Id.LightInfluence);
        set => _target.SetFloat(Id.LightInfluence, value);
    }

    /// <summary>
    /// X of GlossPosition, which also holds the width in Y and the two ends of the progress in Z
    /// and W.
    /// </summary>
    public float GlossRotation
    {
        get => _target.GetVector(Id.GlossPosition).X;
        set => _target.SetVector(Id.GlossPosition, _target.GetVector(Id.GlossPosition) with { X = value });
    }

    public float GlossWidth
    {
        get => _target.GetVector(Id.GlossPosition).Y;
        // With GlossPosition at (10, 0.5, 0, 1), setting 0.8 writes (10, 0.8, 0, 1). Writing a new
        // vector with only Y filled would wipe the rotation and the progress.
        set => _target.SetVector(Id.GlossPosition, _target.GetVector(Id.GlossPosition) with { Y = value });
    }

    /// <summary>
    /// Nothing checks that this is below GlossProgressTo; the pair is stored as given.
    /// </summary>
    public float GlossProgressFrom
    {
        get => _target.GetVector(Id.GlossPosition).Z;
        set => _target.SetVector(Id.GlossPosition, _target.GetVector(Id.GlossPosition) with { Z = value });
    }

    public float GlossProgressTo
    {
        get => _target.GetVector(Id.GlossPosition).W;
        set => _target.SetVector(Id.GlossPosition, _target.GetVector(Id.GlossPosition) with { W = value });
    }

    /// <summary>
    /// X of a second vector, GlossTime, shared with GlossDelay in Y. Z and W have no property here,
    /// and the setters carry them over untouched.
    /// </summary>
    public float GlossTime
    {
        get => _target.GetVector(Id.GlossTime).X;
        set => _target.SetVector(Id.GlossTime, _target.GetVector(Id.GlossTime) with { X = value });
    }

    public float GlossDelay
    {
        get => _target.GetVector(Id.GlossTime).Y;
        set => _target.SetVector(Id.GlossTime, _target.GetVector(Id.GlossTime) with { Y = value });
    }

    /// <summary>
    /// X of CameraDistSettings, beside the end in Y and the scale in Z; W is kept as found. No
    /// order between start and end is enforced.
    /// </summary>
    public float LocalFogStart
    {
        get => _target.GetVector(Id.CameraDistSettings).X;
        set => _target.SetVector(Id.CameraDistSettings, _target.GetVector(Id.CameraDistSettings) with { X = value });
    }

    public float LocalFogEnd
    {
        get => _target.GetVector(Id.CameraDistSettings).Y;
        set => _target.SetVector(Id.CameraDistSettings, _target.GetVector(Id.CameraDistSettings) with { Y = value });
    }

    public float LocalFogScale
    {
        get => _target.GetVector(Id.CameraDistSettings).Z;
        set => _target.SetVector(Id.CameraDistSettings, _target.GetVector(Id.CameraDistSettings) with { Z = value });
    }

    /// <summary>
    /// X of HighGradientSettings, whose four parts are all in use: start, end, opacity and scale,
    /// in that order.
    /// </summary>
    public float HighGradientStart
    {
        get => _target.GetVector(Id.HighGradientSettings).X;
        set =>
            _target.SetVector(Id.HighGradientSettings, _target.GetVector(Id.HighGradientSettings) with { X = value });
    }

    public float HighGradientEnd
    {
        get => _target.GetVector(Id.HighGradientSettings).Y;
        set =>
            _target.SetVector(Id.HighGradientSettings, _target.GetVector(Id.HighGradientSettings) with { Y = value });
    }

    /// <summary>
    /// Lives in the settings vector, separate from the alpha of HighGradientColor, so setting one
    /// leaves the other alone.
    /// </summary>
    public float HighGradientOpacity
    {
        get => _target.GetVector(Id.HighGradientSettings).Z;
        set =>
            _target.SetVector(Id.HighGradientSettings, _target.GetVector(Id.HighGradientSettings) with { Z = value });
    }

    public float HighGradientScale
    {
        get => _target.GetVector(Id.HighGradientSettings).W;
        set =>
            _target.SetVector(Id.HighGradientSettings, _target.GetVector(Id.HighGradientSettings) with { W = value });
    }
}
