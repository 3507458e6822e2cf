/*
 * Turns features of the toon shader on and off as booleans. A getter looks only at the toggle
 * number stored in the material, while a setter goes through Switch, which writes that number and,
 * where a keyword is given, sets the keyword to match. The two must move together, because the
 * keyword picks the shader variant and the number is what the getters report. The toggles are
 * independent here: setting one property changes no other toggle, except where two properties
 * share an identifier.
 */
using Housecat.Engine.Graphics.Materials;
using Id = Housecat.Toolkit.Toon.ToonProperties;

namespace Housecat.Toolkit.Toon;

// Features that are on or off. Most also choose a variant of the shader, by a keyword.
public sealed partial class CelvaneMaterial
{
    /// <summary>
    /// Decides whether clipping happens at all; the threshold is a separate number, AlphaCutoff,
    /// which this leaves alone.
    /// </summary>
    public bool EnableAlphaClipping
    {
        get => IsOn(Id.AlphaTestToggle);
        set => Switch(Id.AlphaTestToggle, value, "_ALPHATEST_ON");
    }

    public bool EnableFadeShadows
    {
        get => IsOn(Id.UseFadeShadow);
        set => Switch(Id.UseFadeShadow, value, "CV_USE_SHADOW_FADE");
    }

    public bool EnableNormalMap
    {
        get => IsOn(Id.NormalMapToggle);
        set => Switch(Id.NormalMapToggle, value, "CV_USE_NORMALMAP");
    }

    public bool EnableLightRamp
    {
        get => IsOn(Id.UseLightRamp);
        set => Switch(Id.UseLightRamp, value, "CV_USE_LIGHT_RAMP");
    }

    /// <summary>
    /// Has its own toggle and keyword apart from EnableLightRamp, so setting either leaves the
    /// other as it was.
    /// </summary>
    public bool EnableTextureLightRamp
    {
        get => IsOn(Id.UseLightRampTexture);
        set => Switch(Id.UseLightRampTexture, value, "CV_USE_LIGHT_RAMP_TEXTURE");
    }

    public bool EnableSpecular
    {
        get => IsOn(Id.UseSpecular);
        set => Switch(Id.UseSpecular, value, "CV_USE_SPECULAR");
    }

    public bool EnableESM
    {
        get => IsOn(Id.UseESMMap);
        set => Switch(Id.UseESMMap, value, "CV_USE_ESM");
    }

    public bool EnableFresnel
    {
        get => IsOn(Id.UseFresnel);
        set => Switch(Id.UseFresnel, value, "CV_USE_FRESNEL");
    }

    /// <summary>
    /// The keyword is spelt HIGHT and must stay so unless the shader's keyword changes with it,
    /// since keywords are matched by their exact text.
    /// </summary>
    public bool EnableHighGradient
    {
        get => IsOn(Id.UseHighGradient);
        set => Switch(Id.UseHighGradient, value, "CV_USE_HIGHT_GRADIENT");
    }

    /// <summary>
    /// Shares its toggle with EnableFog, so the two getters agree whichever of them was set.
    /// </summary>
    public bool EnableLocalFog
    {
        get => IsOn(Id.UseCameraDistanceGradient);
        set => Switch(Id.UseCameraDistanceGradient, value, "CV_USE_CAMERA_DISTANCE_GRADIENT");
    }

    public bool EnableColorFade
    {
        get => IsOn(Id.UseFade);
        set => Switch(Id.UseFade, value, "CV_USE_FADE");
    }

    public bool EnableGlobalFogUsage
    {
        get => IsOn(Id.UseGlobalFog);
        set => Switch(Id.UseGlobalFog, value, "CV_USE_GLOBAL_FOG");
    }

    public bool EnableSubsurfaceScattering
    {
        get => IsOn(Id.UseSubsurfaceScattering);
        set => Switch(Id.UseSubsurfaceScattering, value, "CV_USE_SUBSURFACE_SCATTERING");
    }

    public bool EnableLightMap
    {
        get => IsOn(Id.UseLightmap);
        set => Switch(Id.UseLightmap, value, "CV_USE_LIGHTMAP");
    }

    public bool EnableCustomLightMap
    {
        get => IsOn(Id.UseCustomLightMap);
        set => Switch(Id.UseCustomLightMap, value, "CV_USE_CUSTOM_LIGHTMAP");
    }

    public bool EnableReflections
    {
        get => IsOn(Id.UseReflections);
        set => Switch(Id.UseReflections, value, "CV_USE_REFLECTIONS");
    }

    public bool EnableReflectionProbes
    {
        get => IsOn(Id.UseReflectionProbes);
        set => Switch(Id.UseReflectionProbes, value, "CV_USE_REFLECTION_PROBES");
    }

    public bool EnableDissolve
    {
        get => IsOn(Id.UseDissolve);
        set => Switch(Id.UseDissolve, value, "CV_USE_DISSOLVE");
    }

    /// <summary>
    /// Separate from EnableDissolve: setting this one does not switch the dissolve itself on or
    /// off.
    /// </summary>
    public bool EnableTriplannarDissolve
    {
        get => IsOn(Id.UseDissolveTriplannar);
        set => Switch(Id.UseDissolveTriplannar, value, "CV_USE_DISSOLVE_TRIPLANNAR");
    }

    public bool EnableReflectionCustomCubeMap
    {
        get => IsOn(Id.UseCustomCubeMap);
        set => Switch(Id.UseCustomCubeMap, value, "CV_USE_REFL_CUSTOM_CM");
    }

    public bool EnableOverlay
    {
        get => IsOn(Id.UseOverlay);
        set => Switch(Id.UseOverlay, value, "CV_USE_OVERLAY");
    }

    public bool EnableDetailMap
    {
        get => IsOn(Id.UseDetailNormal);
        set => Switch(Id.UseDetailNormal, value, "CV_USE_DETAIL_NORMAL");
    }

    public bool EnableAnimatedGloss
    {
        get => IsOn(Id.UseGloss);
        set => Switch(Id.UseGloss, value, "CV_USE_ANIMATED_GLOSS");
    }

    /// <summary>
    /// Writes the same toggle as EnableLocalFog but passes no keyword, so the shader variant stays
    /// as it was.
    /// </summary>
    public bool EnableFog
    {
        get => IsOn(Id.UseCameraDistanceGradient);
        set => Switch(Id.UseCameraDistanceGradient, value);
    }

    /// <summary>
    /// Tests for above zero instead of using IsOn, so a fraction such as 0.5 stored in the material
    /// counts as on. Setting it stores exactly 1 or 0.
    /// </summary>
    public bool EnableFresnelAddBlend
    {
        get => _target.GetFloat(Id.FresnelAdd) > 0f;
        set => Switch(Id.FresnelAdd, value);
    }

    public bool SubsurfaceUseMainLightColor
    {
        get => IsOn(Id.SubsurfaceUseMainLightColor);
        set => Switch(Id.SubsurfaceUseMainLightColor, value);
    }

    public bool EnableHighGradientLerpBlend
    {
        get => IsOn(Id.UseHighGradientLerpBlend);
        set => Switch(Id.UseHighGradientLerpBlend, value);
    }

    public bool ZWrite
    {
        get => _target.GetFloat(Id.ZWrite) > 0f;
        set => Switch(Id.ZWrite, value);
    }

    /// <summary>
    /// Only exactly 1 counts as on: a stored 2 or -1 reads as off.
    /// </summary>
    private bool IsOn(ShaderProperty toggle) => _target.GetInt(toggle) == 1;

    /// <summary>
    /// Without a keyword only the number changes, which suits features that the shader reads as a
    /// plain value.
    /// </summary>
    private void Switch(ShaderProperty toggle, bool isOn, string? keyword = null)
    {
        _target.SetInt(toggle, isOn ? 1 : 0);
        // The keyword is set for false as well as true; otherwise switching a feature off would
        // leave its variant chosen.
        if (keyword is not null)
            _target.SetKeyword(keyword, isOn);
    }
}
