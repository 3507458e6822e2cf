using Housecat.Game.Quests.Tasks.Devices;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when the garland's switch is turned on.</summary>
public sealed class TaskLightGarland : ControlStateTask
{
    internal Type _typeTag;

    protected override Type ControlTag => _typeTag;
}
