using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Tills;

/// <summary>A till whose drawer a toggle slides out and in.</summary>
public sealed class CashMachine : Behaviour
{
    /// <summary>The drawer; it is open at the lower limit of its Z drive.</summary>
    internal ArticulationBody cashHolder;

    internal PhysicController toggle;

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float openDuration = 0.4f;

    private float currentOpenStep;

    protected override void OnEnable() => toggle.OnStateChanged += Slide;

    protected override void OnDisable() => toggle.OnStateChanged -= Slide;

    private void Slide(PhysicController controller, int state, float linearSpeed, float angularSpeed)
    {
        Tweens.Kill(this);
        Tweens.Value(currentOpenStep, state, openDuration, SetOpenStep).For(this);
    }

    private void SetOpenStep(float step)
    {
        currentOpenStep = step;
        cashHolder.SetDriveTarget(Axis.Z, Scalar.Clamp01(step) * cashHolder.ZDrive.LowerLimit);
    }
}
