/*
 * Init looks the tagged slots up, and RealizeState fills them at once if the state isn't 0. Before
 * Init the list is empty, so nothing is filled.
 */
using Housecat.Game.Props.Attachers.Slots;

namespace Housecat.Game.Quests.ScenePoints.Attaching;

/// <summary>Keeps tagged slots filled, in any state but 0.</summary>
public sealed class ScenePointAttachSlots : ScenePoint
{
    internal Type[] Tags = [];

    private List<AttachSlots> _slots = [];

    public override void Init() => _slots = SceneLookups.Tagged<AttachSlots>(Tags);

    public override void RealizeState()
    {
        if (StateIndex != 0)
            _slots.ForEach(slots => slots.SetAttachInstant());
    }
}
