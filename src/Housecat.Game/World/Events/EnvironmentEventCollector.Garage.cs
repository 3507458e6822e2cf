namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    private void InitGarage(PropWiring wire) { }
}
