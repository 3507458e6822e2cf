using Housecat.Engine.Routines;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Props.Controls;

/// <summary>A knob or reel: a tap turns it one step, and a hold turns it steadily.</summary>
public sealed class RotatorInteractable : DrivenInteractable
{
    /// <summary>Degrees a second while held.</summary>
    internal float additionalValue;

    /// <summary>Without it a use only flips <see cref="DrivenInteractable.IsPressed"/>.</summary>
    internal bool autoRelease = true;

    /// <summary>Degrees for a tap.</summary>
    internal float fastAdditionalValue = 25f;

    /// <summary>After each hold it turns the other way.</summary>
    internal bool revertAfterLongInteract;

    internal bool clampLimits = true;

    /// <summary>Seconds. A shorter hold is a tap.</summary>
    [SetByContent]
    internal float detectAsFastTapDelay = 0.15f;

    /// <summary>The way it turns: 1 or -1.</summary>
    internal float revertInteractValue = 1f;

    private PCInputListener? _inputListener;
    private ObjectDetector? _objectDetector;

    public float FastAdditionalValue => fastAdditionalValue;

    private bool IsHeld => _inputListener is { IsInteractHeld: true } && _objectDetector?.ClosestInteractable == this;

    public void Construct(PCInputListener? inputListener, ObjectDetector? objectDetector) =>
        (_inputListener, _objectDetector) = (inputListener, objectDetector);

    protected override void OnEnable() => DriveStraightToTarget();

    protected override IWaitable? Begin()
    {
        Log.Info("interact");
        Flip();
        return autoRelease ? StartRoutine(HoldOrTap()) : null;
    }

    private IEnumerator<Wait> HoldOrTap()
    {
        var (from, heldSeconds) = (Drive.Target, 0f);
        while (IsHeld)
        {
            heldSeconds += Time.DeltaTime;
            Turn(from, additionalValue * heldSeconds);
            yield return Wait.Frame;
        }

        if (heldSeconds < detectAsFastTapDelay)
        {
            Log.Info($"{heldSeconds}");
            Turn(from, additionalValue * heldSeconds + fastAdditionalValue);
        }
        else if (revertAfterLongInteract)
        {
            revertInteractValue = -revertInteractValue;
        }

        IsPressed = !IsPressed;
        yield return Wait.Frame;
    }

    private void Turn(float from, float degrees)
    {
        var (drive, target) = (Drive, from + revertInteractValue * degrees);
        SetTarget(clampLimits ? Math.Clamp(target, drive.LowerLimit, drive.UpperLimit) : target);
    }
}
