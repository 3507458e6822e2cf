using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Attachers.Slots;

public sealed partial class AttachSlots
{
    public enum AttachSlotType
    {
        Wheel = 0,
        Joystick = 1,
        WheelBig = 2,
    }

    /// <summary>One place for one part.</summary>
    public sealed class AttachSlot
    {
        public AttachSlotType Type;

        /// <summary>The ghost, and the pose in which the fitted part ends.</summary>
        public SceneObject? HologramObject;

        /// <summary>The copy that is shown in place of the loose part.</summary>
        public SceneObject? VisibleObject;

        /// <summary>The centre of the search; without one the slot never finds a part.</summary>
        public Transform? SlotTrigger;

        /// <summary>What does the part's work while it is missing.</summary>
        internal SceneObject? Stopgap;

        public LayerMask LayerMask;

        /// <summary>Metres.</summary>
        public float Radius;

        public bool IsAttached;
        public SlotAttachable? Attachable;

        internal void SetFilled(bool isFilled)
        {
            IsAttached = isFilled;
            HologramObject?.SetActive(!isFilled);
            VisibleObject?.SetActive(isFilled);
            Stopgap?.SetActive(!isFilled);
        }
    }
}
