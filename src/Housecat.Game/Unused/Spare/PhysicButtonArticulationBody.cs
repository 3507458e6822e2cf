/*
 * Turns the activator's hit and up events into a pressed flag, two events of its own and a
 * different spring on a child articulation body's Y drive. OnWake finds the two children, then
 * OnEnable ties the activator to the two public methods. With an empty _buttonsChain the
 * activator's up event undoes the press; otherwise a press resets the members of the chain.
 */
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// A button that a <see cref="ButtonActivator"/> senses. In a group it stays down until another is pressed.
/// </summary>
public sealed class PhysicButtonArticulationBody : Component
{
    private const float HeldStiffness = -2000f;
    private const float PressedStiffness = 500f;
    private const float RestingStiffness = 20000f;

    public bool IsPressed;

    internal PhysicButtonArticulationBody[] _buttonsChain = [];

    private ButtonActivator _buttonActivator;
    private ArticulationBody _articulationBody;

    public event Action? OnButtonPressed;
    public event Action? OnButtonUnpressed;

    public void SetButtonPressed(float pressForce)
    {
        Log.Info("%%%%%%%%%%%%%%%%%%%%");
        var drive = _articulationBody.YDrive;
        if (_buttonsChain.Length > 0)
        {
            // In a group, letting go of the activator must not undo the press, so its up event is
            // dropped.
            _buttonActivator.OnActivatorUp -= SetButtonUnpressed;
            // Equal limits leave the drive no travel, so the button is held at its lower end.
            _articulationBody.YDrive = drive with { UpperLimit = drive.LowerLimit, Stiffness = HeldStiffness };
        }
        else
            _articulationBody.YDrive = drive with { Stiffness = PressedStiffness };

        foreach (var member in _buttonsChain)
            member.SetButtonUnpressed();
        IsPressed = true;
        OnButtonPressed?.Invoke();
    }

    public void SetButtonUnpressed()
    {
        _buttonActivator.ActivatorLenght = ButtonActivator.RestingLength;
        _articulationBody.YDrive = _articulationBody.YDrive with { UpperLimit = 0f, Stiffness = RestingStiffness };
        IsPressed = false;
        // Raised even if the button was already up, so listeners can hear it without a press
        // before it.
        OnButtonUnpressed?.Invoke();
    }

    protected override void OnWake()
    {
        _buttonActivator = GetInChildren<ButtonActivator>()!;
        _articulationBody = GetInChildren<ArticulationBody>()!;
    }

    protected override void OnEnable()
    {
        _buttonActivator.OnActivatorHit += SetButtonPressed;
        _buttonActivator.OnActivatorUp += SetButtonUnpressed;
    }

    protected override void OnDisable()
    {
        _buttonActivator.OnActivatorHit -= SetButtonPressed;
        _buttonActivator.OnActivatorUp -= SetButtonUnpressed;
    }
}
