using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.Controls;

/// <summary>A switch: each use gives the control on its object the other of the states 1 and 0.</summary>
public sealed class TouchHoldInteractable : InteractableObject
{
    /// <summary>It is 1 only for as long as the cat keeps the key down and its aim on it.</summary>
    internal bool autoRelease;

    /// <summary>A cat beside or on it means it, unless it looks at something else of use.</summary>
    internal bool isMeantFromOnTop;

    /// <summary>The state sent next.</summary>
    internal int interactValue = 1;

    private PCInputListener? _inputListener;
    private ObjectDetector? _objectDetector;

    private bool IsHeld => _inputListener is { IsInteractHeld: true } && _objectDetector?.ClosestInteractable == this;

    public override bool IsMeantFromOnTop => isMeantFromOnTop;

    public void Construct(PCInputListener? inputListener, ObjectDetector? objectDetector) =>
        (_inputListener, _objectDetector) = (inputListener, objectDetector);

    public override bool Interact()
    {
        var state = interactValue;
        interactValue = Math.Abs(state - 1);
        Require<PhysicController>().ChangeStateController(state);
        return true;
    }

    protected override void OnFrame()
    {
        if (autoRelease && interactValue == 0 && !IsHeld)
            Interact();
    }

    protected override void OnDisable()
    {
        if (autoRelease)
            interactValue = 1;
    }
}
