using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Attachers.Slots;

/// <summary>Beside the marker of a loose part that fits slots of one type.</summary>
public sealed class SlotAttachable : Component
{
    public AttachSlots.AttachSlotType Type;
}
