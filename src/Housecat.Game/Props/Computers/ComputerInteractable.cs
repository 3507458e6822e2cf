using Housecat.Engine.Injection;
using Housecat.Engine.Routines;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Props.Computers.Keyboards;

namespace Housecat.Game.Props.Computers;

/// <summary>The computer, whose keyboard and mouse work only during its close-up.</summary>
public sealed class ComputerInteractable : CloseUpInteractable
{
    internal ComputerKeyboard _keyboard;
    internal ComputerMouse _mouse;
    internal ComputerLogic _computerLogic;

    [Inject]
    internal PCInputListener _pcInputListener;

    protected override void OnWake() => EnableDevices(false);

    protected override void OnEntering()
    {
        EnableDevices(true);
        // The look pad would take the touches that are meant for the screen.
        _pcInputListener.RotateButton.SceneObject.SetActive(false);
    }

    protected override void OnLeaving()
    {
        _computerLogic.ExitSystem();
        _pcInputListener.RotateButton.SceneObject.SetActive(true);
    }

    protected override Wait? OnReturned()
    {
        EnableDevices(false);
        return null;
    }

    private void EnableDevices(bool areEnabled) => _keyboard.Enabled = _mouse.Enabled = areEnabled;
}
