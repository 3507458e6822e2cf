using Housecat.Game.Mechanisms.Tools;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnDartInTarget;

    private void InitGarage(PropWiring wire)
    {
        wire.One<NailArea>(prop => prop.NailGotInTarget += () => wire.To(OnDartInTarget)?.Invoke());
    }
}
