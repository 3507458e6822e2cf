using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics.Articulations;

public sealed partial class ArticulationBody
{
    private Vector3 _parentAnchorPosition;
    private Quaternion _parentAnchorRotation = Quaternion.Identity;
    private bool _hasParentAnchor;

    /// <summary>The parent to which the anchors were last matched; none if they have changed since.</summary>
    private Transform? _matchedTo;

    /// <summary>Where the joint is, in the link's local space.</summary>
    public Vector3 AnchorPosition
    {
        get;
        set => MoveAnchor(ref field, value);
    }

    /// <summary>Takes the joint's axes into the link's local space.</summary>
    public Quaternion AnchorRotation
    {
        get;
        set => MoveAnchor(ref field, value);
    } = Quaternion.Identity;

    /// <summary>
    /// Whether the pose in which the link meets a new parent, or is given a new anchor, becomes the joint's zero.
    /// </summary>
    public bool MatchesAnchors
    {
        get;
        set
        {
            ApplyPendingChanges();
            field = value;
        }
    } = true;

    protected internal override void OnClonedFrom(Component original, Cloner cloner)
    {
        base.OnClonedFrom(original, cloner);
        var link = (ArticulationBody)original;
        (_parentAnchorPosition, _parentAnchorRotation) = (link._parentAnchorPosition, link._parentAnchorRotation);
        (_hasParentAnchor, _matchedTo) = (link._hasParentAnchor, cloner.Remap(link._matchedTo));
        (_pose, _placement) = (link._pose, link._placement);
    }

    /// <summary>
    /// A link that comes back to the same parent in the pose in which it left keeps its zero, so that a door which
    /// was disabled while open can still be closed.
    /// </summary>
    private void SettleAnchors(ArticulationBody parent, bool isNewJoint, bool wasMoved)
    {
        var own = Frame.Within(Transform, AnchorPosition, AnchorRotation);
        if (!_hasParentAnchor || (MatchesAnchors && (_matchedTo != parent.Transform || (isNewJoint && wasMoved))))
        {
            _parentAnchorPosition = parent.Transform.InverseTransformPoint(Transform.TransformPoint(AnchorPosition));
            _parentAnchorRotation =
                Quaternion.Conjugate(parent.Transform.Rotation) * Transform.Rotation * AnchorRotation;
            (_hasParentAnchor, _matchedTo) = (true, parent.Transform);
            (_pose, _linearRate, _angularRate) = (default, default, default);
        }

        _joint.A = new(parent, Frame.Within(parent.Transform, _parentAnchorPosition, _parentAnchorRotation));
        _joint.B = new(this, own);
    }

    private void MoveAnchor<T>(ref T setting, T value)
        where T : IEquatable<T>
    {
        if (!setting.Equals(value))
            _matchedTo = null;
        Rebuild(ref setting, value);
    }
}
