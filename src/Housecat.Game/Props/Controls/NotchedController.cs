using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;

namespace Housecat.Game.Props.Controls;

/// <summary>
/// A handle that tilts about its X axis through evenly spaced notches, each a state. Its limits must include 0.
/// </summary>
public abstract class NotchedController : PolledController
{
    public bool IsSleeping;

    /// <summary>Degrees, at the first notch.</summary>
    [SetByContent]
    internal float _lowerLimit;

    /// <summary>Degrees, at the last notch.</summary>
    [SetByContent]
    internal float _upperLimit;

    internal float _stiffness;

    [SetByContent]
    internal float _damping;
    internal int _numOfStates;
    internal int _stateOnStart;

    /// <summary>Metres from its origin to the pivot, along its forward axis.</summary>
    internal float _lenghtButtonOffset;

    private ArticulationBody _articulationBody;
    private float _angleStep;

    /// <summary>Code has sent it to a notch that it has not reached yet.</summary>
    private bool _isOnItsWay;

    /// <summary>0 at the first notch, 1 at the last.</summary>
    [Uncalled]
    public float PressProgress { get; private set; }

    [Uncalled]
    public abstract void SetSleeping(bool isSleeping);

    public override void ChangeStateController(int stateIndex)
    {
        _isOnItsWay = true;
        GoTo(stateIndex);
    }

    public override void ResetStateController()
    {
        _articulationBody.SetDriveTarget(Axis.X, _lowerLimit);
        base.ResetStateController();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _articulationBody = Require<ArticulationBody>();
    }

    protected override void OnStart()
    {
        if (!_articulationBody.HasJoint())
            return;

        _angleStep = (MathF.Abs(_lowerLimit) + MathF.Abs(_upperLimit)) / (_numOfStates - 1);
        _articulationBody.XDrive = _articulationBody.XDrive with
        {
            LowerLimit = _lowerLimit,
            UpperLimit = _upperLimit,
            Stiffness = _stiffness,
            Damping = _damping,
            Target = _lowerLimit,
        };
        _articulationBody.MakeTilting(_lenghtButtonOffset);
        if (_stateOnStart >= 0 && _stateOnStart < _numOfStates)
            ChangeStateController(_stateOnStart);
    }

    protected override void Poll()
    {
        // A root has no angle to read: it would pass for a handle at 0 degrees.
        if (IsSleeping || !_articulationBody.Enabled || _articulationBody.IsRoot)
            return;

        var angle = _articulationBody.TiltAngle();
        var pastNotch = angle - NotchAngle(_stateIndex);
        _isOnItsWay &=
            MathF.Abs(pastNotch) > _angleStep / 2f && _articulationBody.XDrive.Target == NotchAngle(_stateIndex);
        if (!_isOnItsWay && _stateIndex + 1 < _numOfStates && pastNotch > _angleStep / 2f)
            GoTo(_stateIndex + 1);
        else if (!_isOnItsWay && _stateIndex > 0 && pastNotch < -_angleStep / 2f)
            GoTo(_stateIndex - 1);

        PressProgress = Scalar.InverseLerp(_lowerLimit, _upperLimit, angle);
    }

    private void GoTo(int stateIndex)
    {
        _articulationBody.SetDriveTarget(Axis.X, NotchAngle(stateIndex));
        base.ChangeStateController(stateIndex);
    }

    private float NotchAngle(int state) => _lowerLimit + _angleStep * state;
}
