/*
 * Runs the blade and fills the container while a key is seated in the ArticulationAttacher on the
 * same object. Button events reach Toggle, which flips the state through Run; OnFrame then applies
 * torque and raises the fill, and stops everything once the key is gone.
 */
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Liquids;

namespace Housecat.Game.Props.Blenders;

/// <summary>
/// The base of a cup blender: while the cup is seated, its button starts and stops the blade, and the cup fills.
/// </summary>
public sealed class Blender : Behaviour
{
    /// <summary>Per cent for each frame.</summary>
    private const float FillStep = 0.1f;
    private const float RunningDrag = 0.05f;
    private const float RunningFriction = 0.01f;
    private const float Brake = 10f;

    internal ButtonLinear start;
    internal ArticulationBody _razor;
    internal LiquidContainer _liquidContainer;

    /// <summary>Newton metres on the blade.</summary>
    internal float _rotationSpeed;

    private ArticulationAttacher _articulationAttacher;

    public bool IsBlending { get; private set; }

    protected override void OnWake() => _articulationAttacher = Require<ArticulationAttacher>();

    protected override void OnEnable() => start.OnStateChanged += Toggle;

    protected override void OnDisable() => start.OnStateChanged -= Toggle;

    protected override void OnFrame()
    {
        if (IsBlending && !_articulationAttacher.IsKeyAttached)
            Run(false);
        // The fill step is per frame and not scaled by time, so without this test the cup would go
        // on filling while time stands still. From empty, 100 per cent takes 1000 running frames.
        if (!IsBlending || Time.DeltaTime == 0f)
            return;
        _razor.AddTorque(-_razor.Transform.Up * _rotationSpeed);
        _liquidContainer.RaiseFill(FillStep);
    }

    private void Toggle(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // Only a change to state 1 toggles, so the button's other states do nothing.
        if (state == 1 && _articulationAttacher.IsKeyAttached)
            Run(!IsBlending);
    }

    private void Run(bool isOn)
    {
        // Low drag and friction let the torque spin the blade; the high values bring it to rest,
        // as OnFrame then adds no torque.
        IsBlending = isOn;
        (_razor.AngularDrag, _razor.JointFriction) = isOn ? (RunningDrag, RunningFriction) : (Brake, Brake);
    }
}
