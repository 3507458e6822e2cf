namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    private void InitOutside(PropWiring wire) { }
}
