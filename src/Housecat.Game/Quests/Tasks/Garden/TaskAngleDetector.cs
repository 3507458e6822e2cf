/*
 * Passes detectors that report switching on to the base's scan of tagged objects. Reports of
 * switching off are dropped, so going on, off and on again gives two scans.
 */
using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Counts the times that a tagged angle detector switches on.</summary>
public sealed class TaskAngleDetector : ListScanTask
{
    internal Type[] _types = [];

    protected override Type[] Tags => _types;

    protected override void ActivateTask() => _environmentEventCollector.OnAngleDetector += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnAngleDetector -= Check;

    private void Check(AngleDetector detector, bool isOn)
    {
        if (isOn)
            Scan(detector.SceneObject);
    }
}
