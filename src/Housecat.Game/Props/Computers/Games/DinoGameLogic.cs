/*
 * Plays the runner as one looping routine, GameCycle: reset, wait for enter, run until an obstacle
 * is touched, show the result, start over. The dino keeps its place along the track while Scroll
 * moves the ground and background left and lays obstacles on ground tiles that go round. Key
 * events from ComputerLogic arrive outside the routine and meet it through shared state:
 * IsGameStarted decides whether they may move the dino, and a short memory of enter lets the
 * routine notice the press. OnWake has to run before StartGame, since it builds the strips and
 * records the starting places.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Computers.Keyboards;

namespace Housecat.Game.Props.Computers.Games;

/// <summary>An endless runner: enter starts it and jumps, down ducks, and an obstacle ends it.</summary>
public sealed class DinoGameLogic : ComputerGame
{
    // Metres.
    private const float JumpHeight = 0.1f;
    private const float BodyRadius = 0.02f;

    // Units of the screen.
    private const float OffScreen = 0.4f;
    private const float ObstacleSpread = 0.3f;

    // Seconds.
    private const float RiseTime = 0.3f;
    private const float SlideTime = 0.1f;
    private const float KeyMemory = 0.1f;
    private const float TimeForAPoint = 0.1f;
    private const float ObstacleRest = 1f;
    private const float DeathTime = 1f;
    private const float GameOverTime = 2f;

    private const float BackgroundSpeedShare = 0.2f;
    private const float DuckedHeightShare = 0.5f;

    internal ComputerLogic _computerLogic;
    internal Label _scoreText;
    internal Transform _ground;
    internal Panel[] _groundParts;
    internal Transform _background;
    internal Panel[] _backgroundParts;
    internal Panel _dino;

    /// <summary>Children of the ground.</summary>
    internal Panel[] _obstacles;

    internal Panel _startScreen;
    internal Panel _finishScreen;

    /// <summary>Units of the screen a second.</summary>
    internal float _speed;

    internal LayerMask _obstacleCheckMask;

    /// <summary>
    /// Those free to be placed: Place takes one out and Free puts it back.
    /// </summary>
    private readonly List<Panel> _accessibleObstacles = [];
    /// <summary>
    /// Room for one hit, so TouchesObstacle examines a single collider however many overlap.
    /// </summary>
    private readonly Collider[] _colliderArray = new Collider[1];
    private ScrollingStrip _groundStrip;
    private ScrollingStrip _backgroundStrip;
    private Vector3[] _obstaclesStartPositions;
    private Vector3 _dinoStartPosition;
    private Tween? _jumpSequence;
    private float _actionKeyForgottenAt;

    public event Action? OnGameStart;
    public event Action<int>? OnGameEnd;

    public bool IsGameStarted { get; private set; }
    public bool IsDinoDied { get; private set; }
    public bool IsDinoJumping { get; private set; }
    public bool IsDinoSitting { get; private set; }

    [Uncalled]
    public bool IsActionKeyPressed { get; private set; }
    /// <summary>
    /// Holds for 0.1 seconds after a press, so GameCycle, which looks once a frame, also sees a key
    /// that was let go quickly.
    /// </summary>
    public bool IsActionKeyPressedOnce => Time.Now < _actionKeyForgottenAt;

    private bool IsOnItsFeet => IsGameStarted && !IsDinoJumping;

    /// <summary>Begins at the start screen, wherever the last run was left.</summary>
    public override void StartGame()
    {
        // Ends the old cycle and any Free still waiting, which would otherwise work on the same
        // parts as the new cycle.
        StopAllRoutines();
        // An enter pressed just before would otherwise start the run at once.
        _actionKeyForgottenAt = 0f;
        _startScreen.Transform.LocalPosition = Vector3.Zero;
        StartRoutine(GameCycle());
    }

    protected override void OnWake()
    {
        (_groundStrip, _backgroundStrip) = (new(_ground, _groundParts), new(_background, _backgroundParts));
        _obstaclesStartPositions = Array.ConvertAll(_obstacles, obstacle => obstacle.Transform.LocalPosition);
        _dinoStartPosition = _dino.Transform.LocalPosition;
    }

    protected override void OnEnable()
    {
        _computerLogic.OnKeyboardKeyPressed += OnKeyPressed;
        _computerLogic.OnKeyboardKeyReleased += OnKeyReleased;
    }

    protected override void OnDisable()
    {
        _computerLogic.OnKeyboardKeyPressed -= OnKeyPressed;
        _computerLogic.OnKeyboardKeyReleased -= OnKeyReleased;
    }

    private void OnKeyPressed(string keyChar)
    {
        if (keyChar == KeyTexts.Down && IsOnItsFeet && !IsDinoSitting)
            SetSitting(true);
        if (keyChar != KeyTexts.Enter)
            return;
        (IsActionKeyPressed, _actionKeyForgottenAt) = (true, Time.Now + KeyMemory);
        // The enter that starts a run causes no jump, because IsGameStarted is still false at that
        // moment.
        if (IsOnItsFeet && !IsDinoSitting)
            Jump();
    }

    private void OnKeyReleased(string keyChar)
    {
        if (keyChar == KeyTexts.Enter)
            IsActionKeyPressed = false;
        else if (keyChar == KeyTexts.Down && IsOnItsFeet && IsDinoSitting)
            SetSitting(false);
    }

    /// <summary>
    /// The caller makes sure the dino is on its feet, since the target height is counted from where
    /// it is now. IsDinoJumping is cleared only when the tween is killed.
    /// </summary>
    private void Jump()
    {
        IsDinoJumping = true;
        _jumpSequence = _dino
            .Transform.TweenY(_dino.Transform.Position.Y + JumpHeight, RiseTime)
            .Yoyo(2)
            .OnKill(() => IsDinoJumping = false);
    }

    private void SetSitting(bool isSitting)
    {
        var height = isSitting ? DuckedHeightShare : 1f;
        IsDinoSitting = isSitting;
        _dino.Transform.LocalScale = new(1f, height, 1f);
        // Scaling works about the centre, so the dino is lowered to keep its feet on the ground.
        // With a height of 0.08, ducking leaves 0.04 and lowers the centre by 0.08 * 0.5 / 2 =
        // 0.02, and the lower edge stays 0.04 below the starting centre.
        _dino.Transform.LocalPosition = _dinoStartPosition - Vector3.Up * _dino.Size.Y * (1f - height) / 2f;
    }

    private IEnumerator<Wait> GameCycle()
    {
        while (true)
        {
            _finishScreen.Transform.TweenLocalY(-OffScreen, SlideTime);
            ResetGameParts();
            while (!IsActionKeyPressedOnce)
                yield return Wait.Frame;

            _startScreen.Transform.TweenLocalY(OffScreen, SlideTime);
            OnGameStart?.Invoke();
            (IsGameStarted, IsDinoDied) = (true, false);
            var score = 0;
            for (var untilPoint = TimeForAPoint; !IsDinoDied; IsDinoDied = TouchesObstacle())
            {
                Scroll(_speed * Time.DeltaTime);
                // The overshoot is carried over, so the score keeps to ten points a second. With
                // frames of 0.03 the fourth brings the timer to -0.02, which gives a point and
                // leaves 0.08 until the next.
                if ((untilPoint -= Time.DeltaTime) <= 0f)
                    (_scoreText.Text, untilPoint) = ($"{++score}", untilPoint + TimeForAPoint);
                yield return Wait.Frame;
            }

            // Stops a jump in mid-air, so the dino hangs where it was hit until the reset.
            _jumpSequence?.Kill();
            IsGameStarted = false;
            yield return Wait.Seconds(DeathTime);
            _finishScreen.Transform.TweenLocalY(0f, SlideTime);
            OnGameEnd?.Invoke(score);
            yield return Wait.Seconds(GameOverTime);
            _startScreen.Transform.TweenLocalY(0f, SlideTime);
        }
    }

    /// <summary>
    /// The sphere sits at the dino's position, which SetSitting lowers, so ducking lowers it too.
    /// The buffer is read only after a hit, so an entry from an earlier frame does not count.
    /// </summary>
    private bool TouchesObstacle() =>
        Physics.OverlapSphere(
            _dino.Transform.Position,
            BodyRadius,
            _colliderArray,
            _obstacleCheckMask,
            QueryTriggers.Include
        ) > 0
        && _colliderArray[0].Get<DinoObstacle>() is not null;

    private void Scroll(float distance)
    {
        _backgroundStrip.Scroll(distance * BackgroundSpeedShare);
        // Obstacles come at most one for each tile that goes round; when none is free, the tile
        // goes by empty.
        if (_groundStrip.Scroll(distance) && _accessibleObstacles.Count > 0)
            Place(Random.Pick(_accessibleObstacles));
    }

    private void Place(Panel obstacle)
    {
        // ScrollingStrip leaves the newest tile at local Y 0, so adding the obstacle's own Y keeps
        // its height however often it is placed.
        var offset = new Vector3(Random.Range(-ObstacleSpread, ObstacleSpread), obstacle.Transform.LocalPosition.Y, 0f);
        obstacle.Transform.LocalPosition = _groundStrip.Newest.LocalPosition + offset;
        _accessibleObstacles.Remove(obstacle);
        StartRoutine(Free(obstacle));
    }

    /// <summary>Not before it has gone by, or it could vanish in front of the runner to be placed again.</summary>
    private IEnumerator<Wait> Free(Panel obstacle)
    {
        yield return Wait.Seconds(ObstacleRest);
        // The sum is the obstacle's place as seen from the ground's parent: ground at -2 and
        // obstacle at 1.5 give -0.5, which is past -0.4 and frees it. The end of the run also ends
        // the wait.
        while (IsGameStarted && _ground.LocalPosition.X + obstacle.Transform.LocalPosition.X > -OffScreen)
            yield return Wait.Frame;
        _accessibleObstacles.Add(obstacle);
    }

    private void ResetGameParts()
    {
        _groundStrip.Reset();
        _backgroundStrip.Reset();
        for (var i = 0; i < _obstacles.Length; i++)
            _obstacles[i].Transform.LocalPosition = _obstaclesStartPositions[i];
        // A Free left from the last run finishes about 1 second after its end, and this comes 3
        // seconds after it, so no obstacle gets into the list twice. Keep ObstacleRest below
        // DeathTime and GameOverTime together.
        _accessibleObstacles.Clear();
        _accessibleObstacles.AddRange(_obstacles);
        _jumpSequence?.Kill();
        // Also puts the dino back at its starting position, so it follows the kill, or a running
        // jump could move it again.
        SetSitting(false);
        (IsGameStarted, _scoreText.Text) = (false, "0");
    }
}
