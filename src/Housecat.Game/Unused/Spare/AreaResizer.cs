using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Unused.Spare;

/// <summary>Grows or shrinks the area on its object once, when the scene has settled.</summary>
public sealed class AreaResizer : Component
{
    // Seconds.
    private const float Delay = 3f;
    private const float Duration = 3f;

    internal Vector3 _finishScale;

    protected override void OnWake() => Transform.TweenScale(_finishScale, Duration).Delayed(Delay);
}
