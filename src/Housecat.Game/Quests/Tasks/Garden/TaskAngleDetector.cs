using Housecat.Engine.Scenes;
using Housecat.Game.Props.Mowers;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts the times that a tagged angle detector switches on.</summary>
public sealed class TaskAngleDetector : ListScanTask
{
    internal Type[] _types = [];

    private List<SceneObject> _detectors = [];

    public override void Init()
    {
        base.Init();
        _detectors = Utilities.FindObjectsByTag(_types, includeInactive: true);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnAngleDetector += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnAngleDetector -= Check;

    private void Check(AngleDetector detector, bool isOn)
    {
        if (isOn)
            Scan(_detectors, detector.SceneObject);
    }
}
