namespace Housecat.Engine.Tweening;

/// <summary>Moves a vector along a shape: a function of its start value and of the position in the tween.</summary>
internal sealed class ShapedTween(
    TweenSystem system,
    Func<Vector3> get,
    Action<Vector3> set,
    Func<Vector3, float, Vector3> shape,
    float duration
) : Tween(system, duration, Ease.Linear)
{
    private Vector3 _start;

    private protected override void Begin() => _start = get();

    private protected override void Apply(float position) => set(shape(_start, position));
}
