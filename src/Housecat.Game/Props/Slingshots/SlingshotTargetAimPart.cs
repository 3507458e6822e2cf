using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.Slingshots;

/// <summary>A part of a breakable target that shrinks away after the break.</summary>
public sealed class SlingshotTargetAimPart : Component
{
    internal float scaleDownDuration = 0.3f;

    [SetByContent]
    internal float scaleDownDelay = 0.5f;

    private Breakable parentBreakable;

    // A part that was built hidden first wakes in the break, when it has left its parent.
    protected override void OnWake() =>
        parentBreakable = GetInParent<Breakable>() ?? Scene.FindAll<Breakable>().First(IsPartOf);

    protected override void OnEnable() => parentBreakable.OnBreak += Shrink;

    protected override void OnDisable() => parentBreakable.OnBreak -= Shrink;

    private bool IsPartOf(Breakable whole) => whole._partsOfBreakable.Any(part => Transform.IsWithin(part.Transform));

    private void Shrink(Breakable target, Rigidbody[] parts) =>
        Transform
            .TweenScale(0f, scaleDownDuration)
            .Delayed(scaleDownDelay)
            .OnComplete(() => SceneObject.SetActive(false));
}
