namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    private void InitHouse(PropWiring wire) { }
}
