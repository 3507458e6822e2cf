/*
 * Three callbacks of the frame share RepeatIf, each with its own flag, so the pose may be copied
 * several times in a frame or not at all.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Unused;

/// <summary>Copies another object's pose, at each of the chosen moments of the frame.</summary>
public sealed class TransformRepeater : Behaviour
{
    public Transform? Target;
    public bool UseLocalSpace;
    public bool UseUpdate;
    public bool UseFixedUpdate;
    public bool UseLateUpdate;

    /// <summary>Copies the local scale too.</summary>
    public bool InheritScale;

    protected override void OnFrame() => RepeatIf(UseUpdate);

    protected override void OnPhysicsStep() => RepeatIf(UseFixedUpdate);

    protected override void OnLateFrame() => RepeatIf(UseLateUpdate);

    private void RepeatIf(bool isChosen)
    {
        if (!isChosen || Target is null)
            return;

        // A local pose is relative to each object's own parent, so the two objects coincide only
        // if their parents do.
        if (UseLocalSpace)
            Transform.SetLocalPose(Target.LocalPosition, Target.LocalRotation);
        else
            Transform.SetPose(Target.Position, Target.Rotation);
        // The scale copied is the local one even when the pose is the world's.
        if (InheritScale)
            Transform.LocalScale = Target.LocalScale;
    }
}
