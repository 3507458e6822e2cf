using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.Cars;

/// <summary>An ignition that turns its key and starts nothing.</summary>
public sealed class CarStartLockLogic : LockListener<ArticulationAttacher>
{
    /// <summary>Metres along the key's Z axis.</summary>
    private const float Depth = 0.025f;
    private const float StepSeconds = 0.5f;

    internal Transform _keyVisual;

    /// <summary>Pushes a key home and gives it a quarter turn.</summary>
    internal static Sequence Turn(Component owner, Transform key) =>
        owner
            .SceneObject.Runtime.Tweens.Sequence()
            .Append(key.TweenLocalZ(Depth, StepSeconds))
            .Append(key.TweenLocalRotation(Quaternion.Euler(0f, 0f, -90f), StepSeconds).Eased(Ease.OutBack))
            .For(owner);

    protected override void OnKeySeated(ArticulationAttacher key) => Turn(this, _keyVisual);
}
