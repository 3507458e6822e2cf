/*
 * Shows the verdict on a pipe puzzle with an arrow, lamps and a door. The end slot's OnFlow
 * records that water has arrived; the valve's opening starts the steam sound and, a frame later,
 * Judge. Judge leads either to Complete, which swings the arrow, lights the lamps and then opens
 * the door, or to Fail, which shakes the arrow and returns to Idle. All arrow movements start from
 * _arrowRest, captured on waking, and _isActivated ends the judging once the puzzle is solved.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Pipes;

/// <summary>
/// Judges the pipe board each time its valve opens, and opens a door once water has reached the last cell.
/// </summary>
public sealed class PipeLogic : Behaviour
{
    private const float LampTime = 0.5f;
    private const float SwingTime = 2f;
    private const float SwingDegrees = -220f;
    private static readonly Colour Green = new(0f, 1f, 0f);
    private static readonly Colour Red = new(1f, 0f, 0f);

    internal PipeSlot _endPipeSlot;
    internal Animator _doorAnimator;

    /// <summary>Three lamps, each with a second material of its own to light.</summary>
    internal Renderer[] _lightsRenderers = [];

    /// <summary>It turns about its X axis.</summary>
    internal Transform _arrow;
    internal ValveActivator _valveActivator;
    internal Transform soundCenter;

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Quaternion _arrowRest;
    private Tween? _idleAnim;
    private Tween? _failAnim;
    /// <summary>
    /// Set by the first water in the end slot and kept from then on.
    /// </summary>
    private bool _isPipeCompleted;
    private bool _isActivated;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _arrowRest = _arrow.LocalRotation;

    protected override void OnEnable()
    {
        _endPipeSlot.OnFlow += NoteFlow;
        _valveActivator.OnActivation += OnValveOpened;
        _valveActivator.OnDeactivation += audioLoop.FadeOut;
        // Once solved, enabling the object again must not set the arrow twitching.
        if (!_isActivated)
            Idle();
    }

    protected override void OnDisable()
    {
        _endPipeSlot.OnFlow -= NoteFlow;
        _valveActivator.OnActivation -= OnValveOpened;
        _valveActivator.OnDeactivation -= audioLoop.FadeOut;
        // The handler that would fade the steam when the valve closes has just been removed, so it
        // is faded here.
        audioLoop.FadeOut();
    }

    private void NoteFlow(PipeSlot slot) => _isPipeCompleted = true;

    private void OnValveOpened()
    {
        audioLoop.Play(_audioEventSystem.SteamLoop, soundCenter);
        if (!_isActivated)
            After(Wait.Frame, Judge);
    }

    private void Judge()
    {
        if (_isPipeCompleted)
            Complete();
        else if (_failAnim is not { IsDone: false })
            Fail();
    }

    private void Idle()
    {
        RestArrow();
        _idleAnim = _arrow.PunchRotation(new(-15f, 0f, 0f), 0.5f, vibrato: 5, elasticity: 0.5f).Yoyo();
    }

    private void Complete()
    {
        // Set before the show starts, so reopening the valve during it brings no second verdict.
        _isActivated = true;
        // Left alive, the failure would turn the first lamp red and restart Idle in the middle of
        // the show.
        _failAnim?.Kill();
        RestArrow();

        var show = Tweens
            .Sequence()
            .Append(
                Tweens.Value(
                    0f,
                    SwingDegrees,
                    SwingTime,
                    angle => _arrow.LocalRotation = _arrowRest * Quaternion.Euler(angle, 0f, 0f)
                )
            );
        // Three lamps start at 0, 0.5 and 1 s and the last is lit at 1.5 s, within the 2 s swing,
        // so the door opens when the arrow stops.
        for (var lamp = 0; lamp < _lightsRenderers.Length; lamp++)
            show.Insert(lamp * LampTime, Light(lamp, Green));
        show.OnComplete(OpenDoor).For(this);
    }

    private void Fail()
    {
        RestArrow();
        _failAnim = Tweens
            .Sequence()
            .Append(_arrow.PunchRotation(new(-60f, 0f, 0f), 1f, vibrato: 1, elasticity: 1f))
            .Insert(0f, Light(0, Green))
            .Insert(LampTime, Light(0, Red))
            .OnComplete(Idle)
            .For(this);
    }

    /// <summary>A shake that is cut short would leave the arrow a little further off each time.</summary>
    private void RestArrow()
    {
        // Killed before the reset, or the idle tween would move the arrow off again. _failAnim
        // isn't touched here, so Complete kills it first.
        _idleAnim?.Kill();
        _arrow.LocalRotation = _arrowRest;
    }

    private Tween Light(int lamp, Colour colour) =>
        Tweens.ToColour(_lightsRenderers[lamp].SharedMaterials[1], ShaderProperties.EmissionColour, colour, LampTime);

    private void OpenDoor()
    {
        _audioEventSystem.PlayOnObject(_audioEventSystem.GateOpen, _doorAnimator.SceneObject);
        _doorAnimator.SetTrigger("Open");
    }
}
