using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>One thing that the rig may be doing. Several can be active at once.</summary>
public abstract class LocomotionState : Behaviour
{
    public TrackedBody Locomotion { get; private set; }

    public bool IsCanEnterOrActive { get; set; }

    protected Rigidbody Body => Locomotion.Rigidbody;

    protected TrackedRig Rig => Locomotion.Rig;

    /// <summary>Every sibling can be looked up by now.</summary>
    public virtual void Initialize(TrackedBody locomotion) => Locomotion = locomotion;

    public abstract bool CanEnterState(IList<MoveData> moveData);

    public abstract void OnUpdate(IList<MoveData> moveData);

    /// <summary>In the step in which it stops, after all states have run.</summary>
    public virtual void OnExit() { }

    public virtual void OnReset() => IsCanEnterOrActive = false;

    /// <summary>Returns whether it is active afterwards.</summary>
    public bool UpdateLocomotionState(IList<MoveData> moveData)
    {
        IsCanEnterOrActive = CanEnterState(moveData);
        if (IsCanEnterOrActive)
            OnUpdate(moveData);
        return IsCanEnterOrActive;
    }

    /// <summary>A state that the rig lacks is not.</summary>
    protected bool IsRunning<T>()
        where T : LocomotionState => Locomotion.GetState<T>() is { IsCanEnterOrActive: true };

    protected bool LookDown(Vector3 from, float distance, LayerMask mask, out RaycastHit hit) =>
        Physics.Raycast(from, Vector3.Down, out hit, distance, mask, QueryTriggers.Ignore);
}
