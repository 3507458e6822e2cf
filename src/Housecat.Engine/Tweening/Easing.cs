namespace Housecat.Engine.Tweening;

/// <summary>The standard eases. Each family is one "in" shape, mirrored for "out" and joined for "in-out".</summary>
public static class Easing
{
    /// <summary>Takes a back ease ten per cent past its end.</summary>
    public const float DefaultOvershoot = 1.70158f;

    private const int FamilySize = 3;
    private const float InOutOvershootGain = 1.525f;
    private const float ElasticPeriod = 0.3f;

    /// <summary>0 up to t = 0 and 1 from t = 1; back and elastic eases leave that range on the way.</summary>
    public static float Evaluate(this Ease ease, float t, float overshoot = DefaultOvershoot)
    {
        if (ease == Ease.Linear || t <= 0f || t >= 1f)
            return Math.Clamp(t, 0f, 1f);
        var form = (ease - Ease.InSine) % FamilySize;
        var family = ease - form;
        return form switch
        {
            0 => In(family, t, overshoot),
            1 => 1f - In(family, 1f - t, overshoot),
            _ when t < 0.5f => In(family, 2f * t, overshoot * InOutOvershootGain) / 2f,
            _ => 1f - In(family, 2f - 2f * t, overshoot * InOutOvershootGain) / 2f,
        };
    }

    private static float In(Ease family, float t, float overshoot) =>
        family switch
        {
            Ease.InSine => 1f - MathF.Cos(t * MathF.PI / 2f),
            Ease.InQuad => t * t,
            Ease.InCubic => t * t * t,
            Ease.InQuart => t * t * t * t,
            Ease.InQuint => t * t * t * t * t,
            Ease.InExpo => MathF.Pow(2f, 10f * (t - 1f)),
            Ease.InCirc => 1f - MathF.Sqrt(1f - t * t),
            Ease.InElastic => MathF.Pow(2f, 10f * (t - 1f)) * MathF.Cos((t - 1f) * MathF.Tau / ElasticPeriod),
            Ease.InBack => t * t * ((overshoot + 1f) * t - overshoot),
            Ease.InBounce => Bounce((1f - t) * 2.75f),
            _ => throw new ArgumentOutOfRangeException(nameof(family)),
        };

    /// <summary>The height of a ball that lands at time 1 and rebounds three times, each at half the speed.</summary>
    private static float Bounce(float time)
    {
        var (peakTime, peak) = time switch
        {
            < 1f => (0f, 1f),
            < 2f => (1.5f, 1f / 4f),
            < 2.5f => (2.25f, 1f / 16f),
            _ => (2.625f, 1f / 64f),
        };
        return peak - (time - peakTime) * (time - peakTime);
    }
}
