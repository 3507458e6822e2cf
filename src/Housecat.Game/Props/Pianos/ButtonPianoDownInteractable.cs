/*
 * Drives a piano key's hinged button from pointer events while the piano is in its close-up. A
 * touch presses the button, schedules a check that may release it, and starts a short lock that
 * later touches and untouches must wait out. OnPointerOver raises a flag which OnLateFrame reads
 * and then clears, so the pointer has to report itself every frame to count as resting on the key.
 */
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Pianos;

/// <summary>A piano key. It goes down as the pointer enters it; only a resting finger keeps it down.</summary>
public sealed class ButtonPianoDownInteractable : MouseDownInteractable
{
    private const float HoldSeconds = 0.15f;

    /// <summary>After each press and release, so that a pointer on the key's edge doesn't rattle it.</summary>
    private const float LockSeconds = 0.1f;

    private PianoInteractable? _pianoInteractable;
    private PressableButtons _buttons;
    private Routine? _lock;
    private bool _isPressed;
    private bool isMouseOver;

    private bool IsPlayable => _pianoInteractable is { IsInInteraction: true };

    private bool IsLocked => _lock is { IsDone: false };

    public static void ChangeArticulationDriveType(ArticulationBody body, ArticulationDriveType driveType) =>
        body.XDrive = body.XDrive with { DriveType = driveType };

    public override void OnMouseTouchEnter() => OnMouseTouch();

    public override void OnMouseTouch()
    {
        if (!IsPlayable || IsLocked || _isPressed)
            return;
        _isPressed = true;
        _buttons.Press();
        // Outlasts the press's own lock. If OnMouseUntouch releases the key at 0.1 s, its new lock
        // runs to 0.2 s, so this check at 0.15 s can't cut a second press short.
        After(HoldSeconds, ReleaseUnlessHeld);
        Lock();
    }

    public override void OnMouseUntouch()
    {
        if (IsLocked || !_isPressed)
            return;
        ForceUntouch();
        Lock();
    }

    public override void OnPointerOver() => isMouseOver |= IsPlayable;

    public void ForceUntouch()
    {
        _buttons.Release();
        _isPressed = false;
    }

    protected override void OnWake()
    {
        _pianoInteractable = GetInParent<PianoInteractable>();
        _buttons = PressableButtons.OnOrAbove(SceneObject);
    }

    protected override void OnStart()
    {
        if (_buttons.Angular is { } button)
            ChangeArticulationDriveType(button.Require<ArticulationBody>(), ArticulationDriveType.Target);
    }

    protected override void OnLateFrame()
    {
        // Repeats each frame that the pointer is away, so a release refused by the lock goes
        // through once the lock ends.
        if (IsPlayable && !isMouseOver)
            OnMouseUntouch();
        isMouseOver = false;
    }

    private void ReleaseUnlessHeld()
    {
        // With no touches, as with a mouse, the key is released even under the pointer.
        if (!isMouseOver || Input.TouchCount == 0)
            ForceUntouch();
    }

    private void Lock() => _lock = After(LockSeconds, static () => { });
}
