using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>Runs a stream from a tap's handle or a water cooler's button.</summary>
public sealed class FreeLiquidFlow : FlowDriver
{
    private const float QuarterTurn = 90f;

    /// <summary>The tap's handle, which opens from 360 down to 270 degrees about its Z axis.</summary>
    internal Transform? _crane;
    internal ButtonAngular? buttonAngular;

    /// <summary>The handle drives it, not the button.</summary>
    internal bool _isRotateEnabler;

    /// <summary>Degrees below which the handle counts as open.</summary>
    internal float _angleForEnable;

    private AudioEventSystem _audioEventSystem;

    public bool IsActive => IsEnabled;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnStart() => _liquidFlow.IsFlowEnabled = false;

    protected override void OnEnable()
    {
        if (!_isRotateEnabler)
            buttonAngular?.OnStateChanged += FollowButton;
    }

    protected override void OnDisable() => buttonAngular?.OnStateChanged -= FollowButton;

    protected override void OnFrame()
    {
        if (!_isRotateEnabler || _crane is null)
            return;
        var angle = _crane.LocalEulerAngles.Z;
        Switch(angle > QuarterTurn && angle < _angleForEnable);
        _liquidFlow.FlowIntensity = _maxFlowSpeed * Scalar.Clamp01((360f - angle) / QuarterTurn);
    }

    private void FollowButton(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        var isPressed = state == 1;
        _liquidFlow.FlowIntensity = isPressed ? _maxFlowSpeed : 0f;
        _audioEventSystem.PlayOnObject(
            isPressed ? _audioEventSystem.CoolerButtonPush : _audioEventSystem.CoolerButtonRelease,
            SceneObject
        );
        Switch(isPressed);
    }
}
