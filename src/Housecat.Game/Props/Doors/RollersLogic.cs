/*
 * Each update first places the gate by the state and drag of its rope, then sets the rumble by the
 * speedometer's reading. In state 1 the gate runs to the open position and stays; on leaving it,
 * the gate runs to half way and then follows the drag. Construct must come before enabling, which
 * starts the updates on the handle made there.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Updates;
using Housecat.Game.Props.Ropes;
using Housecat.Game.Sound;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Doors;

/// <summary>A roller gate that follows its chain, and runs right up once the chain is in state 1.</summary>
public sealed class RollersLogic : Component
{
    private const float RunSeconds = 0.5f;

    /// <summary>Metres a second.</summary>
    private const float FollowSpeed = 1f;

    private const float AudibleSpeed = 0.05f;
    private const float SoundFallRate = 5f;

    internal Rope _rope;
    internal Speedometer _rollersSpeedometer;
    internal Transform _visual;

    /// <summary>Closed.</summary>
    internal Transform _initialPosition;

    /// <summary>Open.</summary>
    internal Transform _targetPosition;

    private readonly LoopingSound _audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private UpdateHandle _updateHandle;
    private Tween? _moveTween;
    private bool _isInInitialPos = true;
    private float _volume;

    public void Construct(AudioEventSystem audioEventSystem, PersistentUpdateService persistentUpdateService)
    {
        _audioEventSystem = audioEventSystem;
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);
    }

    protected override void OnEnable() => _updateHandle.Start(PersistentUpdateType.Regular, Update);

    protected override void OnDisable()
    {
        _updateHandle.Stop(PersistentUpdateType.Regular);
        _audioLoop.FadeOut();
    }

    private void Update()
    {
        Move();
        Rumble();
    }

    private void Move()
    {
        var isPulled = _rope.StateIndex == 1;
        // The flag holds the opposite of the last pulled state, so the two being equal means that
        // the state has just changed. At first the flag is true: state 1 matches it, turns it
        // false and begins one run.
        if (isPulled == _isInInitialPos)
        {
            _isInInitialPos = !isPulled;
            _moveTween?.Kill();
            // After a run to half way, the drag steers the gate only once this tween is done, as
            // both would otherwise move it.
            _moveTween = _visual.TweenPosition(PositionAt(isPulled ? 1f : 0.5f), RunSeconds);
        }
        else if (!isPulled && _moveTween is not { IsDone: false })
            _visual.Position = Vector3.MoveTowards(
                _visual.Position,
                PositionAt(_rope.DragProgress),
                FollowSpeed * Time.DeltaTime
            );
    }

    private void Rumble()
    {
        // The volume takes 1 second to rise from 0 to 1 and 0.2 seconds to fall back, so a brief
        // stop doesn't cut the rumble at once.
        _volume =
            _rollersSpeedometer.WorldLinearSpeed > AudibleSpeed
                ? Scalar.MoveTowards(_volume, 1f, Time.DeltaTime)
                : Scalar.MoveTowards(_volume, 0f, SoundFallRate * Time.DeltaTime);
        if (_volume > 0f)
            _audioLoop.Play(_audioEventSystem.RollerGateLoop, _visual, _volume);
        else
            _audioLoop.FadeOut();
    }

    private Vector3 PositionAt(float openness) =>
        Vector3.LerpClamped(_initialPosition.Position, _targetPosition.Position, openness);
}
