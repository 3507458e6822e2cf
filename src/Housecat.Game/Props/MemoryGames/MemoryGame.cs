/*
 * Runs the game as one routine, started and stopped by the on/off button. Play greets with
 * flashes, then repeats a round: wait for a shut cap, add a step, flash the sequence and take the
 * answer. Button events only store the press in _pressedButton, which TakeAnswer polls and clears.
 * A right answer leaves the sequence to grow in the next round, while a wrong one empties it. The
 * cap and the prizes are handled in the class's other part.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.MemoryGames;

/// <summary>Flashes an ever longer sequence of its four buttons for the cat to repeat.</summary>
public sealed partial class MemoryGame : Behaviour
{
    private const int GreetingFlashes = 4;
    private const int BadChoiceFlashes = 2;

    /// <summary>Seconds.</summary>
    private const float BadChoiceTime = 0.4f;

    internal ButtonLinear onOff;
    internal MemoryGameButton _redButton;
    internal MemoryGameButton _yellowButton;
    internal MemoryGameButton _blueButton;
    internal MemoryGameButton _greenButton;

    /// <summary>The length of a flash, in seconds; every wait is a multiple of it.</summary>
    internal float _playTimeStep;

    internal Colour _offColor;
    internal Colour _onColor;

    /// <summary>Repeating a sequence of this length, and every longer one, wins a prize.</summary>
    internal int _sequencePrizeSteps;

    /// <summary>
    /// Its length at the start of a round is the number of steps just repeated correctly, or 0
    /// after a mistake.
    /// </summary>
    private readonly List<MemoryGameButton> _memoryGameSequence = [];
    private AudioEventSystem _audioEventSystem;
    private MemoryGameButton[] _memoryGameButtons;
    /// <summary>
    /// Holds one press only: a second one before it is read replaces the first.
    /// </summary>
    private MemoryGameButton? _pressedButton;
    private Renderer _onOffLamp;
    private Routine? _gameCycle;
    private Tween? _playSequenceTween;

    public event Action? OnSequenceEnd;

    public bool IsMemoryGameOn { get; private set; }
    public bool IsWaitInput { get; private set; }

    [Uncalled]
    public bool IsWaitBadChoiceAnimation { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake()
    {
        // Filled here because OnEnable goes through it to subscribe.
        _memoryGameButtons = [_redButton, _yellowButton, _blueButton, _greenButton];
        _onOffLamp = onOff.GetInChildren<Renderer>()!;
    }

    protected override void OnEnable()
    {
        onOff.OnStateChanged += HandleOnOffButtonPress;
        Array.ForEach(_memoryGameButtons, button => button.OnMemoryGameButtonPressed += HandleMemoryGameButtonPress);
    }

    protected override void OnDisable()
    {
        onOff.OnStateChanged -= HandleOnOffButtonPress;
        Array.ForEach(_memoryGameButtons, button => button.OnMemoryGameButtonPressed -= HandleMemoryGameButtonPress);
    }

    protected override void OnStart()
    {
        // Overrides the base colour that each button gives itself on waking, so that the game
        // starts dark.
        Array.ForEach(_memoryGameButtons, button => button.Renderer.SetLamp(button.OffColor));
        _onOffLamp.SetLamp(_offColor);
        CloseCap();
    }

    private void HandleMemoryGameButtonPress(MemoryGameButton button) => _pressedButton = button;

    private void HandleOnOffButtonPress(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        Log.Info("HandleOnOffButtonPress");
        // State 1 is the press; other states, such as the release, must not toggle the game again.
        if (state != 1)
            return;
        var isOn = IsMemoryGameOn = !IsMemoryGameOn;
        // The old cycle may be stopped in the middle of an answer or a light show, so its tween
        // and both waiting flags are cleared by hand; its own code will not get to do so.
        _gameCycle?.Stop();
        _playSequenceTween?.Kill();
        IsWaitInput = IsWaitBadChoiceAnimation = false;
        onOff.ReducePressDepthBy(isOn ? 0.5f : 1f);
        _onOffLamp.TweenLamp(_onOffLamp.Material.Colour, isOn ? _onColor : _offColor, _playTimeStep / 2f).For(this);
        // Runs after the show is killed, and Light ends each lamp's own flash, so nothing relights
        // a lamp later.
        Array.ForEach(_memoryGameButtons, lamp => lamp.Light(isOn, _playTimeStep / 2f));
        var click = isOn ? _audioEventSystem.MoleGameButtonPush : _audioEventSystem.MoleGameButtonRelease;
        _audioEventSystem.PlayOnObject(click, onOff.SceneObject);
        if (isOn)
            _gameCycle = StartRoutine(Play());
    }

    private IEnumerator<Wait> Play()
    {
        _memoryGameSequence.Clear();
        ShowLights(Tweens.Sequence().AppendCallback(FlashAll).AppendInterval(_playTimeStep).Looped(GreetingFlashes));
        // Matches the length of the greeting: at a step of 0.5 seconds, four flashes take 2
        // seconds.
        yield return Wait.Seconds(_playTimeStep * GreetingFlashes);
        while (true)
        {
            while (IsCapOpen)
                yield return Wait.Frame;
            AddStep();
            yield return Wait.Seconds(_playTimeStep * 2f);
            foreach (var button in _memoryGameSequence)
            {
                button.Flash(_playTimeStep);
                // A flash takes one step and the second step is a pause, so that the same button
                // twice in a row shows as two flashes.
                yield return Wait.Seconds(_playTimeStep * 2f);
            }
            yield return Wait.For(TakeAnswer());
        }
    }

    private void AddStep()
    {
        // Checked before the new step is added, so it measures the sequence just repeated. With
        // _sequencePrizeSteps at 3, repeating 3 opens the cap and the sequence grows to 4. Those 4
        // are still shown and answered with the cap open; the next round waits for it to shut.
        if (_memoryGameSequence.Count >= _sequencePrizeSteps)
        {
            OpenCap();
            OnSequenceEnd?.Invoke();
        }
        _memoryGameSequence.Add(Random.Pick(_memoryGameButtons));
    }

    /// <summary>A press that came early counts as the first answer.</summary>
    private IEnumerator<Wait> TakeAnswer()
    {
        IsWaitInput = true;
        // Goes through a copy, because PlayBadChoice clears the list while this loop is still
        // under way.
        foreach (var expected in _memoryGameSequence.ToArray())
        {
            while (_pressedButton is null)
                yield return Wait.Frame;
            var pressed = _pressedButton;
            // Cleared as soon as it is read, or the same press would answer the next step too.
            _pressedButton = null;
            pressed.Flash(_playTimeStep);
            Log.Info($"currentButton: {expected.SceneObject.Name}, _pressedButton: {pressed.SceneObject.Name}");
            if (pressed == expected)
                continue;
            yield return Wait.For(PlayBadChoice());
            break;
        }
        IsWaitInput = false;
    }

    private IEnumerator<Wait> PlayBadChoice()
    {
        (IsWaitInput, IsWaitBadChoiceAnimation) = (false, true);
        // Emptying the sequence drops it to one step in the next round and keeps AddStep from
        // awarding a prize for a mistake.
        _memoryGameSequence.Clear();
        // The pause comes first so that the wrong button's own flash can finish before all four
        // light up.
        ShowLights(Tweens.Sequence().AppendInterval(_playTimeStep).AppendCallback(FlashAll).Looped(BadChoiceFlashes));
        yield return Wait.Seconds(BadChoiceTime);
        IsWaitBadChoiceAnimation = false;
    }

    private void ShowLights(Tween show)
    {
        // Only one show may run at a time, and keeping it lets the on/off button end it.
        _playSequenceTween?.Kill();
        _playSequenceTween = show.For(this);
    }

    private void FlashAll() => Array.ForEach(_memoryGameButtons, button => button.Flash(_playTimeStep));
}
