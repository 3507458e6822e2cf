/*
 * Passes on what plugs, attachers, spring sockets and slots report when things are joined or
 * parted. Each handler invokes the collector's event with the prop's own arguments, through
 * wire.To, which may give null and so leave the event unraised. Electric plugs are wired as a
 * single logic object, and the rest as all props of their type.
 */
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Plugs;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnAllElectroPlugsCorrectlyPlugged;
    public event Action<RigidbodyAttacher>? OnRigidbodyAttacherAttached;
    public event Action<RigidbodyAttacher>? OnRigidbodyAttacherDeAttached;
    public event Action<ArticulationAttacher>? OnArticulationAttacherAttached;
    public event Action<ArticulationAttacher>? OnArticulationAttacherDeAttached;

    [Uncalled]
    public event Action<SpringSocket, SpringPlug, bool>? OnSocket;
    public event Action<SpringSocket, SpringPlug, bool>? OnPlug;

    [Uncalled]
    public event Action<AttachSlots, int>? OnAttachSlotsAttach;
    public event Action<AttachSlots>? OnAttachSlotsComplete;

    private void WireElectroPlugs(PropWiring wire) =>
        wire.One<ElectroPlugsLogic>(prop =>
            prop.OnAllPluggedCorrect += () => wire.To(OnAllElectroPlugsCorrectlyPlugged)?.Invoke()
        );

    /// <summary>
    /// Attaching and detaching go out as two events, so a listener that tracks what is attached
    /// needs both. The key is the RigidbodyAttacher that the prop passes, not a number or a name.
    /// </summary>
    private void WireRigidbodyAttachers(PropWiring wire) =>
        wire.All<RigidbodyAttacher>(prop =>
        {
            prop.OnChildAttachedRb += key => wire.To(OnRigidbodyAttacherAttached)?.Invoke(key);
            prop.OnChildDetachedRb += key => wire.To(OnRigidbodyAttacherDeAttached)?.Invoke(key);
        });

    private void WireArticulationAttachers(PropWiring wire) =>
        wire.All<ArticulationAttacher>(prop =>
        {
            prop.OnChildAttached += key => wire.To(OnArticulationAttacherAttached)?.Invoke(key);
            prop.OnChildDetached += key => wire.To(OnArticulationAttacherDeAttached)?.Invoke(key);
        });

    /// <summary>
    /// Socket and plug each raise an OnPlug of their own with the same arguments. The socket's goes
    /// out as OnSocket and the plug's as OnPlug, so a listener to both may hear of one joining
    /// twice.
    /// </summary>
    private void WireSpringSockets(PropWiring wire)
    {
        wire.All<SpringSocket>(
            prop => prop.OnPlug += (socket, plug, isIn) => wire.To(OnSocket)?.Invoke(socket, plug, isIn),
            inactiveToo: true
        );
        wire.All<SpringPlug>(
            prop => prop.OnPlug += (socket, plug, isIn) => wire.To(OnPlug)?.Invoke(socket, plug, isIn),
            inactiveToo: true
        );
    }

    private void WireSlots(PropWiring wire) =>
        wire.All<AttachSlots>(
            prop =>
            {
                // The index says which slot was filled, while completion carries only the whole
                // set.
                prop.OnSlotAttached += (slots, index) => wire.To(OnAttachSlotsAttach)?.Invoke(slots, index);
                prop.OnSlotsComplete += slots => wire.To(OnAttachSlotsComplete)?.Invoke(slots);
            },
            inactiveToo: true
        );
}
