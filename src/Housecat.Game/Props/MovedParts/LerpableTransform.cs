/*
 * Sets a part's pose from a number, at once or over time through a tween that calls the same
 * setter.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.MovedParts;

/// <summary>Moves a part between the local poses of two others.</summary>
public sealed class LerpableTransform
{
    internal Transform _transform;
    internal Transform _from;
    internal Transform _to;

    public float Value { get; private set; }

    public void UpdateLerp(float value)
    {
        // Kept unclamped: 1.2 is stored although the pose stops at 1, and a tween starts from 1.2.
        Value = value;
        _transform.LerpLocalPose(_from, _to, Scalar.Clamp01(value));
    }

    public Tween UpdateLerp(float to, float duration) =>
        _transform.SceneObject.Runtime.Tweens.Value(Value, to, duration, UpdateLerp).LinkedTo(_transform.SceneObject);
}
