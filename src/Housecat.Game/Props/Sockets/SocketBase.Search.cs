/*
 * Decides frame by frame which socketables hover at a socket and which go into or out of it. Find
 * turns collider hits into distinct socketables of the right category, HoverNearest measures them
 * and lets the closest start hovering, and ReviewHovered drops those that are gone. Releasing and
 * attaching come last, because they depend on the distances and flags that the earlier steps have
 * just updated.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Spatial;

namespace Housecat.Game.Props.Sockets;

// The search is queued in the physics step, with every other socket's, and read in the frame.
public abstract partial class SocketBase
{
    internal LayerMask _pickupLayerMask;

    private readonly List<Socketable> _hoverings = [];
    private readonly List<Socketable> _hoveringsNew = [];
    private Socketable? _hovering;
    private int? _overlapOrderIndex;

    public Vector3 DetectorPoint => _detectorPreview.Transform.TransformPoint(_detectorPreview.Centre);

    public float DetectorRadius => _detectorPreview.Radius;

    protected override void OnPhysicsStep() =>
        _overlapOrderIndex = OverlapSphereFactory.Instance.ScheduleOverlap(
            DetectorPoint,
            DetectorRadius,
            _pickupLayerMask
        );

    protected override void OnFrame()
    {
        _socketables.RemoveAll(static socketable => socketable.IsDestroyed);
        _hoverings.RemoveAll(static socketable => socketable.IsDestroyed);
        Find();
        HoverNearest();
        ReviewHovered();
        if (CanUnattach)
            ReleaseGrabbed();
        if (CanAttach)
            AttachHovered();
    }

    private void Find()
    {
        _hoveringsNew.Clear();
        // Null until the first physics step has queued a search; the list is then left empty.
        if (_overlapOrderIndex is not { } index)
            return;

        foreach (var hit in OverlapSphereFactory.Instance.GetHits(index))
        {
            // The first null marks the end of the hits.
            if (hit is null)
                break;
            // Another collider of a body already found is skipped before the parent lookup; the
            // Contains check below catches a socketable reached through a second body.
            if (hit.IsDestroyed || IsBodyFound(hit.Body))
                continue;
            if (
                hit.GetInParent<Socketable>() is { IsActiveAndEnabled: true } found
                && found.Category == _category
                && !_hoveringsNew.Contains(found)
            )
                _hoveringsNew.Add(found);
        }
    }

    private bool IsBodyFound(PhysicsBody? body)
    {
        foreach (var found in _hoveringsNew)
            if (found.Rigidbody == body)
                return true;
        return false;
    }

    private void HoverNearest()
    {
        Socketable? nearest = null;
        foreach (var found in _hoveringsNew)
        {
            found.DistanceSqr = Vector3.DistanceSquared(found.Transform.Position, DetectorPoint);
            if (nearest is null || found.DistanceSqr < nearest.DistanceSqr)
                nearest = found;
        }

        if (nearest == _hovering)
            return;

        // The former nearest stays in _hoverings while it is still found, so several can hover at
        // once.
        _hovering = nearest;
        if (nearest is not null && !_hoverings.Contains(nearest))
            Hover(nearest);
    }

    private void ReviewHovered()
    {
        // Runs backwards because Unhover removes from the list; ReleaseGrabbed does so for the
        // same reason.
        for (var i = _hoverings.Count - 1; i >= 0; i--)
        {
            var hovered = _hoverings[i];
            // Both sides are squared: with a snap distance of 0.1 m the flag falls beyond 0.01, so
            // at 0.12 m (0.0144).
            if (hovered.DistanceSqr > hovered.AutoAttachDistanceSqr)
                hovered.IsAutoAttached = false;
            if (hovered.SurfaceMarker.IsGrabbed)
                hovered.IsForceUnattached = false;
            if (!Holds(hovered) && !_hoveringsNew.Contains(hovered))
                Unhover(hovered);
        }
    }

    private void ReleaseGrabbed()
    {
        for (var i = _socketables.Count - 1; i >= 0; i--)
            if (_socketables[i].SurfaceMarker.IsGrabbed)
                Unattach(_socketables[i], force: false);
    }

    private void AttachHovered()
    {
        // Those that began hovering first are tried first, and the loop ends as soon as the socket
        // is full.
        for (var i = 0; i < _hoverings.Count && _socketables.Count < MaxAttachedCount; i++)
        {
            var hovered = _hoverings[i];
            if (hovered.IsAttached || hovered.IsForceUnattached)
                continue;

            var isHeld = hovered.SurfaceMarker.IsGrabbed;
            var isDroppedIn = !isHeld && hovered.AutoAttachDistanceSqr <= 0f;
            // With a snap distance of 0.1 m, a thing at 0.08 m (0.0064 against 0.01) goes in, held
            // or not. With 0, a held one never passes, while a loose one goes in wherever it
            // hovers.
            if (!isDroppedIn && (hovered.IsAutoAttached || hovered.DistanceSqr >= hovered.AutoAttachDistanceSqr))
                continue;

            // Keeps a thing that snapped in from a paw from going straight back in when it is
            // pulled out.
            hovered.IsAutoAttached |= isHeld;
            Attach(hovered, force: false);
        }
    }
}
