using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Physics;

namespace Housecat.Engine.Animation.Ragdolls;

/// <summary>
/// Lets a figure's physical bones follow its animation, or its animated bones follow physics, by named states.
/// </summary>
public sealed class RagdollMixer : PoseSolver
{
    private bool _isPrepared;

    /// <summary>The bodies were put back on the animated bones.</summary>
    public event Action? OnReset;

    /// <summary>Parents before their children.</summary>
    public RagdollBone[] Bones { get; set; } = [];

    /// <summary>It starts in the first.</summary>
    public RagdollState[] States { get; set; } =
    [RagdollState.Default, RagdollState.Knockout, RagdollState.Splashed, RagdollState.Deactivated];

    public int StateIndex { get; private set; }
    public RagdollState State => States[StateIndex];

    internal override SolverStage Stage => SolverStage.Ragdoll;

    private protected override bool ObeysRig => false;

    public RagdollBone? FindBone(string name) => Array.Find(Bones, bone => bone.Name == name);

    /// <summary>
    /// Bones go limp at once, so a push can follow straight away; they rejoin the animation over the state's blend
    /// time.
    /// </summary>
    public void TransitionTo(string state) => Enter(IndexOf(state), blends: true);

    /// <summary>Changes state with no blend.</summary>
    public void SwitchTo(string state) => Enter(IndexOf(state), blends: false);

    /// <summary>Puts every body on its animated bone, at rest. A blend that is running goes on.</summary>
    public void ResetPose()
    {
        foreach (var bone in Bones)
            bone.Teleport();
        OnReset?.Invoke();
    }

    protected override void OnWake() => Enter(StateIndex, blends: false);

    /// <summary>Joints take the pose in which they are next enabled to be their rest.</summary>
    internal override void OnDeactivated()
    {
        if (!_isPrepared)
            return;
        foreach (var bone in Bones)
            bone.Straighten();
    }

    private protected override void Solve(float weight)
    {
        if (State.IsParked)
            return;
        foreach (var bone in Bones)
            bone.AimMuscle();
        foreach (var bone in Bones)
        {
            if (bone.IsShown)
            {
                Borrow(bone.Animated);
                bone.Show(weight, Time.DeltaTime);
            }
            if (!bone.IsLimp)
                bone.Follow();
        }
    }

    private int IndexOf(string state)
    {
        for (var i = 0; i < States.Length; i++)
        {
            if (States[i].Name == state)
                return i;
        }
        throw new ArgumentException($"{this} has no state \"{state}\".", nameof(state));
    }

    private void Enter(int index, bool blends)
    {
        StateIndex = index;
        if (!IsAwake)
            return;
        if (!_isPrepared)
            Prepare();
        foreach (var bone in Bones)
            bone.Enter(State, blends ? State.BlendTime : 0);
    }

    /// <summary>The bones pass through each other and through the body that carries the figure.</summary>
    private void Prepare()
    {
        _isPrepared = true;
        var carrier = Bones.FirstOrDefault()?.Animated.SceneObject.GetInParent<Rigidbody>(includeInactive: true);
        Collider[] own =
        [
            .. Bones.SelectMany(bone => bone.GetAll<Collider>()),
            .. carrier?.GetAllInChildren<Collider>(includeInactive: true) ?? [],
        ];
        foreach (var bone in Bones)
        {
            bone.Measure(Bones);
            foreach (var collider in bone.GetAll<Collider>())
            {
                foreach (var other in own.Where(other => other != collider && !other.IsTrigger))
                    Physics.IgnoreCollision(collider, other);
            }
        }
    }
}
