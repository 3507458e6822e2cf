using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.StateMachines;

// Root motion.
public sealed partial class Animator
{
    private Vector3? _rootPosition;
    private Quaternion? _rootRotation;
    private Vector3? _givenRootPosition;
    private Quaternion? _givenRootRotation;

    /// <summary>The root has been worked out. With a listener the animator leaves moving the object to it.</summary>
    public event Action? OnRootMotion;

    /// <summary>Whether the clips' travel moves the animator's own object.</summary>
    public bool ApplyRootMotion { get; set; }

    /// <summary>
    /// Where the last evaluation would take the object. If set, the next one starts from there instead of from the
    /// object.
    /// </summary>
    [NotCloned]
    public Vector3 RootPosition
    {
        get => _rootPosition ?? Transform.Position;
        set => _rootPosition = _givenRootPosition = value;
    }

    /// <inheritdoc cref="RootPosition"/>
    [NotCloned]
    public Quaternion RootRotation
    {
        get => _rootRotation ?? Transform.Rotation;
        set => _rootRotation = _givenRootRotation = value;
    }

    private protected override void OnPosed(RootStep rootMotion)
    {
        var facing = _givenRootRotation ?? Transform.Rotation;
        _rootPosition =
            (_givenRootPosition ?? Transform.Position) + facing * (rootMotion.Travel * Transform.LossyScale);
        _rootRotation = (facing * rootMotion.Rotation).Normalized;
        (_givenRootPosition, _givenRootRotation) = (null, null);

        if (OnRootMotion is not null)
            OnRootMotion();
        else if (ApplyRootMotion)
            Transform.SetPose(RootPosition, RootRotation);
        RunIkPasses();
    }
}
