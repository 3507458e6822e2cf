using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Props.Controls;

/// <summary>A push button. A slap works it, too.</summary>
public sealed class ButtonInteractable : DrivenInteractable, IHitInteractable
{
    /// <summary>The drive's target when pressed, in metres or degrees. Released, it is 0.</summary>
    internal float targetValue;

    /// <summary>Makes the drive follow its target rigidly.</summary>
    internal bool setAsTargetType;

    /// <summary>Without it the button stays down until it is used again.</summary>
    internal bool autoRelease = true;

    /// <summary>Seconds until it springs back.</summary>
    internal float interactDuration = 0.3f;

    /// <summary>Where its prompt floats, if that would cover something beside the button.</summary>
    internal Transform? _promptPoint;

    private ObjectDetector? _objectDetector;

    /// <summary>Also for a press that the control itself ignores.</summary>
    public event Action? OnPressed;

    public override bool IsCanInteract => Enabled;

    public override bool IsControl => true;

    public override Transform InteractPoint => _promptPoint ?? Transform;

    public void Construct(ObjectDetector? objectDetector) => _objectDetector = objectDetector;

    /// <summary>Only if the cat means it: a swipe at what is beside it may reach it, too.</summary>
    public void OnHitInteract()
    {
        if (IsCanInteract && _objectDetector?.ClosestInteractable == this)
            Interact();
    }

    protected override void OnEnable()
    {
        if (setAsTargetType)
            DriveStraightToTarget();
    }

    /// <summary>A tween, unlike a routine, still releases a button that is hidden meanwhile.</summary>
    protected override IWaitable? Begin()
    {
        Toggle();
        OnPressed?.Invoke();
        return autoRelease ? Tweens.After(interactDuration, Toggle).For(this) : null;
    }

    private void Toggle()
    {
        Flip();
        SetTarget(IsPressed ? targetValue : 0f);
    }
}
