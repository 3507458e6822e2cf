/*
 * Runs the game from the state changes of its buttons, where state 1 is down and 0 is up. The
 * start button calls Launch, which starts two routines: CountDown lowers _remainingTime, and
 * RaiseMoles lets up one mole after another at a pace taken from that time. Presses of raised
 * moles score through MoleButtonHandler. The game ends in StopGame, reached from the stop button
 * or when the time is up.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.MoleGames;

/// <summary>Whack-a-mole. A mole is a button that the game holds down, and lets up for a moment.</summary>
public sealed class MoleHunter : Behaviour, IDeactivationBlocker
{
    private const float FlashWeight = 0.8f;

    /// <summary>Seconds.</summary>
    private const float FlashTime = 0.5f;

    private static readonly ShaderProperty MainTextureWeight = "_MainTextureWeight";

    internal ButtonLinear _startButton;
    internal ButtonLinear _stopButton;

    /// <summary>Two at least.</summary>
    internal ButtonLinear[] _moles;

    internal Label _timerText;
    internal Label _scoreText;

    /// <summary>Below the timer.</summary>
    internal Label _timeCaption;

    /// <summary>Seconds.</summary>
    internal float _gameTime;

    /// <summary>
    /// Moles that are up and can still score. A hit or PullBack takes them off.
    /// </summary>
    private readonly HashSet<PhysicController> _unpressedMoles = [];
    private readonly LoopingSound _loopMusic = new();
    private AudioEventSystem _audioEventSystem;
    private CountdownText _timer;
    private TimeUpSign _timeUpSign;
    /// <summary>
    /// The last one raised, which RaiseMoles leaves out of its next pick.
    /// </summary>
    private ButtonLinear _currentMole;
    private Routine? _countdown;
    private Routine? _moleCycle;
    /// <summary>
    /// Runs from _gameTime down to zero, and sets the pace as well as the timer.
    /// </summary>
    private float _remainingTime;

    /// <summary>The score so far, whenever a mole moves, and the final one at the stop.</summary>
    public event Action<int>? OnMoleHunterEnd;

    public event Action? OnTimeOvered;

    public bool IsGameLaunched { get; private set; }
    public int Score { get; private set; }

    /// <summary>The ranges, in seconds, of the wait for the next mole and of its time up.</summary>
    private (Vector2 Wait, Vector2 Up) Pace =>
        (_remainingTime / _gameTime) switch
        {
            > 0.75f => (new(1f, 2f), new(1f, 2f)),
            > 0.5f => (new(1f, 1.5f), new(0.5f, 1f)),
            > 0.25f => (new(0.5f, 1f), new(0.5f, 0.7f)),
            _ => (new(0.1f, 0.5f), new(0.5f, 0.7f)),
        };

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>
    /// Holds off deactivation while a game is running.
    /// </summary>
    public bool IsCanBeDeactivated() => !IsGameLaunched;

    /// <summary>
    /// As _currentMole begins as the first mole, the first game never opens with that one.
    /// </summary>
    protected override void OnWake() =>
        (_currentMole, _timer, _timeUpSign) = (_moles[0], new(_timerText), new(_timeCaption, _scoreText));

    protected override void OnEnable()
    {
        _startButton.OnStateChanged += StartButtonHandler;
        _stopButton.OnStateChanged += StopButtonHandler;
        Array.ForEach(_moles, mole => mole.OnStateChanged += MoleButtonHandler);
    }

    protected override void OnDisable()
    {
        _startButton.OnStateChanged -= StartButtonHandler;
        _stopButton.OnStateChanged -= StopButtonHandler;
        Array.ForEach(_moles, mole => mole.OnStateChanged -= MoleButtonHandler);
    }

    protected override void OnStart()
    {
        // No game is on yet, so MoleButtonHandler ignores these moves and they neither click nor
        // score.
        Array.ForEach(_moles, mole => mole.SetButtonPress());
        _stopButton.SetButtonPress();
    }

    private void StartButtonHandler(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        Click(state == 1 ? _audioEventSystem.MoleGameButtonPush : _audioEventSystem.MoleGameButtonRelease, button);
        if (state != 1)
            return;
        // A press during a game does not restart it.
        if (!IsGameLaunched)
            Launch();
        // The stop button is held down between games and has to be up before it can be pressed.
        _stopButton.SetButtonRelease();
    }

    private void StopButtonHandler(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1)
            StopGame();
        else
            Click(_audioEventSystem.MoleGameButtonRelease, button);
    }

    private void MoleButtonHandler(PhysicController mole, int state, float linearSpeed, float angularSpeed)
    {
        if (!IsGameLaunched)
            return;
        // A press scores if the mole was on the list, and takes it off, so one rise gives one
        // point at most.
        if (state == 0)
            _unpressedMoles.Add(mole);
        else if (_unpressedMoles.Remove(mole))
            CountHit(mole);
        Click(state == 0 ? _audioEventSystem.MoleGameButtonRelease : _audioEventSystem.MoleGameHitButtonPush, mole);
        OnMoleHunterEnd?.Invoke(Score);
    }

    private void Launch()
    {
        // The time and the flag are set before the routines start, because CountDown would end at
        // once with no time left and Pace divides what remains by the whole.
        _loopMusic.Play(_audioEventSystem.ActiveGamesMusicMolesLoop, Transform);
        (IsGameLaunched, _remainingTime) = (true, _gameTime);
        _timeUpSign.Hide();
        SetScore(0);
        _countdown = StartRoutine(CountDown());
        _moleCycle = StartRoutine(RaiseMoles());
    }

    private void StopGame()
    {
        // The buttons are put back even when no game is on. The rest is for a running game.
        _startButton.SetButtonRelease();
        _stopButton.SetButtonPress();
        if (!IsGameLaunched)
            return;

        _loopMusic.FadeOut();
        _audioEventSystem.PlayOnObject(_audioEventSystem.ActiveGamesMusicMolesEnd, SceneObject);
        // When CountDown itself called this, it is stopping its own routine, which has nothing
        // left to do.
        _countdown?.Stop();
        _moleCycle?.Stop();
        _timer.Show(_remainingTime = 0f);
        OnMoleHunterEnd?.Invoke(Score);
        // Cleared last, so listeners to the final score still find the game launched.
        IsGameLaunched = false;
    }

    private IEnumerator<Wait> CountDown()
    {
        while (_remainingTime > 0f)
        {
            // The last step may go below zero, as 0.01 less a frame of 0.016 does. StopGame then
            // shows zero.
            _timer.Show(_remainingTime -= Time.DeltaTime);
            yield return Wait.Frame;
        }
        // Reached when time runs out, not through the stop button, which stops this routine first.
        _timeUpSign.Show();
        OnTimeOvered?.Invoke();
        StopGame();
    }

    private IEnumerator<Wait> RaiseMoles()
    {
        while (true)
        {
            // Read afresh for each mole. With 40 of 60 seconds left the share is 0.67, which gives
            // a wait of 1 to 1.5 seconds and 0.5 to 1 up.
            var (wait, up) = Pace;
            yield return Wait.Seconds(Random.Range(wait.X, wait.Y));
            // The same mole is not picked twice running, which is why there must be at least two.
            _currentMole = Random.Pick(Array.FindAll(_moles, mole => mole != _currentMole));
            // Does not wait for the mole to go down, so the next may rise while this one is still
            // up.
            Raise(_currentMole, Random.Range(up.X, up.Y));
            yield return Wait.Frame;
        }
    }

    private void Raise(ButtonLinear mole, float seconds)
    {
        mole.SetButtonRelease();
        Tweens.After(seconds, PullBack).For(this);

        // Taken off the list first, so that going down does not score.
        void PullBack()
        {
            // Already hit by the player, and so already down and counted.
            if (mole.IsPressed)
                return;
            _unpressedMoles.Remove(mole);
            mole.SetButtonPress();
        }
    }

    private void CountHit(PhysicController mole)
    {
        SetScore(Score + 1);
        var fur = mole.Require<MeshRenderer>().Material;
        // Shows the hit by lowering the texture's weight to 0.8 for half a second.
        fur.SetFloat(MainTextureWeight, FlashWeight);
        After(FlashTime, () => fur.SetFloat(MainTextureWeight, 1f));
    }

    /// <summary>
    /// Score is set nowhere else, which keeps the label in step with it.
    /// </summary>
    private void SetScore(int score) => _scoreText.Text = $"得分: {Score = score}";

    private void Click(SoundEvent sound, Component button) => _audioEventSystem.PlayOnObject(sound, button.SceneObject);
}
