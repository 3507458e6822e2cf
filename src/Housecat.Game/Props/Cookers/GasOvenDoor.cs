/*
 * Swings a door between two rotations worked out at wake. Each button press goes through Toggle to
 * Swing, which flips IsOpen, sets the colliders and replaces any running tween. IsOpen changes as
 * the swing starts, so a press halfway sends the door back from where it is.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Cookers;

/// <summary>An oven door that drops open about its own Z axis, and shuts again, at the press of a button.</summary>
public sealed class GasOvenDoor : Behaviour
{
    private const float SwingDegrees = 90f;
    private const float SwingTime = 0.5f;

    internal ButtonLinear[] _openCloseButtons = [];

    /// <summary>Off while it opens, so that it sweeps nothing aside.</summary>
    internal Collider[] _collidersForDisable = [];

    private Quaternion _closeRotation;
    private Quaternion _openRotation;
    private Tween? _swing;

    public bool IsOpen { get; private set; }

    [Uncalled]
    public void OpenDoor() => Swing(open: true);

    [Uncalled]
    public void CloseDoor() => Swing(open: false);

    protected override void OnWake()
    {
        // The door has to be shut when it wakes, as both rotations are taken from this pose.
        _closeRotation = Transform.LocalRotation;
        _openRotation = _closeRotation * Quaternion.Euler(0f, 0f, -SwingDegrees);
    }

    protected override void OnEnable()
    {
        foreach (var button in _openCloseButtons)
            button.OnStateChanged += Toggle;
    }

    protected override void OnDisable()
    {
        foreach (var button in _openCloseButtons)
            button.OnStateChanged -= Toggle;
    }

    private void Toggle(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // Acting on other states too would let the button's release undo its press.
        if (state == 1)
            Swing(!IsOpen);
    }

    private void Swing(bool open)
    {
        IsOpen = open;
        // Shutting makes the colliders solid at once, while opening leaves them off until the
        // tween completes.
        SetSolid(!open);
        _swing?.Kill();
        _swing = Transform
            .TweenLocalRotation(open ? _openRotation : _closeRotation, SwingTime)
            .OnComplete(() => SetSolid(true));
    }

    private void SetSolid(bool isSolid)
    {
        foreach (var collider in _collidersForDisable)
            collider.Enabled = isSolid;
    }
}
