/*
 * Pumps up a mounted tyre and keeps its looks, colliders and gauge in step with the pressure.
 * OnWake records the flat colliders and the arrow's rest angle, then shows the tyre flat. The
 * attacher's events say whether a tyre is on the mount, and only then does OnButton let Pump add
 * pressure. The press that reaches 1 calls CompleteInflation, which announces the full tyre; a
 * scene point can call it directly, with no pumping. It must not run before OnWake, which would
 * make the tyre flat again.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cars.Tyres;

/// <summary>A pump that blows up the tyre on its mount, a press at a time.</summary>
public sealed class TireInflator : Behaviour
{
    private const int FlatShape = 0;
    private const float StrokeSeconds = 0.25f;

    internal PhysicController _button;
    internal ArticulationAttacher _tireAttacher;

    /// <summary>Its first blend shape is the tyre gone flat.</summary>
    internal SkinnedMeshRenderer _tireRenderer;

    /// <summary>The full tyre's shape, unseen, round which the highlight runs. It shrinks with the tyre.</summary>
    internal Transform _tireOutline;

    /// <summary>How much of the full tyre is left when it is flat.</summary>
    internal Vector3 _flatOutlineScale = new(0.86f, 0.86f, 0.45f);
    internal BoxCollider[] _wheelColliders = [];

    /// <summary>For each wheel collider, its shape when full.</summary>
    internal BoxCollider[] _inflatedColliders = [];
    internal Transform _pressureArrow;

    /// <summary>Degrees.</summary>
    internal Vector3 _pressureArrowTargetRotation = new(0f, 0f, 388f);
    internal float _pressureGainPerPress = 0.1f;

    private AudioEventSystem _audioEventSystem;
    private ColliderParams[] _initialWheelCollidersParams = [];
    private Vector3 _pressureArrowInitRotation;
    private float _currentPressure;
    private bool _isTireAttached;
    private bool _isInflationCompleted;
    private Tween? _inflationAnim;

    public event Action? OnInflationCompleted;

    /// <summary>From 0 to 1.</summary>
    public float Pressure => _isInflationCompleted ? 1f : _currentPressure;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <param name="fromScenePoint">Shows it full at once, and leaves the mount blocked.</param>
    public void CompleteInflation(bool fromScenePoint)
    {
        // Pressure reads 1 through this flag, as _currentPressure may still be 0 when no one has
        // pumped.
        _isInflationCompleted = true;
        OnInflationCompleted?.Invoke();
        _tireAttacher.IsKeyCanBeActioned = !fromScenePoint;
        // After a pump the tween brings the tyre to full, so only a scene point needs the jump.
        if (fromScenePoint)
            SetFlatness(0f);
        ShapeColliders(1f);
    }

    protected override void OnWake()
    {
        // Copied before anything reshapes the boxes, as ShapeColliders overwrites them.
        _initialWheelCollidersParams = [.. _wheelColliders.Select(box => new ColliderParams(box.Centre, box.Size))];
        _pressureArrowInitRotation = _pressureArrow.LocalEulerAngles;
        SetFlatness(BlendShape.FullWeight);
    }

    protected override void OnEnable()
    {
        _button.OnStateChanged += OnButton;
        _tireAttacher.OnSeating += OnMounting;
        _tireAttacher.OnReleased += OnTakenOff;
    }

    protected override void OnDisable()
    {
        _button.OnStateChanged -= OnButton;
        _tireAttacher.OnSeating -= OnMounting;
        _tireAttacher.OnReleased -= OnTakenOff;
    }

    private void OnMounting(Attacher tyre)
    {
        _isTireAttached = true;
        _audioEventSystem.PlayOnObject(_audioEventSystem.TireInflatorAttachWheel, SceneObject);
    }

    private void OnTakenOff(Attacher tyre)
    {
        _isTireAttached = false;
        _audioEventSystem.PlayOnObject(_audioEventSystem.MicrowaveDoorButtonRelease, SceneObject);
        _tireAttacher.StopAllRoutines();
        // Blocks the mount once the tyre is off. In this class only CompleteInflation can open it
        // again.
        _tireAttacher.IsKeyCanBeActioned = false;
    }

    private void OnButton(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // With no tyre, or a full one, each change of state just clicks, letting go included.
        // Otherwise only state 1 does anything.
        if (!_isTireAttached || _isInflationCompleted)
            _audioEventSystem.PlayOnObject(_audioEventSystem.MoleGameButtonPush, button.SceneObject);
        else if (state == 1)
            Pump();
    }

    private void Pump()
    {
        // The cap also makes the exact comparison below work: 0.95 and a gain of 0.1 give 1, not
        // 1.05.
        _currentPressure = MathF.Min(1f, _currentPressure + _pressureGainPerPress);
        _audioEventSystem.PlayOnObject(_audioEventSystem.TireInflatorPump, _button.SceneObject);
        if (_currentPressure == 1f)
            CompleteInflation(fromScenePoint: false);

        // Angles are blended as plain numbers because the target lies beyond a full turn. From 0
        // to 388, half pressure gives 194, while a blend of rotations would take 388 for 28.
        var reading = Vector3.Lerp(_pressureArrowInitRotation, _pressureArrowTargetRotation, _currentPressure);
        _pressureArrow.TweenLocalRotation(Quaternion.Euler(reading), StrokeSeconds).Eased(Ease.OutBack);
        ShapeColliders(_currentPressure);

        var flatness = (1f - _currentPressure) * BlendShape.FullWeight;
        // Presses can come faster than a stroke lasts. The old tween is stopped so that two do not
        // write the same weight, and the new one starts from the weight shown now, so the tyre
        // does not jump.
        _inflationAnim?.Kill();
        _inflationAnim = Tweens
            .Value(_tireRenderer.GetBlendShapeWeight(FlatShape), flatness, StrokeSeconds, SetFlatness)
            .Eased(Ease.OutBack)
            .For(this);
    }

    private void SetFlatness(float weight)
    {
        _tireRenderer.SetBlendShapeWeight(FlatShape, weight);
        // At half weight the outline's scale is (0.93, 0.93, 0.725).
        _tireOutline.LocalScale = Vector3.Lerp(Vector3.One, _flatOutlineScale, weight / BlendShape.FullWeight);
    }

    private void ShapeColliders(float pressure)
    {
        // Blends from the recorded flat shape and not from the box as it is, so repeated calls do
        // not add up. _inflatedColliders needs an entry for each wheel collider, in the same
        // order.
        foreach (var (i, flat) in _initialWheelCollidersParams.Index())
        {
            _wheelColliders[i].Centre = Vector3.Lerp(flat.Centre, _inflatedColliders[i].Centre, pressure);
            _wheelColliders[i].Size = Vector3.Lerp(flat.Size, _inflatedColliders[i].Size, pressure);
        }
    }
}
