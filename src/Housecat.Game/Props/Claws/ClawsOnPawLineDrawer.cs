/*
 * Casts a short ray from each open claw of a paw that holds nothing, and paints scars on the
 * character that the claws meet. OnFrame hands a part number through Rake from claw to claw, and
 * Scar then paints the resulting part with all the claws at once. Markers on the object that was
 * hit choose the part, while a claw's speed over the skin sets its width and whether it counts as
 * touching. The claws share the last body and its container, so a new lookup is needed only when
 * the body changes, but each keeps its own last point.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Paints;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Claws;

/// <summary>Scars a character whom the open claws rake, the wider the faster they go.</summary>
public sealed class ClawsOnPawLineDrawer : ClawScratchDrawer
{
    private const int NoPart = -1;
    /// <summary>
    /// The parts are indices into the container's Paintables.
    /// </summary>
    private const int BodyPart = 0;
    private const int HeadPart = 2;

    internal SurfaceDetector _surfaceDetector;

    /// <summary>Four at most.</summary>
    internal ClawPaintingData[] claws = [];

    private readonly List<BasePaintable> _list = [];
    private PhysicsBody? _lastRigidbody;
    private CharacterPaintableContainer? _lastPaintableContainer;

    private bool IsHolding => _surfaceDetector.Grabber.IsGrabbing;

    /// <summary>
    /// The claws' flags date from the last OnFrame, so IsHolding is asked as well, and a grab since
    /// then counts at once.
    /// </summary>
    public bool IsTouching() => !IsHolding && Array.Exists(claws, static claw => claw.isTouching);

    /// <summary>Also while they keep still.</summary>
    public bool IsIn(ActorAI somebody) =>
        Array.Exists(claws, static claw => claw.Last is not null)
        && _lastRigidbody is { IsDestroyed: false } limb
        && limb.GetInParent<ActorAI>() == somebody;

    protected override void OnFrame()
    {
        var isRaking = _pawStatePoser.CurrentClawState == ClawState.Open && !IsHolding;
        var part = NoPart;
        foreach (var claw in claws)
        {
            claw.isTouching = false;
            if (isRaking)
                part = Rake(claw, part);
            else
                claw.Last = null;
        }

        // A container may have too few paintables: HeadPart needs at least three.
        if (part != NoPart && _lastPaintableContainer is { } container && part < container.Paintables.Count)
            Scar(container.Paintables[part]);
    }

    /// <summary>
    /// Returns the part to scar: the last marked one, unless a later claw scratches something unmarked.
    /// </summary>
    private int Rake(ClawPaintingData claw, int part)
    {
        var (tip, way, last) = (claw.To.Position, claw.To.Forward, claw.Last);
        // Forgotten before the cast, so that after a miss the next contact has no earlier point
        // and starts at speed 0.
        claw.Last = null;
        // The ray starts half its length behind the tip: with 0.05 it covers 0.025 m on either
        // side.
        if (!Physics.Raycast(tip - way * (_rayDistance / 2), way, out var hit, _rayDistance, _drawLayers))
        {
            (_lastRigidbody, _lastPaintableContainer) = (null, null);
            return part;
        }
        if (hit.Body is not { } body)
            return part;

        if (body != _lastRigidbody)
            (_lastRigidbody, _lastPaintableContainer) = (body, ContainerOf(body));
        if (_lastPaintableContainer is not null)
        {
            // In the body's own space, a limb that moves along with the claw gives no speed.
            var point = body.Transform.InverseTransformPoint(tip);
            var speed = last?.Body == body ? Vector3.Distance(point, last.Value.LocalPoint) / Time.FixedDeltaTime : 0;
            claw.Last = (body, point);
            if (speed > _minVelocity)
            {
                claw.isTouching = true;
                // With the default tuning, a speed of 0.29 is halfway from 0.08 to 0.5 and gives a
                // size of 0.0035.
                claw.size = Scalar.Lerp(_minSize, _maxSize, Scalar.InverseLerp(_minVelocity, _maxVelocity, speed));
                // Drops the part that an earlier claw chose; a marker on this claw's object sets
                // it again below.
                part = NoPart;
            }
        }

        return hit.Transform.SceneObject.Get<BodyClawMarker>() is not null ? BodyPart
            : hit.Transform.SceneObject.Get<HeadClawMarker>() is not null ? HeadPart
            : part;
    }

    private static CharacterPaintableContainer? ContainerOf(PhysicsBody body) =>
        body.GetInParent<ActorAI>()?.GetModule<CharacterPaintableContainer>();

    private void Scar(BasePaintable paintable)
    {
        if (_list.Count == 0 || _list[0] != paintable)
        {
            _worldspacePainter.EndDraw();
            _list.Clear();
            _list.Add(paintable);
        }
        _worldspacePainter.Draw(_list, claws);
    }
}
