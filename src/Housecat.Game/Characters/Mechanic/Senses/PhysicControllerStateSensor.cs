/*
 * Remembers the last state index sent by a control that is found by its tag, and passes it to the
 * planner as a number. MechanicGoalBuilder reads it directly, taking 1 as rollers up.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Props.Controls;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Mechanic.Senses;

/// <summary>The state that one of the scene's controls last reported: a number, not a flag.</summary>
public sealed class PhysicControllerStateSensor : ActorBaseSensor
{
    internal int _stateName;

    /// <summary>The tag on the control's object.</summary>
    internal Type _controllerTag;

    private PhysicController? _controller;

    /// <summary>
    /// Only a change event sets this, so it is 0 until the first one arrives, whatever position the
    /// control is in.
    /// </summary>
    public int ControllerCurrentState { get; private set; }

    public override void GetData(StateMap world) => world.TryAdd(_stateName, ControllerCurrentState);

    protected override void OnWake() =>
        _controller = Utilities.FindObjectByTag(_controllerTag)?.Get<PhysicController>();

    /// <summary>
    /// With no control found, nothing is subscribed and the state stays 0.
    /// </summary>
    protected override void OnEnable() => _controller?.OnStateChanged += OnStateChangedHandler;

    protected override void OnDisable() => _controller?.OnStateChanged -= OnStateChangedHandler;

    private void OnStateChangedHandler(
        PhysicController controller,
        int stateIndex,
        float linearSpeed,
        float angularSpeed
    ) => ControllerCurrentState = stateIndex;
}
