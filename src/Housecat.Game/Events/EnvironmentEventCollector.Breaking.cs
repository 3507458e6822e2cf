/*
 * Passes on the destruction of doors, balloons, breakables and the greenhouse glass as events of
 * the collector. The first three hand over the object concerned, while the greenhouse, wired as a
 * single logic object, only says that it has happened.
 */
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Toys;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<KillableDoor>? OnKillableDoorKilled;
    public event Action<Balloon>? OnBalloonDestroyed;
    public event Action<Breakable>? OnBreakableBreak;
    public event Action? OnGreenhouseGlassBroken;

    private void WireKillableDoors(PropWiring wire) =>
        wire.All<KillableDoor>(prop => prop.OnKill += door => wire.To(OnKillableDoorKilled)?.Invoke(door));

    private void WireBalloons(PropWiring wire) =>
        wire.All<Balloon>(prop => prop.OnBalloonDestroyed += balloon => wire.To(OnBalloonDestroyed)?.Invoke(balloon));

    /// <summary>
    /// Breakable reports a second value, which is dropped here: listeners learn what broke and
    /// nothing more.
    /// </summary>
    private void WireBreakables(PropWiring wire) =>
        wire.All<Breakable>(prop => prop.OnBreak += (broken, _) => wire.To(OnBreakableBreak)?.Invoke(broken));

    private void WireGreenhouse(PropWiring wire) =>
        wire.One<GreenhouseGlassLogic>(prop => prop.OnBroken += () => wire.To(OnGreenhouseGlassBroken)?.Invoke());
}
