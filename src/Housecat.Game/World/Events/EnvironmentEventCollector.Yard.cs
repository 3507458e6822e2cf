/*
 * Relays the cutter, pipe and angle detector events of the outside group, asking for inactive
 * objects too. InitOutside calls InitYard with its own wiring, so EraseDataOutside cuts these as
 * well.
 */
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.Pipes;

namespace Housecat.Game.World.Events;

// The machines of the outside group.
public sealed partial class EnvironmentEventCollector
{
    public event Action<LawnMoverCutter>? OnLawnCutterCut;
    public event Action<PipeSlot>? OnPipeSlotFlow;
    /// <summary>
    /// Raised for either state, so a listener must read the bool to tell on from off.
    /// </summary>
    public event Action<AngleDetector, bool>? OnAngleDetector;

    private void InitYard(PropWiring wire)
    {
        wire.All<LawnMoverCutter>(
            prop => prop.OnLawncutterCut += cutter => wire.To(OnLawnCutterCut)?.Invoke(cutter),
            inactiveToo: true
        );
        wire.All<PipeSlot>(prop => prop.OnFlow += slot => wire.To(OnPipeSlotFlow)?.Invoke(slot), inactiveToo: true);
        wire.All<AngleDetector>(
            prop => prop.OnStateChange += (detector, isOn) => wire.To(OnAngleDetector)?.Invoke(detector, isOn),
            inactiveToo: true
        );
    }
}
