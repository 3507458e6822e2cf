/*
 * Handles what enters the mouth's trigger. A collider hidden from the camera waits in a list that
 * is tested again each frame; one in view goes to Meet, which may carry it, eat it or start the
 * drinking. Apart from that, FollowPaw eats food out of a paw while that paw's trigger is pressed.
 * The carrying half of the class shares the object in the mouth, the list of things let go and the
 * short block after each change. Construct must run before the first trigger or frame, as both use
 * what it stores.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.Foods;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Cat.Mouths;

/// <summary>A trigger in front of the cat's face that carries, eats and drinks what enters it.</summary>
[ExecutionOrder(Order)]
public sealed partial class Mouth : Behaviour
{
    /// <summary>Among those that follow the head.</summary>
    internal const int Order = ObjectGrabber.Order;

    private const float BlockSeconds = 0.1f;

    /// <summary>Metres within which the ray counts as having reached the thing.</summary>
    private const float CoverSlack = 0.01f;

    /// <summary>Metres.</summary>
    private const float LargestMorsel = 0.075f;

    private static readonly LayerMask Covers = GameLayers.SceneryAndProps;

    /// <summary>In reach, but under or behind something.</summary>
    private readonly List<Collider> _covered = [];

    private Diagnostic _diagnostic;
    private AudioEventSystem _audioEventSystem;
    private Locomotion _cat;
    private SurfaceDetector[] _paws = [];
    private SceneObject? _held;

    public bool IsCanMouthAttach { get; private set; } = true;

    public bool IsCanMouthRelease { get; private set; } = true;

    /// <summary>Held, and fit to eat or not yet.</summary>
    public Edible? FoodInPaw { get; private set; }

    /// <summary>
    /// Looked up on first use and then kept; it has to be found, as users don't test it for null.
    /// </summary>
    internal Carrier Carrier => field ??= GetInParent<Carrier>()!;

    public void Construct(Diagnostic diagnostic, AudioEventSystem audioEventSystem, Locomotion cat) =>
        (_diagnostic, _audioEventSystem, _cat) = (diagnostic, audioEventSystem, cat);

    /// <summary>
    /// Shuts Meet, food and drink included, and the release to a paw in OnFrame. MouthRelease
    /// doesn't ask the flag, so an object that breaks still leaves the mouth during a block.
    /// </summary>
    public void BlockMouthInteractions(float delay)
    {
        IsCanMouthAttach = IsCanMouthRelease = false;
        After(delay, () => IsCanMouthAttach = IsCanMouthRelease = true);
    }

    /// <summary>Eats what the paw holds up to it.</summary>
    public void EatFromPaw(Edible food)
    {
        if (food.Eat(Transform, isHeldUp: true))
            _audioEventSystem.PlayOnObject(_audioEventSystem.CatEat, SceneObject);
    }

    protected override void OnWake()
    {
        _paws = Scene.FindAll<SurfaceDetector>();
        Scene.Find<ObjectGrabInteractor>()?.OnUnGrabObject += OnLetGoByPaw;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (_diagnostic.IsActive)
            NoteEntry(other);
        // Entering is reported once, so a covered thing has to be remembered here, or it would go
        // unnoticed when its cover comes off.
        if (IsCovered(other))
            _covered.Add(other);
        else
            Meet(other);
    }

    private void Meet(Collider other)
    {
        if (_objectInMouth is not null || !IsCanMouthAttach)
            return;

        Note("Trying to find MouthAttach component");
        // The list of things let go holds the middle one where there is one, so the lookup
        // translates in the same way: a bite at any connected piece finds the entry.
        if (other.Get<MouthAttach>() is { } attach)
        {
            Note($"Can object be attached: {attach.SurfaceMarker.CanBeMouthGrabbed}");
            if (
                attach.SurfaceMarker.CanBeMouthGrabbed
                && !IsJustDropped(attach.SurfaceMarker)
                && !_letGo.Contains(attach._middle ?? attach)
            )
                MouthAttach(attach);
        }

        Note("Trying to find Edible component");
        // Being carried doesn't end the method: a collider with food or drink on it as well still
        // gets here.
        if (other.Get<Edible>() is { } edible && !IsJustDropped(edible.SurfaceMarker))
            Eat(edible);
        other.Get<Drinkable>()?.StartDrinking();
    }

    protected override void OnTriggerExit(Collider other)
    {
        // Otherwise OnFrame could later meet a thing that is no longer in reach.
        _covered.Remove(other);
        other.Get<Drinkable>()?.StopDrinking();
    }

    protected override void OnFrame()
    {
        // Backwards, so that a removal shifts only entries already looked at.
        for (var i = _covered.Count - 1; i >= 0; i--)
        {
            var other = _covered[i];
            if (!other.IsDestroyed && IsCovered(other))
                continue;

            _covered.RemoveAt(i);
            if (!other.IsDestroyed)
                Meet(other);
        }

        FollowPaw();
        if (_cat.IsMoving)
            ForgetWhatWasLetGo();
        if (_objectInMouth is not { } attach)
            return;

        // A destroyed object is dropped at once, even while being pulled in; a paw gets a living
        // one only after the pull and the block are over.
        if (attach.IsDestroyed || (IsObjectInMouth && IsCanMouthRelease && attach.IsPawGrabbing()))
            MouthRelease();
    }

    /// <summary>So small that nobody would see it being eaten where it lies.</summary>
    private static bool IsMorsel(Edible food) =>
        food.SurfaceMarker is { SurfaceColliders: [var body, ..] } && body.Bounds.Size.MaxComponent < LargestMorsel;

    /// <summary>A squeeze of something to eat brings it to the mouth.</summary>
    private void FollowPaw()
    {
        var paw = Array.Find(_paws, static paw => paw.Grabber.IsCarrying);
        // Searches for food only when the carried object changes. With no paw carrying, both
        // become null, so food below implies a paw.
        if (paw?.Grabber.GrabbedObject != _held)
            (_held, FoodInPaw) = (paw?.Grabber.GrabbedObject, paw?.Grabber.GrabbedObject?.GetInChildren<Edible>());
        if (FoodInPaw is { } food && paw!.PawStatePoser.TriggerValue > 0f)
            EatFromPaw(food);
    }

    /// <summary>Whether something solid, such as a lid, is between the eyes and all of it.</summary>
    private bool IsCovered(Collider other)
    {
        // Without a camera nothing counts as covered, and things are met as they enter.
        if (Graphics.MainCamera is not { Transform.Position: var eye })
            return false;

        var solids = other.GetInParent<SurfaceMarker>()?.SurfaceColliders ?? [];
        // Measures the first solid collider of the thing, or the entering one if none is solid.
        // Both its centre and the top above it must be hidden: with a centre at 1.0 and a top at
        // 1.1, a cover that hides only the lower point doesn't count.
        var bounds = (Array.Find(solids, IsSolid) ?? other).Bounds;
        return IsHidden(bounds.Centre) && IsHidden(bounds.Centre.WithY(bounds.Max.Y));

        // A hit on the thing's own surface hides nothing, nor does one within 0.01 m of the point:
        // 0.005 m short counts as reached, 0.2 m as covered.
        bool IsHidden(Vector3 point) =>
            Physics.Linecast(eye, point, out var hit, Covers, QueryTriggers.Ignore, Carrier.Get<Collider>())
            && hit.Collider.GetInParent<SurfaceMarker>() != other.GetInParent<SurfaceMarker>()
            && Vector3.Distance(hit.Point, point) > CoverSlack;
    }

    private static bool IsSolid(Collider collider) =>
        collider is { IsDestroyed: false, IsActiveAndEnabled: true, IsTrigger: false };

    /// <summary>
    /// Things are carried right under the nose. What is let go there hasn't come to the mouth, and is left alone until it
    /// does.
    /// </summary>
    private bool IsJustDropped(SurfaceMarker? thing) => Array.Exists(_paws, paw => paw.HasJustDropped(thing));

    private void Eat(Edible edible)
    {
        Note("Eat");
        // The result decides only the sound; the paw's release and the block follow even when
        // nothing was eaten. A body 0.05 m at its longest counts as held up, one of 0.2 m doesn't.
        if (edible.Eat(Transform, isHeldUp: IsMorsel(edible)))
            _audioEventSystem.PlayOnObject(_audioEventSystem.CatEat, SceneObject);
        edible.SceneObject.Parent?.Get<SurfaceMarker>()?.FirstTouchedSurfaceDetector?.Grabber?.Release();
        BlockMouthInteractions(BlockSeconds);
    }

    private void NoteEntry(Collider other)
    {
        var path = other.SceneObject.GetObjectPath();
        Note($"IsObjectInMouth: {IsObjectInMouth}, IsCanMouthAttach: {IsCanMouthAttach}, Trying to eat object: {path}");
        if (IsObjectInMouth)
            Note($"Currently found in mouth: {_objectInMouth?.SceneObject.GetObjectPath()}");
    }

    private void Note(string text) => _diagnostic.Log<Mouth>(text);
}
