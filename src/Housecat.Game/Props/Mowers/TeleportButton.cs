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
    internal float _durationDeactivate = 0.5f;

    private Tween? _waitAsleepSequence;
    private bool _isDeaf;
    private bool _isPressed;

    [Uncalled]
    public event Action? OnPress;

    protected override void OnEnable()
    {
        (_circleImage.FillAmount, _isDeaf, _isPressed) = (0f, true, false);
        _touchPanel?.OnStateChanged += OnPanelStateChanged;
        After(_durationDeactivate, Listen);
    }

    protected override void OnDisable()
    {
        _touchPanel?.OnStateChanged -= OnPanelStateChanged;
        _waitAsleepSequence?.Kill();
        _circleImage.FillAmount = 0f;
    }

    private void OnPanelStateChanged(PhysicController panel, int state, float linearSpeed, float angularSpeed)
    {
        if (state is not (0 or 1))
            return;

        _isPressed = state == 1;
        if (!_isDeaf)
            FillOrDrain();
    }

    /// <summary>A press that came too early counts from now.</summary>
    private void Listen()
    {
        _isDeaf = false;
        if (_isPressed)
            FillOrDrain();
    }

    private void FillOrDrain()
    {
        _waitAsleepSequence?.Kill();
        _waitAsleepSequence = _isPressed
            ? _circleImage.TweenFill(1f, _durationActivate).OnComplete(Teleport)
            : _circleImage.TweenFill(0f, _durationDeactivate);
    }

    private void Teleport()
    {
        var player = Scene.Require<PlayerTransformManipulator>();
        player.TeleportTo(_target, delay: 0f, _freezePlayerAfterTeleport, isFade: false, FadeDuration);
        player.Transform.SetParent(_moveToHierarchyAfterTeleport);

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
