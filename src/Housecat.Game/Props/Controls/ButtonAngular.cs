using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;

namespace Housecat.Game.Props.Controls;

/// <summary>A spring button that tilts about its own X axis: a trigger, a pedal, a piano key.</summary>
public sealed class ButtonAngular : SpringButton
{
    /// <summary>Degrees.</summary>
    internal float _fullPressAngle;

    /// <summary>Degrees past which it counts as pressed.</summary>
    internal float _stepPressAngle;

    /// <summary>Metres from its origin to the pivot, along its forward axis.</summary>
    internal float _lenghtButtonOffset;

    /// <summary>Logs presses and releases from code.</summary>
    internal bool debug;

    /// <summary>0 at rest, 1 at the full angle.</summary>
    public float PressProgress { get; private set; }

    private ArticulationDrive Drive
    {
        get => _articulationBody.XDrive;
        set => _articulationBody.XDrive = value;
    }

    public override void SetButtonPress()
    {
        Drive = Drive with { LowerLimit = _fullPressAngle, Stiffness = _pressSpringForce };
        if (debug)
            Log.Info($"{SceneObject.Name} press");
    }

    public override void SetButtonRelease()
    {
        Drive = Drive with { LowerLimit = 0f, Stiffness = _releaseSpringForce };
        if (debug)
            Log.Info($"{SceneObject.Name} release");
    }

    public override bool IsCanBeDeactivated() => !IsPressed && base.IsCanBeDeactivated();

    public override void ResetStateController()
    {
        Drive = Drive with { LowerLimit = 0f, Stiffness = _pressSpringForce };
        base.ResetStateController();
    }

    protected override void Latch() => Drive = Drive with { LowerLimit = _fullPressAngle, Stiffness = 0f };

    protected override void SetStiffness(float stiffness) => Drive = Drive with { Stiffness = stiffness };

    protected override void OnStart()
    {
        if (!_articulationBody.HasJoint())
            return;

        Drive = Drive with { UpperLimit = _fullPressAngle, Stiffness = _pressSpringForce };
        _articulationBody.MakeTilting(_lenghtButtonOffset);
    }

    protected override void Poll()
    {
        if (!_articulationBody.Enabled)
            return;

        var angle = _articulationBody.TiltAngle();
        if (IsPressed && angle < _stepPressAngle)
        {
            ResetStateController();
            IsPressed = false;
            StampChange();
        }
        else if (!IsPressed && angle > _stepPressAngle)
        {
            ChangeStateController(1);
            StampChange();
            IsPressed = true;
        }

        PressProgress = Scalar.InverseLerp(0f, _fullPressAngle, angle);
    }
}
