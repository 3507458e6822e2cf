/*
 * Lowers an engine into a car by a hand-wound reel and then plays a fixed ending. Until then
 * OnFrame copies the reel's progress to the hook and eases one volume, shared by the reel and
 * chain loops, up or down. When the reel reports state 1, CloseBonnet sets _isClosed, which makes
 * OnFrame let go of the hook, and starts PlaceEngine. That routine drops the engine, fixes it to
 * the car body, sends the hook back up and slams the bonnet. The flag is not cleared again, so the
 * ending plays once.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cranes;

/// <summary>The hoist over the car. Wound right down, it drops the engine in and the bonnet slams.</summary>
public sealed class EngineLiftLogic : Behaviour
{
    /// <summary>Degrees in a frame below which the chain is not heard.</summary>
    private const float AudibleWinding = 0.25f;

    /// <summary>Volume a second.</summary>
    private const float FadeOutRate = 5f;
    private const float ClawOpening = -45f;

    // Seconds.
    private const float RushDownTime = 0.25f;
    /// <summary>
    /// Longer than the fall, so the claws are still opening when the engine lands.
    /// </summary>
    private const float ClawTime = 1f;
    private const float FallTime = 0.5f;
    private const float RiseTime = 1f;
    private const float SlamTime = 1f;

    internal ReelController _controller;

    /// <summary>The hook: raised at first, lowered at its target.</summary>
    internal MoveableObjectLogic _engineMoveableObject;

    /// <summary>Shut at no local rotation.</summary>
    internal Transform _carBonnet;
    internal Transform _engine;
    internal Transform _leftClaw;
    internal Transform _rightClaw;
    internal Transform _engineTarget;
    internal Transform _carBody;
    internal SceneObject _initialCarBonnetCollider;
    internal SceneObject _targetCarBonnetCollider;

    private readonly LoopingSound _audioLoopReel = new();
    private readonly LoopingSound _audioLoopChain = new();
    private AudioEventSystem _audioEventSystem;
    /// <summary>
    /// Loudness of both loops from 0 to 1, carried from frame to frame so that it can be eased.
    /// </summary>
    private float _volume;
    private bool _isClosed;

    /// <summary>As the placing starts.</summary>
    public event Action? OnEnginePlaced;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>Only the first call does anything.</summary>
    public void CloseBonnet()
    {
        if (_isClosed)
            return;
        _isClosed = true;
        // OnFrame returns early from now on and would no longer fade the loops.
        Rattle(0f);
        OnEnginePlaced?.Invoke();
        StartRoutine(PlaceEngine());
    }

    /// <summary>
    /// The collider for the shut bonnet stays off until PlaceEngine swaps it with the first one.
    /// </summary>
    protected override void OnWake() => _targetCarBonnetCollider.SetActive(false);

    protected override void OnEnable() => _controller.OnStateChanged += OnReel;

    protected override void OnDisable()
    {
        _controller.OnStateChanged -= OnReel;
        Rattle(0f);
    }

    protected override void OnFrame()
    {
        if (_isClosed)
            return;
        if (_controller.Progress != _engineMoveableObject.LerpValue)
            _engineMoveableObject.LerpTransform(_controller.Progress);
        // From silence the sound takes 1 second to reach full volume, and at a rate of 5 it fades
        // from full in 0.2 seconds.
        var (goal, rate) = _controller.RotationDelta > AudibleWinding ? (1f, 1f) : (0f, FadeOutRate);
        Rattle(Scalar.MoveTowards(_volume, goal, rate * Time.DeltaTime));
    }

    private void OnReel(PhysicController reel, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1)
            CloseBonnet();
    }

    private void Rattle(float volume)
    {
        _volume = volume;
        // An exact test will do: callers pass a plain 0, or a value that has been moved all the
        // way to its goal of 0.
        if (volume == 0f)
        {
            _audioLoopReel.FadeOut();
            _audioLoopChain.FadeOut();
            return;
        }

        _audioLoopReel.Play(_audioEventSystem.CarLeverLoop, _controller.Transform, volume);
        _audioLoopChain.Play(_audioEventSystem.RollerChainLoop, _engineMoveableObject.Visual, volume);
    }

    private IEnumerator<Wait> PlaceEngine()
    {
        var hook = _engineMoveableObject;
        // The duration is set before each move, as the hook comes down faster here than it goes up
        // later.
        hook.TransitionDuration = RushDownTime;
        // Needed when CloseBonnet is called with the hook still up. A hook that the reel has
        // already lowered skips this, and so does one that gives no move to wait for.
        if (hook.LerpValue == 0f && hook.MoveToTargetPos() is { } lowering)
            yield return Wait.For(lowering);

        _audioEventSystem.PlayOnObject(_audioEventSystem.CarClawOpen, _leftClaw.SceneObject);
        _leftClaw.TweenLocalRotation(Quaternion.Euler(ClawOpening, 0f, 0f), ClawTime).Eased(Ease.OutBack);
        _rightClaw.TweenLocalRotation(Quaternion.Euler(ClawOpening, 180f, 0f), ClawTime).Eased(Ease.OutBack);
        _audioEventSystem.PlayOnObject(_audioEventSystem.CarEngineFall, _engineTarget.SceneObject);
        // Only the fall is waited for. Its goal is the target's position as read at the start, so
        // the pose is read afresh once it ends.
        yield return Wait.For(_engine.TweenPosition(_engineTarget.Position, FallTime).Eased(Ease.OutBounce));

        // The car may be on its jack or off it, so the engine takes its tilt as well.
        _engine.SetPose(_engineTarget.Position, _engineTarget.Rotation);
        // From here the engine moves with the car body. The parent is set only after the fall, so
        // the tween is not disturbed by the car's own movement.
        _engine.SetParent(_carBody);
        hook.TransitionDuration = RiseTime;
        hook.MoveToInitialPos();
        // The colliders change over as the bonnet begins to fall, not when it comes to rest.
        _initialCarBonnetCollider.SetActive(false);
        _targetCarBonnetCollider.SetActive(true);
        _audioEventSystem.PlayOnObject(_audioEventSystem.CarHoodFall, _carBonnet.SceneObject);
        // Nothing waits for this or for the rising hook, so the routine ends while both are still
        // moving.
        _carBonnet.TweenLocalRotation(Quaternion.Identity, SlamTime).Eased(Ease.OutBounce);
    }
}
