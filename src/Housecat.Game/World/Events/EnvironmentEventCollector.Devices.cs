/*
 * Carries the reports of the television, radio, piano, computer and small games of the house to
 * the hub's listeners. InitHouse calls InitDevices with its own wiring, so these relays have no
 * erase method of their own and are cut by EraseDataHouse together with the rest of the house.
 */
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Computers.Games;
using Housecat.Game.Props.MemoryGames;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Props.MouseGames;
using Housecat.Game.Props.Pianos;
using Housecat.Game.Props.Radios;
using Housecat.Game.Props.SmartCubes;
using Housecat.Game.Props.Televisions;

namespace Housecat.Game.World.Events;

// The devices and games of the house group.
public sealed partial class EnvironmentEventCollector
{
    public event Action<int>? OnTVChannelEnabled;
    public event Action<float>? OnTVVolumeChanged;
    /// <summary>
    /// Kept apart from OnTVVolumeChanged because a bare float does not tell which device it came
    /// from.
    /// </summary>
    public event Action<float>? OnRadioVolumeChanged;
    public event Action<int>? OnMoleHunterEnd;
    public event Action? OnMousesCatch;
    public event Action? OnMemoryGameSequenceEnd;
    /// <summary>
    /// Carries the ChainQuest and not the cube that reported it.
    /// </summary>
    public event Action<ChainQuest>? OnSmartCubeChainCompleted;
    public event Action<PianoKey>? OnPianoKeyPressed;
    public event Action? OnComputerSleep;
    public event Action? OnComputerWakeUp;
    public event Action? OnComputerUnblock;
    public event Action? OnDinoGameStart;
    public event Action<int>? OnDinoGameEnd;

    /// <summary>
    /// Must be given the wiring that the house field holds; EraseDataHouse could not reach relays
    /// made on any other.
    /// </summary>
    private void InitDevices(PropWiring wire)
    {
        wire.One<TV>(prop => prop.OnChannelEnabled += channel => wire.To(OnTVChannelEnabled)?.Invoke(channel));
        wire.One<TV>(prop => prop.OnVolumeChanged += volume => wire.To(OnTVVolumeChanged)?.Invoke(volume));
        wire.One<Radio>(prop => prop.OnVolumeChanged += volume => wire.To(OnRadioVolumeChanged)?.Invoke(volume));
        wire.One<MoleHunter>(prop => prop.OnMoleHunterEnd += score => wire.To(OnMoleHunterEnd)?.Invoke(score));
        wire.One<MouseLauncher>(prop => prop.OnMousesCatch += () => wire.To(OnMousesCatch)?.Invoke());
        wire.One<MemoryGame>(prop => prop.OnSequenceEnd += () => wire.To(OnMemoryGameSequenceEnd)?.Invoke());
        wire.All<SmartCube>(prop =>
            prop.OnChainCompleted += chain => wire.To(OnSmartCubeChainCompleted)?.Invoke(chain)
        );
        wire.All<PianoKey>(prop => prop.OnKeyPressed += key => wire.To(OnPianoKeyPressed)?.Invoke(key));
        wire.One<ComputerLogic>(prop => prop.OnComputerSleep += () => wire.To(OnComputerSleep)?.Invoke());
        wire.One<ComputerLogic>(prop => prop.OnComputerWakeUp += () => wire.To(OnComputerWakeUp)?.Invoke());
        wire.One<ComputerLogic>(prop => prop.OnComputerUnblock += () => wire.To(OnComputerUnblock)?.Invoke());
        // Both relays of the dino game ask for inactive objects too, so that a game whose object
        // is off at scene entry is already wired when it starts. Keep the two alike, or a listener
        // could hear a start and never its end.
        wire.One<DinoGameLogic>(
            prop => prop.OnGameStart += () => wire.To(OnDinoGameStart)?.Invoke(),
            inactiveToo: true
        );
        wire.One<DinoGameLogic>(
            prop => prop.OnGameEnd += score => wire.To(OnDinoGameEnd)?.Invoke(score),
            inactiveToo: true
        );
    }
}
