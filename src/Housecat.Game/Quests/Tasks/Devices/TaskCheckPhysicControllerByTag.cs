namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the tagged button is pressed.</summary>
public sealed class TaskCheckPhysicControllerByTag : ControlStateTask
{
    internal Type _pressButtonTag;

    protected override Type ControlTag => _pressButtonTag;
}
