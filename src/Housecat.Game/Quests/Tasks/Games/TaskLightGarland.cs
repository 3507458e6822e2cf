using Housecat.Game.Props.Lamps;
using Housecat.Game.Quests.Tasks.Devices;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when the garland's switch is turned on.</summary>
public sealed class TaskLightGarland : ControlStateTask
{
    internal Type _typeTag;

    private GarlandLogic? _garland;

    protected override Type ControlTag => _typeTag;

    /// <summary>Its switch springs back, and the next press would put it out.</summary>
    protected override bool IsDoneAlready => _garland is { IsLit: true };

    public override void Init()
    {
        base.Init();
        _garland = Scene.Find<GarlandLogic>();
    }
}
