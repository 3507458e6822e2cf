/*
 * Listens to the sockets found among its children on waking, which must happen before enabling
 * subscribes to them. Plugging into any socket rechecks the whole set, while unplugging one
 * deactivates the lamp without a check.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Lamps;

namespace Housecat.Game.Props.Plugs;

/// <summary>Keeps a lamp lit while every socket below it holds its own plug.</summary>
public sealed class ElectroPlugsLogic : Behaviour
{
    internal TVLamp tvLamp;

    private ElectroPlug[] electroPlugs = [];

    /// <summary>Again each time the set is completed.</summary>
    public event Action? OnAllPluggedCorrect;

    protected override void OnWake() => electroPlugs = GetAllInChildren<ElectroPlug>();

    protected override void OnEnable()
    {
        foreach (var socket in electroPlugs)
        {
            socket.OnPlugged += Check;
            socket.OnUnplugged += tvLamp.Deactivate;
        }
    }

    protected override void OnDisable()
    {
        foreach (var socket in electroPlugs)
        {
            socket.OnPlugged -= Check;
            socket.OnUnplugged -= tvLamp.Deactivate;
        }
    }

    private void Check()
    {
        // With three sockets, two right plugs and one wrong fail here, and the lamp is left as it
        // was.
        if (!Array.TrueForAll(electroPlugs, static socket => socket.IsAttachedCorrect))
            return;

        OnAllPluggedCorrect?.Invoke();
        tvLamp.Activate();
    }
}
