/*
 * Lets the cat fit the part it holds into one slot, if that slot is empty and of the part's type,
 * through AttachSlots.Fill.
 */
using Housecat.Game.Props.Attachers.Slots;

namespace Housecat.Game.Props.Attachers;

public sealed class SlotPlace : PartPlace
{
    internal AttachSlots _slots;
    internal int _index;

    public override bool IsCanInteract => Part is not null;

    private SlotAttachable? Part =>
        _slots.Slots[_index] is { IsAttached: false, Type: var type }
        && Held<SlotAttachable>() is { } part
        && part.Type == type
            ? part
            : null;

    public override bool Interact()
    {
        if (Part is not { } part)
            return false;

        // The part is already captured, because Part depends on what is held.
        DropHeld();
        _slots.Fill(_index, part);
        return true;
    }
}
