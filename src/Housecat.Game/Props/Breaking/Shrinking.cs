using Housecat.Engine.Physics;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Breaking;

/// <summary>How fragments leave the scene.</summary>
internal static class Shrinking
{
    /// <summary>Takes the parts' scale from 1 to 0, whatever it was, and then switches them off.</summary>
    public static Tween ShrinkAway(this TweenSystem tweens, Rigidbody[] parts, float delay, float duration) =>
        tweens
            .Value(
                1f,
                0f,
                duration,
                scale =>
                {
                    foreach (var part in parts)
                        part.Transform.LocalScale = new Vector3(scale);
                }
            )
            .Delayed(delay)
            .OnComplete(() =>
            {
                foreach (var part in parts)
                    part.SceneObject.SetActive(false);
            });
}
