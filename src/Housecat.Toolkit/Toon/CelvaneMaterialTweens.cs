/*
 * Builds tweens that change the from material in place and only read the to material. Follow
 * serves groups of shader properties, while the light ramp and the single values go through typed
 * setters; both end in Blend, which registers the tween with the running engine and clamps its
 * progress. Starting values are taken when the method is called. Toggles, keywords and textures
 * are not blended, so a feature must already be on for its blend to show.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Id = Housecat.Toolkit.Toon.ToonProperties;

namespace Housecat.Toolkit.Toon;

/// <summary>
/// Blends a toon material towards another, or towards a colour. An ease that overshoots stops at the ends.
/// </summary>
public static class CelvaneMaterialTweens
{
    extension(CelvaneMaterial from)
    {
        // GlossTime and GlossPosition are blended as whole vectors, so rotation, width, progress,
        // time and delay all move together.
        public Tween TweenBlendGloss(CelvaneMaterial to, float duration) =>
            Follow(from, to, duration, Id.GlossColor, Id.GlossTime, Id.GlossPosition);

        public Tween TweenBlendSS(CelvaneMaterial to, float duration) =>
            Follow(from, to, duration, Id.SubsurfaceColor, Id.SubsurfaceRadius);

        public Tween TweenBlendFade(CelvaneMaterial to, float duration) => Follow(from, to, duration, Id.FadeColor);

        public Tween TweenBlendLocalFog(CelvaneMaterial to, float duration) =>
            Follow(from, to, duration, Id.CameraDistGradientColor, Id.CameraDistSettings);

        public Tween TweenBlendGradient(CelvaneMaterial to, float duration) =>
            Follow(from, to, duration, Id.HightGradientColor, Id.HighGradientSettings);

        public Tween TweenBlendFresnel(CelvaneMaterial to, float duration) =>
            Follow(from, to, duration, Id.FresnelColor, Id.FresnelOpacity, Id.FresnelRange, Id.FresnelHardness);

        public Tween TweenBlendLightRamp(CelvaneMaterial to, float duration)
        {
            // Both ramps are read once here, so unlike in Follow a later change to the target's
            // ramp is not seen. Reading from inside the update would blend from an already blended
            // ramp.
            var (start, end) = (from.LightRamp, to.LightRamp);
            return Blend(duration, t => from.LightRamp = CVLightRamp.Lerp(start, end, t));
        }

        // Takes the target's colour as it is now; later changes to it do not alter the tween.
        public Tween TweenBlendColor(CelvaneMaterial to, float duration) => from.TweenBlendColor(to.Color, duration);

        public Tween TweenBlendColor(Colour color, float duration) =>
            from.TweenBlendSingleParameter(from.Color, color, duration, value => from.Color = value);

        public Tween TweenBlendEmissionColor(Colour color, float duration) =>
            from.TweenBlendSingleParameter(from.EmissiveColor, color, duration, value => from.EmissiveColor = value);

        // Touches no material itself: onSet receives each blended value and decides where it goes.
        public Tween TweenBlendSingleParameter(float start, float end, float duration, Action<float> onSet) =>
            Blend(duration, t => onSet(Scalar.Lerp(start, end, t)));

        public Tween TweenBlendSingleParameter(Colour start, Colour end, float duration, Action<Colour> onSet) =>
            Blend(duration, t => onSet(Colour.Lerp(start, end, t)));
    }

    /// <summary>The target is read at every update, so it may change on the way.</summary>
    private static Tween Follow(
        CelvaneMaterial from,
        CelvaneMaterial to,
        float duration,
        params ShaderProperty[] properties
    )
    {
        // Starts are kept by index beside properties. Colours and single numbers are read as
        // vectors too, so an identifier passed here must work with GetVector and SetVector.
        var starts = Array.ConvertAll(properties, from.SourceMaterial.GetVector);
        return Blend(
            duration,
            t =>
            {
                for (var i = 0; i < properties.Length; i++)
                    from.SourceMaterial.SetVector(
                        properties[i],
                        Vector4.Lerp(starts[i], to.SourceMaterial.GetVector(properties[i]), t)
                    );
            }
        );
    }

    /// <summary>
    /// Clamping here covers every blend above: a progress of 1.2 is used as 1, and -0.1 as 0.
    /// </summary>
    private static Tween Blend(float duration, Action<float> set) =>
        Runtime.Current.Tweens.Progress(duration, t => set(Scalar.Clamp01(t)));
}
