namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the tagged control is in a state of one's choice.</summary>
public sealed class TaskChangeControllerState : ControlStateTask
{
    internal Type _typeTag;
    internal int completeState = 1;

    protected override Type ControlTag => _typeTag;

    protected override int WantedState => completeState;
}
