using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;

namespace Housecat.Engine.Graphics.Materials;

/// <summary>
/// Tweens of one property of a material, from wherever it is. Add <c>.For(this)</c> to end them with their owner.
/// </summary>
public static class MaterialTweens
{
    public static Tween ToFloat(
        this TweenSystem tweens,
        Material material,
        ShaderProperty property,
        float end,
        float duration
    ) => tweens.To(() => material.GetFloat(property), value => material.SetFloat(property, value), end, duration);

    public static Tween ToColour(
        this TweenSystem tweens,
        Material material,
        ShaderProperty property,
        Colour end,
        float duration
    ) => tweens.To(() => material.GetColour(property), value => material.SetColour(property, value), end, duration);
}
