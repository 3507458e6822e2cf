using Housecat.Engine.Physics.Articulations;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Controls;

/// <summary>
/// A button on an articulated body: state 1 while it is pushed past a threshold, 0 once it has sprung back.
/// </summary>
public abstract class SpringButton : PolledController, IActivationHandler, IDeactivationBlocker
{
    private const float QuietSecondsBeforeSleep = 3f;

    public bool IsSleeping;
    public bool IsPressed;

    /// <summary>The other buttons of its group. A member stays down until another is pressed.</summary>
    internal PhysicController[] _controllersChain = [];

    /// <summary>The drive's stiffness while the button is up.</summary>
    internal float _pressSpringForce;

    /// <summary>The drive's stiffness while the button is down.</summary>
    internal float _releaseSpringForce;

    protected ArticulationBody _articulationBody;

    /// <summary>The scene time of the last change.</summary>
    private float _timeSinceButtonStateChanged;

    protected virtual bool Latches => _controllersChain.Length > 0;

    /// <summary>Pushes the button down by its own limit; the change of state follows as for a paw.</summary>
    public abstract void SetButtonPress();

    /// <summary>Lets a button that is latched, or was pressed from code, spring back.</summary>
    public abstract void SetButtonRelease();

    public void SetSleeping(bool isSleeping)
    {
        IsSleeping = isSleeping;
        if (isSleeping)
            StopUpdates(PollType);
        else if (IsActiveAndEnabled)
            StartUpdates(PollType, Poll);
    }

    public void OnActivateObject() => SetSleeping(false);

    public void OnDeactivateObject() => SetSleeping(true);

    public virtual bool IsCanBeDeactivated() =>
        Time.SinceSceneLoad - _timeSinceButtonStateChanged > QuietSecondsBeforeSleep;

    public override void ChangeStateController(int stateIndex)
    {
        if (Latches)
            Latch();
        else
            SetStiffness(_releaseSpringForce);

        foreach (var member in _controllersChain)
            member.ResetStateController();
        base.ChangeStateController(stateIndex);
    }

    protected abstract void Latch();

    protected abstract void SetStiffness(float stiffness);

    protected void StampChange() => _timeSinceButtonStateChanged = Time.SinceSceneLoad;

    protected override void OnWake()
    {
        base.OnWake();
        _articulationBody = Require<ArticulationBody>();
    }

    protected override void OnEnable() => SetSleeping(IsSleeping);
}
