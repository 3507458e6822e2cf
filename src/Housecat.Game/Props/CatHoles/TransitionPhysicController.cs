/*
 * Starts its transition when a physical control reports state 1, provided that the component is
 * enabled and IsActive holds at that moment.
 */
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.CatHoles;

/// <summary>Leads on when a control goes to state 1.</summary>
public sealed class TransitionPhysicController : TransitionAction
{
    internal bool IsActiveOnStart;
    internal PhysicController _physicController;

    public bool IsActive { get; set; }

    /// <summary>
    /// Waking overwrites IsActive, so a value set before then is lost.
    /// </summary>
    protected override void OnWake() => IsActive = IsActiveOnStart;

    protected override void OnEnable() => _physicController.OnStateChanged += OnControlChanged;

    protected override void OnDisable() => _physicController.OnStateChanged -= OnControlChanged;

    private void OnControlChanged(PhysicController control, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1 && IsActive)
            ActivateTransition();
    }
}
