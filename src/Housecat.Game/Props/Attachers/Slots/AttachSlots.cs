/*
 * Fills slots with loose parts. Each frame OnFrame searches round every empty slot for a part of
 * its type and passes it to Fill, which SlotPlace also calls for a held part. Fill attaches the
 * part, counts it and raises the events. FullAttach does not fill slots itself: it lays parts at
 * the triggers and leaves the frame search to pick them up. SetAttachInstant skips both the parts
 * and the count.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Mowers;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Attachers.Slots;

/// <summary>
/// Places for loose parts: a part that comes near its slot vanishes, and a prepared copy flies into place.
/// </summary>
public sealed partial class AttachSlots : Behaviour
{
    private const int MostColliders = 5;
    private const float SecondsBetweenParts = 0.01f;

    public AttachSlot[] Slots = [];

    /// <summary>Seconds.</summary>
    public float AnimationDuration = 0.25f;

    internal Action? _onComplete;
    internal bool fullAttachOnStart;

    /// <summary>
    /// Shared by all the slots' searches and overwritten by each, so a search looks at no more than
    /// five colliders.
    /// </summary>
    private readonly Collider[] _colliders = new Collider[MostColliders];

    /// <summary>With the slot's index.</summary>
    public event Action<AttachSlots, int>? OnSlotAttached;

    public event Action<AttachSlots, SlotAttachable>? OnAttached;
    public event Action<AttachSlots>? OnSlotsComplete;

    /// <summary>How many parts the slots have found for themselves.</summary>
    public int ComponentsCount { get; private set; }

    /// <summary>Fetches a part for every slot from wherever it lies.</summary>
    public void FullAttach() => StartRoutine(BringParts());

    /// <summary>Shows or hides the ghosts of what is still missing.</summary>
    public void ChangeHologramState(bool state)
    {
        foreach (var slot in Slots)
            slot.HologramObject?.SetActive(state && !slot.IsAttached);
    }

    /// <summary>Fills every slot at once, and leaves the loose parts where they are.</summary>
    public void SetAttachInstant()
    {
        // Only the slots' state changes: Attachable and ComponentsCount stay as they were, and
        // just the completion events follow.
        foreach (var slot in Slots)
            slot.SetFilled(true);
        Complete();
    }

    public void Attach(SlotAttachable? part, AttachSlot slot)
    {
        if (part is null)
            return;

        slot.Attachable = part;
        slot.SetFilled(true);
        // The paws let go before the part is switched off in the next step.
        part.Get<SurfaceMarker>()?.ReleaseFromPaws();
        part.SceneObject.SetActive(false);
        // Without both a copy and a ghost there is nothing to animate, but the slot already counts
        // as filled.
        if (slot is not { VisibleObject.Transform: var copy, HologramObject.Transform: var ghost })
            return;

        copy.SetPose(part.Transform.Position, part.Transform.Rotation);
        copy.TweenPosition(ghost.Position, AnimationDuration);
        copy.TweenRotation(ghost.Rotation, AnimationDuration);
    }

    /// <summary>Attaches a loose part and counts it.</summary>
    public void Fill(int index, SlotAttachable part)
    {
        // Does not test whether the slot is free, so callers must. The count rises before the
        // events, so listeners see the new value: with three slots, the third call reaches 3 >= 3
        // and completes.
        Attach(part, Slots[index]);
        ComponentsCount++;
        OnSlotAttached?.Invoke(this, index);
        OnAttached?.Invoke(this, part);
        if (ComponentsCount >= Slots.Length)
            Complete();
    }

    [Uncalled]
    public void Dettach(AttachSlot slot)
    {
        slot.SetFilled(false);
        slot.Attachable?.SceneObject.SetActive(true);
        slot.Attachable = null;
    }

    protected override void OnStart()
    {
        if (fullAttachOnStart)
            FullAttach();
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < Slots.Length; i++)
        {
            if (FindPart(Slots[i]) is { } part)
                Fill(i, part);
        }
    }

    private SlotAttachable? FindPart(AttachSlot slot)
    {
        if (slot is not { IsAttached: false, SlotTrigger: { } trigger })
            return null;

        var count = Physics.OverlapSphere(trigger.Position, slot.Radius, _colliders, slot.LayerMask);
        foreach (var collider in _colliders.AsSpan(0, count))
            if (collider.GetInParent<SurfaceMarker>()?.Get<SlotAttachable>() is { } part && part.Type == slot.Type)
                return part;
        return null;
    }

    private void Complete()
    {
        // Subscribers hear of completion before the single internal callback does.
        OnSlotsComplete?.Invoke(this);
        _onComplete?.Invoke();
    }

    private IEnumerator<Wait> BringParts()
    {
        var parts = Scene.FindAll<SlotAttachable>(includeInactive: true);
        foreach (var slot in Slots)
        {
            // A slot without a trigger is skipped, as FindPart would never fill it.
            if (slot.SlotTrigger is null || Array.Find(parts, part => part.Type == slot.Type) is not { } found)
                continue;

            // The search includes inactive parts, and FindPart needs the part active with its
            // colliders. Clearing the parent keeps an inactive parent from hiding it.
            found.SceneObject.SetActive(true);
            found.Transform.SetParent(null);
            found.Transform.SetPose(slot.SlotTrigger.Position, Quaternion.Identity);
            // Gives OnFrame time to take this part before the next one is moved.
            yield return Wait.Seconds(SecondsBetweenParts);
        }

        if (Scene.Find<FuelTank>() is { } tank)
            tank.SetFuel(tank.Capacity);
    }
}
