using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Controls;

/// <summary>
/// A crank that is wound through whole turns. Only full winding gives the last state, and only full unwinding the
/// first.
/// </summary>
public sealed class ReelController : PolledController
{
    private const float FullTurn = 360f;

    /// <summary>Degrees by which a state comes early.</summary>
    private const float Slack = 10f;

    private const float BackStopStiffness = 100f;
    private const float BlockedDamping = 500f;

    internal ArticulationBody _articulationBody;
    internal SurfaceMarker _handleSurfaceMarker;

    /// <summary>Whether it throws the paws off and locks when it is fully wound.</summary>
    internal bool _blockOnComplete = true;

    internal float _degreesPerState = FullTurn;

    /// <summary>Degrees in a frame that do not count as winding.</summary>
    internal float _reelingMinThreshold = 0.01f;

    internal int _numOfStates = 2;

    private float? _prevRotation;

    /// <summary>0 unwound, 1 fully wound.</summary>
    public float Progress { get; private set; }

    /// <summary>Degrees turned in the last frame, either way.</summary>
    public float RotationDelta { get; private set; }

    /// <summary>Degrees.</summary>
    public float FullWinding => _degreesPerState * LastState + FullTurn;

    private int LastState => _numOfStates - 1;

    public override void ChangeStateController(int stateIndex)
    {
        if (_blockOnComplete && stateIndex == LastState)
        {
            _handleSurfaceMarker.ReleaseFromPaws();
            _articulationBody.XDrive = _articulationBody.XDrive with { Stiffness = 0f, Damping = BlockedDamping };
        }

        base.ChangeStateController(stateIndex);
    }

    protected override void Poll()
    {
        // While the prop sleeps the joint reads as 0, which is not unwinding.
        if (!_articulationBody.Enabled || _articulationBody.IsRoot)
            return;

        var rotation = _articulationBody.TiltAngle();
        var previous = _prevRotation ?? rotation;
        _prevRotation = rotation;
        if (rotation < 0f != previous < 0f)
            _articulationBody.XDrive = _articulationBody.XDrive with
            {
                Stiffness = rotation < 0f ? BackStopStiffness : 0f,
            };

        RotationDelta = MathF.Abs(rotation - previous);
        if (RotationDelta <= _reelingMinThreshold)
            return;

        Progress = Scalar.InverseLerp(0f, FullWinding, rotation);
        FollowWinding(rotation);
    }

    private void FollowWinding(float rotation)
    {
        var step = _degreesPerState - Slack;
        var threshold = MathF.Abs(step) - Slack;
        if (_stateIndex + 1 < LastState && rotation > step * _stateIndex + threshold)
            ChangeStateController(_stateIndex + 1);
        if (_stateIndex > 1 && rotation < step * _stateIndex - threshold)
            ChangeStateController(_stateIndex - 1);
        if (_stateIndex + 1 == LastState && Progress == 1f)
            ChangeStateController(LastState);
        if (_stateIndex == 1 && Progress == 0f)
            ChangeStateController(0);
    }
}
