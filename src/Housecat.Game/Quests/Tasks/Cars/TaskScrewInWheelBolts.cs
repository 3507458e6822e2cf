/*
 * Ends on the collector's bolts-screwed-in event and not on a tightness value; the axle found in
 * Init only feeds the progress.
 */
using Housecat.Game.Props.Cars.Tyres;

namespace Housecat.Game.Quests.Tasks.Cars;

public sealed class TaskScrewInWheelBolts : QuestTask
{
    private WheelAxleLogic? _axle;

    /// <summary>
    /// Null when the axle is absent or destroyed.
    /// </summary>
    public override float? Progress => _axle is { IsDestroyed: false } axle ? axle.Tightness : null;

    public override void Init()
    {
        base.Init();
        _axle = Scene.Find<WheelAxleLogic>();
    }

    protected override void ActivateTask() => _environmentEventCollector.OnWheelBoltsScrewedIn += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnWheelBoltsScrewedIn -= ActionTaskEnd;
}
