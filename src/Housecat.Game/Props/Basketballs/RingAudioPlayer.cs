/*
 * Plays one sound when something hits this object and another when any of its net checkers reports
 * a touch. The checkers share one cool-down, while the clang has none. The checker array must stay
 * the same between enabling and disabling, or subscriptions are left behind.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Basketballs;

/// <summary>The clang of the ring and the swish of its net.</summary>
public sealed class RingAudioPlayer : Behaviour
{
    private const float SwishCoolDown = 2f;

    internal NetTouchBallChecker[] _netTouchBallCheckers = [];

    private AudioEventSystem _audioEventSystem;
    private float _quietUntil;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable()
    {
        foreach (var checker in _netTouchBallCheckers)
            checker.OnBallTouchNet += Swish;
    }

    protected override void OnDisable()
    {
        foreach (var checker in _netTouchBallCheckers)
            checker.OnBallTouchNet -= Swish;
    }

    protected override void OnCollisionEnter(Collision collision) =>
        _audioEventSystem.PlayOnObject(_audioEventSystem.BasketballHitCircle, SceneObject);

    private void Swish()
    {
        // One ball can touch several checkers: after a swish at 5 s, touches before 7 s are
        // silent.
        if (Time.Now < _quietUntil)
            return;
        _quietUntil = Time.Now + SwishCoolDown;
        _audioEventSystem.PlayOnObject(_audioEventSystem.BasketballInNet, SceneObject);
    }
}
