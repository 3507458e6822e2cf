using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Animation.Mixing;

/// <summary>A clip or a mixer with a clock of its own. It belongs to one layer or one mixer.</summary>
public abstract class Playable
{
    private float _weight;
    private float _targetWeight;
    private float _fadeSpeed;

    /// <summary>Negative plays backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Its share of its layer. Setting it ends a fade.</summary>
    public float Weight
    {
        get => _weight;
        set => _weight = _targetWeight = Scalar.Clamp01(value);
    }

    /// <summary>Seconds, at a speed of one.</summary>
    public abstract float Length { get; }

    internal void FadeTo(float weight, float seconds)
    {
        if (seconds <= 0)
            Weight = weight;
        else
            (_targetWeight, _fadeSpeed) = (weight, MathF.Abs(weight - _weight) / seconds);
    }

    internal void AdvanceFade(float seconds) =>
        _weight = Scalar.MoveTowards(_weight, _targetWeight, _fadeSpeed * seconds);

    internal abstract void Restart();

    /// <param name="events">Null keeps its events quiet.</param>
    internal abstract void Advance(float seconds, List<string>? events);

    internal abstract void AddTo(PoseBlender blender, float weight);
}
