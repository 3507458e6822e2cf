using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Paws;

/// <summary>
/// The right mouse button, which squeezes what the paw holds or else puts the claws out, and the close key's last
/// resort, which empties the mouth.
/// </summary>
public sealed class PawControls : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float LongestTap = 0.2f;

    /// <summary>
    /// Seconds that a tool's button needs to go down, though a click may be over within a frame or two.
    /// </summary>
    private const float ShortestSqueeze = 0.1f;

    internal Grabber _paw;
    internal PawReach _reach;
    internal Mouth _mouth;

    /// <summary>It is off whenever the player does not control the cat.</summary>
    internal PlayerAnimator _animator;

    private PCInputListener _inputListener;
    private Use _use;
    private float _pressedAt;
    private float _heldFor;

    /// <summary>
    /// As of the last frame's end, since the key that drops a held thing may reach the interactor first.
    /// </summary>
    private bool _wasPawEmpty;

    private enum Use
    {
        None,
        Squeeze,
        Claws,
    }

    private PawStatePoser Poser => _paw.PawStatePoser;

    private bool IsInControl => _animator.Enabled && Time.DeltaTime > 0f && !Input.IsDialogOpen;

    private bool IsSqueezeTooShort => _use == Use.Squeeze && _paw.IsGrabbing && Time.Now - _pressedAt < ShortestSqueeze;

    /// <summary>
    /// A click at a sofa scratches it once: nobody who sees claws beside that button expects only a meow.
    /// </summary>
    private bool IsStrokeUnfinished =>
        _use == Use.Claws && Time.Now - _pressedAt < ClawStrokes.FirstStrokeTime && _reach.IsAtFurniture;

    public void Construct(PCInputListener inputListener) => _inputListener = inputListener;

    protected override void OnEnable() => _inputListener.OnButtonPressed += EmptyMouth;

    protected override void OnDisable()
    {
        _inputListener.OnButtonPressed -= EmptyMouth;
        Relax();
    }

    protected override void OnFrame()
    {
        if (_use == Use.None && IsInControl && Input.WasPressed(KeyBindings.Claws))
            Press();
        else if (!_animator.Enabled || Input.IsDialogOpen)
            Relax();
        else if (Input.IsHeld(KeyBindings.Claws))
            _heldFor = Time.Now - _pressedAt;
        else if (!IsSqueezeTooShort && !IsStrokeUnfinished)
            LetGo();
    }

    protected override void OnLateFrame() => _wasPawEmpty = IsInControl && !_paw.IsGrabbing;

    private void Press()
    {
        _use = _paw.IsGrabbing ? Use.Squeeze : Use.Claws;
        (_pressedAt, _heldFor) = (Time.Now, 0f);
        Poser.StartGripAction();
        if (_use == Use.Squeeze)
            Poser.StartTriggerAction();
        else
            Poser.OpenClaw();
    }

    /// <summary>A mere tap with an empty paw flicks its trigger, which is what the cat meows on.</summary>
    private void LetGo()
    {
        var isTap = _use == Use.Claws && !_paw.IsGrabbing && _heldFor < LongestTap;
        Relax();
        if (!isTap)
            return;

        Poser.StartTriggerAction();
        Poser.StopTriggerAction();
    }

    private void Relax()
    {
        (var use, _use) = (_use, Use.None);
        if (use == Use.None)
            return;

        Poser.StopGripAction();
        if (use == Use.Squeeze)
            Poser.StopTriggerAction();
        else
            Poser.CloseClaw();
    }

    private void EmptyMouth(Key key)
    {
        if (key == Key.Q && _wasPawEmpty)
            _mouth.ObjectInMouth?.ForceMouthRelease();
    }
}
