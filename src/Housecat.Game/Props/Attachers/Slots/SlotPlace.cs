namespace Housecat.Game.Props.Attachers.Slots;

public sealed class SlotPlace : PartPlace<SlotAttachable>
{
    internal AttachSlots _slots;
    internal int _index;

    /// <summary>
    /// Anywhere near its ghost, which shows where the part goes and is too large to have its middle aimed at.
    /// </summary>
    public override float AimRadius => 0.5f;

    protected override SlotAttachable? Part =>
        _slots.Slots[_index] is { IsAttached: false, Type: var type }
        && Held<SlotAttachable>() is { } part
        && part.Type == type
            ? part
            : null;

    protected override void Take(SlotAttachable part) => _slots.Fill(_index, part);
}
