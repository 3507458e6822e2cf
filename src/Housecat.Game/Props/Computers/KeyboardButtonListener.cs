using Housecat.Engine.Input;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Computers;

/// <summary>Presses the button on its object when a digit or key of the real keyboard is pressed.</summary>
public sealed class KeyboardButtonListener : Behaviour
{
    /// <summary>If this is a close-up prop, the key works only during its close-up.</summary>
    internal InteractableObject? _interactableObjectToCheck;

    internal bool autoUnpress = true;

    /// <summary>Listens to <see cref="number"/> instead of <see cref="_keyCode"/>.</summary>
    internal bool isNumber;

    internal int number;
    internal Key _keyCode;

    private PCInputListener? _inputListener;
    private Routine? _press;

    public void Construct(PCInputListener? inputListener) => _inputListener = inputListener;

    /// <summary>Acts as if its key had been pressed.</summary>
    public void ForcePress()
    {
        if (
            _interactableObjectToCheck is not IUniqueInteractable { IsInInteraction: false }
            && _press is not { IsDone: false }
        )
            _press = StartRoutine(PressableButtons.On(SceneObject).Tap(autoUnpress));
    }

    protected override void OnEnable()
    {
        _inputListener?.OnNumberPressed += OnNumber;
        _inputListener?.OnButtonPressed += OnKey;
    }

    protected override void OnDisable()
    {
        _inputListener?.OnNumberPressed -= OnNumber;
        _inputListener?.OnButtonPressed -= OnKey;
    }

    private void OnNumber(int digit)
    {
        if (isNumber && digit == number)
            ForcePress();
    }

    private void OnKey(Key key)
    {
        if (!isNumber && key == _keyCode)
            ForcePress();
    }
}
