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
    private bool _isInUse;
    private float _pressedAt;
    private float _heldFor;

    /// <summary>
    /// As of the last frame's end, since the key that drops a held thing may reach the interactor first.
    /// </summary>
    private bool _wasPawEmpty;

    private PawStatePoser Poser => _paw.PawStatePoser;

    private bool IsSqueezing => Poser.TriggerValue > 0f;

    private bool IsForClaws => _isInUse && !IsSqueezing && !_paw.IsGrabbing;

    private bool AreClawsOut => Poser.CurrentClawState == ClawState.Open;

    private bool IsInControl => _animator.Enabled && Time.DeltaTime > 0f && !Input.IsDialogOpen;

    private bool IsSqueezeTooShort => IsSqueezing && _paw.IsGrabbing && Time.Now - _pressedAt < ShortestSqueeze;

    /// <summary>
    /// A click at a sofa scratches it once: nobody who sees claws beside that button expects only a meow.
    /// </summary>
    private bool IsStrokeUnfinished =>
        AreClawsOut && Time.Now - _pressedAt < ClawStrokes.FirstStrokeTime && _reach.IsAtFurniture;

    public void Construct(PCInputListener inputListener) => _inputListener = inputListener;

    protected override void OnEnable() => _inputListener.OnButtonPressed += EmptyMouth;

    protected override void OnDisable()
    {
        _inputListener.OnButtonPressed -= EmptyMouth;
        Relax();
    }

    protected override void OnFrame()
    {
        if (!_isInUse && IsInControl && Input.WasPressed(KeyBindings.Claws))
            Press();
        else if (!_animator.Enabled || Input.IsDialogOpen)
            Relax();
        else if (Input.IsHeld(KeyBindings.Claws))
            Hold();
        else if (!IsSqueezeTooShort && !IsStrokeUnfinished)
            LetGo();
    }

    protected override void OnLateFrame() => _wasPawEmpty = IsInControl && !_paw.IsGrabbing;

    private void Press()
    {
        (_isInUse, _pressedAt, _heldFor) = (true, Time.Now, 0f);
        Poser.StartGripAction();
        if (_paw.IsGrabbing)
            Poser.StartTriggerAction();
        else if (_reach.IsAtFurniture)
            Poser.OpenClaw();
    }

    /// <summary>Until it is no tap any more, nobody and nothing that can move feels a claw.</summary>
    private void Hold()
    {
        _heldFor = Time.Now - _pressedAt;
        if (IsForClaws && !AreClawsOut && _heldFor >= LongestTap)
            Poser.OpenClaw();
    }

    /// <summary>A mere tap with an empty paw flicks its trigger, which is what the cat meows on.</summary>
    private void LetGo()
    {
        if (IsForClaws && _heldFor < LongestTap)
        {
            Poser.StartTriggerAction();
            Poser.StopTriggerAction();
        }
        Relax();
    }

    private void Relax()
    {
        if (!_isInUse)
            return;

        _isInUse = false;
        Poser.StopGripAction();
        if (IsSqueezing)
            Poser.StopTriggerAction();
        if (AreClawsOut)
            Poser.CloseClaw();
    }

    private void EmptyMouth(Key key)
    {
        if (key == Key.Q && _wasPawEmpty)
            _mouth.ObjectInMouth?.ForceMouthRelease();
    }
}
