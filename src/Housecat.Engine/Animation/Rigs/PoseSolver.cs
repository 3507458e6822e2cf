using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>Corrects the animated pose once a frame.</summary>
public abstract class PoseSolver : Component
{
    private Rig? _rig;

    /// <summary>0 leaves the pose alone; 1 corrects it fully.</summary>
    public float Weight { get; set; } = 1;

    internal abstract SolverStage Stage { get; }

    private protected virtual bool ObeysRig => true;

    internal void Run()
    {
        var rigWeight =
            _rig is null ? 1
            : _rig.Enabled ? Scalar.Clamp01(_rig.Weight)
            : 0;
        if (Scalar.Clamp01(Weight) * rigWeight is var weight and > 0)
            Solve(weight);
        else
            Rest();
    }

    protected override void OnEnable()
    {
        _rig = ObeysRig ? GetInParent<Rig>() : null;
        Runtime.Animation.Add(this);
    }

    protected override void OnDisable()
    {
        Runtime.Animation.Remove(this);
        Rest();
    }

    private protected abstract void Solve(float weight);

    /// <summary>It is switched off: the place to forget what it carried from frame to frame.</summary>
    private protected virtual void Rest() { }

    /// <summary>Call before moving a bone, to have the change taken back before the next frame's clips.</summary>
    private protected Transform Borrow(Transform bone)
    {
        Runtime.Animation.Corrections.Note(bone);
        return bone;
    }

    private protected LimbChain Borrow(LimbChain limb)
    {
        Borrow(limb.Upper);
        Borrow(limb.Lower);
        Borrow(limb.End);
        return limb;
    }

    /// <summary>Turns a bone about its own joint, by a part of a turn given in world space.</summary>
    private protected void Turn(Transform bone, Quaternion turn, float share) =>
        Borrow(bone).Rotation = Quaternion.SlerpClamped(Quaternion.Identity, turn, share) * bone.Rotation;

    /// <summary>Those of the named bones that the figure under this object has.</summary>
    private protected Transform[] FindBones(params string[] names) =>
        [.. names.Select(name => SceneObject.FindNamed(name)?.Transform).OfType<Transform>()];
}
