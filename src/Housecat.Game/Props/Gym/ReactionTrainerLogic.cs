using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Gym;

/// <summary>A timed game that shoots out balls, faster towards its end, and counts those that a paw touches.</summary>
public sealed class ReactionTrainerLogic : Behaviour
{
    /// <summary>Newtons, for one physics step.</summary>
    private const float ShotForce = 10f;

    /// <summary>The last share of a game, in which the balls come faster.</summary>
    private const float FinalSpurt = 0.25f;

    /// <summary>Seconds to catch the last ball in.</summary>
    private const float GraceTime = 1.5f;

    internal PhysicController _activationButton;
    internal ReactionBallPool _ballPool;
    internal Label _counter;
    internal Label _score;

    /// <summary>Below the counter.</summary>
    internal Label _timeCaption;

    /// <summary>Seconds.</summary>
    internal float _gameDuration = 20f;
    internal SpawnPoint[] _spawnPoints = [];

    /// <summary>A ball at or below its height is out of play.</summary>
    internal Transform _disablePoint;

    private AudioEventSystem _audioEventSystem;
    private CountdownText _clock;
    private TimeUpSign _timeUpSign;
    private ButtonInteractable? _startButton;
    private Routine? _game;
    private float _remainingTime;
    private int _numOfCaughtBalls;

    /// <summary>With the number of balls caught.</summary>
    public event Action<int>? OnReactionTrainerCompleted;

    private bool IsGoingOn => _game is { IsDone: false };

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>Starts afresh, even in the middle of a game.</summary>
    public void DebugStartGame()
    {
        _game?.Stop();
        _remainingTime = _gameDuration;
        _timeUpSign.Hide();
        SetScore(0);
        _game = StartRoutine(Play());
    }

    protected override void OnWake()
    {
        (_clock, _timeUpSign) = (new(_counter), new(_timeCaption, _score));
        _startButton = _activationButton.Get<ButtonInteractable>();
    }

    protected override void OnStart() => _clock.Show(0f);

    protected override void OnEnable()
    {
        _activationButton.OnStateChanged += OnControllerStateChanged;
        ReactionBallLogic.WasCaught += OnBallCaught;
    }

    protected override void OnDisable()
    {
        _activationButton.OnStateChanged -= OnControllerStateChanged;
        ReactionBallLogic.WasCaught -= OnBallCaught;
    }

    protected override void OnFrame()
    {
        if (_remainingTime > 0f)
            _clock.Show(_remainingTime -= Time.DeltaTime);

        // A press that would do nothing isn't offered.
        _startButton?.Enabled = !IsGoingOn;
    }

    // A game lasts until it has given its result, or a new one would wipe the score first.
    private void OnControllerStateChanged(PhysicController controller, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1 && !IsGoingOn)
            DebugStartGame();
    }

    private void OnBallCaught() => SetScore(_numOfCaughtBalls + 1);

    private void SetScore(int caught) => (_numOfCaughtBalls, _score.Text) = (caught, $"得分: {caught}");

    private IEnumerator<Wait> Play()
    {
        while (_remainingTime > 0f)
        {
            yield return Wait.Seconds(
                _remainingTime > _gameDuration * FinalSpurt ? Random.Range(1f, 1.5f) : Random.Range(0.5f, 1f)
            );
            var (point, spawnFX) = Random.Pick(_spawnPoints);
            _ballPool.GetBall().Activate(point.Position, point.Forward * ShotForce, _disablePoint.Position);
            spawnFX.Play();
        }

        yield return Wait.Seconds(GraceTime);
        _timeUpSign.Show();
        _audioEventSystem.PlayOnObject(_audioEventSystem.ActiveGamesMusicMolesEnd, SceneObject);
        OnReactionTrainerCompleted?.Invoke(_numOfCaughtBalls);
    }

    /// <summary>Balls leave along the point's forward axis.</summary>
    internal sealed record SpawnPoint(Transform point, ParticleSystem spawnFX);
}
