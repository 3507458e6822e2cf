/*
 * Relays the television, radio and computer to the hub as part of the house group. The props are
 * looked up once, on entering the scene, but each handler reads its hub event only when it fires,
 * so listeners that subscribe later are still called.
 */
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Radios;
using Housecat.Game.Props.Televisions;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<int>? OnTVChannelEnabled;

    [Uncalled]
    public event Action<float>? OnTVVolumeChanged;
    public event Action<float>? OnRadioVolumeChanged;

    [Uncalled]
    public event Action? OnComputerSleep;

    [Uncalled]
    public event Action? OnComputerWakeUp;
    public event Action? OnComputerUnblock;

    /// <summary>
    /// Both TV lines run the same search for the first TV in play, so a further set would not be
    /// relayed.
    /// </summary>
    private void WireTelevisionAndRadio(PropWiring wire)
    {
        wire.One<TV>(prop => prop.OnChannelEnabled += channel => wire.To(OnTVChannelEnabled)?.Invoke(channel));
        wire.One<TV>(prop => prop.OnVolumeChanged += volume => wire.To(OnTVVolumeChanged)?.Invoke(volume));
        wire.One<Radio>(prop => prop.OnVolumeChanged += volume => wire.To(OnRadioVolumeChanged)?.Invoke(volume));
    }

    private void WireComputer(PropWiring wire)
    {
        wire.One<ComputerLogic>(prop => prop.OnComputerSleep += () => wire.To(OnComputerSleep)?.Invoke());
        wire.One<ComputerLogic>(prop => prop.OnComputerWakeUp += () => wire.To(OnComputerWakeUp)?.Invoke());
        wire.One<ComputerLogic>(prop => prop.OnComputerUnblock += () => wire.To(OnComputerUnblock)?.Invoke());
    }
}
