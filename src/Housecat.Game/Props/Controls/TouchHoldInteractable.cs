using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.Controls;

/// <summary>A switch: each use gives the control on its object the other of the states 1 and 0.</summary>
public sealed class TouchHoldInteractable : InteractableObject
{
    /// <summary>Seconds for which the key may slip, as a thumb does that has to hold it for long.</summary>
    private const float SlipTime = 0.3f;

    /// <summary>It is 1 only for as long as the cat keeps the key down and its aim on it.</summary>
    internal bool _autoRelease;

    /// <summary>On the screen while it is offered or held, in place of the prompt.</summary>
    internal SceneObject? _sign;

    /// <summary>The state sent next.</summary>
    internal int interactValue = 1;

    private PCInputListener? _inputListener;
    private ObjectDetector? _objectDetector;
    private float _heldAt;

    private bool IsAimedAt => _objectDetector?.ClosestInteractable == this;

    private bool IsHeld => _inputListener is { IsInteractHeld: true } && IsAimedAt;

    private bool IsOn => _autoRelease && interactValue == 0;

    public override bool HasOwnSign => _sign is not null;

    public void Construct(PCInputListener? inputListener, ObjectDetector? objectDetector) =>
        (_inputListener, _objectDetector) = (inputListener, objectDetector);

    public override bool Interact()
    {
        // Pressed again in time.
        if (!IsOn)
            Switch();
        _heldAt = Time.Now;
        return true;
    }

    protected override void OnFrame()
    {
        if (IsHeld)
            _heldAt = Time.Now;
        if (IsOn && Time.Now - _heldAt > SlipTime)
            Switch();
        _sign?.SetActive(IsAimedAt || IsOn);
    }

    private void Switch()
    {
        var state = interactValue;
        interactValue = Math.Abs(state - 1);
        Require<PhysicController>().ChangeStateController(state);
    }

    protected override void OnDisable()
    {
        if (_autoRelease)
            interactValue = 1;
        _sign?.SetActive(false);
    }
}
