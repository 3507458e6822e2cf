/*
 * Turns a held touch panel into a teleport of the player. Panel state 1 fills the ring and state 0
 * drains it; a fill that runs to its end calls Teleport, which moves and reparents the player and
 * then switches the listed objects and bodies. The panel is listened to only while this is
 * enabled, and the ring starts empty each time.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Mowers;

/// <summary>Puts the cat on or off a vehicle once its panel has been held long enough to fill a ring.</summary>
public sealed class TeleportButton : Behaviour
{
    private const float FadeDuration = 0.5f;

    internal Transform _target;

    /// <summary>The cat's new parent; none leaves it at the scene's root.</summary>
    internal Transform? _moveToHierarchyAfterTeleport;
    internal bool _freezePlayerAfterTeleport;
    internal SceneObject[] _turnOnAfterTeleport = [];
    internal SceneObject[] _turnOffAfterTeleport = [];
    internal Rigidbody[] _KinematicOnAfterTeleport = [];
    internal Rigidbody[] _KinematicOffAfterTeleport = [];
    internal Image _circleImage;
    internal TouchPanel? _touchPanel;

    /// <summary>Seconds to fill the ring.</summary>
    [SetByContent]
    internal float _durationActivate = 2f;

    /// <summary>Seconds to drain it, and for which a panel that has just appeared is deaf.</summary>
    [SetByContent]
    internal float _durationDeactivate = 0.5f;

    private Tween? _waitAsleepSequence;
    private float _activationTime;

    [Uncalled]
    public event Action? OnPress;

    protected override void OnEnable()
    {
        (_circleImage.FillAmount, _activationTime) = (0f, Time.Now);
        _touchPanel?.OnStateChanged += OnPanelStateChanged;
    }

    protected override void OnDisable()
    {
        _touchPanel?.OnStateChanged -= OnPanelStateChanged;
        _waitAsleepSequence?.Kill();
        _circleImage.FillAmount = 0f;
    }

    private void OnPanelStateChanged(PhysicController panel, int state, float linearSpeed, float angularSpeed)
    {
        // The deaf time counts from enabling: at the default 0.5, a press after 0.3 seconds is
        // dropped, and the ring starts only at a later change to 1.
        if (state is not (0 or 1) || Time.Now < _activationTime + _durationDeactivate)
            return;

        // One tween at a time may drive the ring. Each starts from the present fill but takes its
        // whole duration, so pressing again at half full still needs all of _durationActivate.
        _waitAsleepSequence?.Kill();
        _waitAsleepSequence =
            state == 1
                ? _circleImage.TweenFill(1f, _durationActivate).OnComplete(Teleport)
                : _circleImage.TweenFill(0f, _durationDeactivate);
    }

    private void Teleport()
    {
        var player = Scene.Require<PlayerTransformManipulator>();
        player.TeleportTo(_target, delay: 0f, _freezePlayerAfterTeleport, isFade: false, FadeDuration);
        player.Transform.SetParent(_moveToHierarchyAfterTeleport);

        // Off runs after on, so an object in both lists ends up inactive; likewise a body in both
        // lists below ends up not kinematic.
        foreach (var thing in _turnOnAfterTeleport)
            thing.SetActive(true);
        foreach (var thing in _turnOffAfterTeleport)
            thing.SetActive(false);
        foreach (var body in _KinematicOnAfterTeleport)
            body.IsKinematic = true;
        foreach (var body in _KinematicOffAfterTeleport)
            body.IsKinematic = false;

        _circleImage.FillAmount = 0f;
        OnPress?.Invoke();
    }
}
