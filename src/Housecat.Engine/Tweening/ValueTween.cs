namespace Housecat.Engine.Tweening;

/// <summary>Takes one value from wherever it is to an end value.</summary>
internal sealed class ValueTween<T>(
    TweenSystem system,
    Blend<T> blend,
    Func<T> get,
    Action<T> set,
    T end,
    float duration
) : Tween(system, duration, Ease.OutQuad)
    where T : struct
{
    private T _start;
    private T _end = end;

    private protected override void Begin()
    {
        _start = get();
        if (IsRelative)
            _end = blend.Add(_start, _end);
        if (IsSpeedBased && Duration > 0f)
            Duration = blend.Distance(_start, _end) / Duration;
    }

    // Callers compare with the end value, so it must not come out of a rounded sum.
    private protected override void Apply(float position) =>
        set(position == 1f ? _end : blend.Lerp(_start, _end, position));
}
