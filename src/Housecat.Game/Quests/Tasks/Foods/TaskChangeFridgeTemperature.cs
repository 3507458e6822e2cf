/*
 * Tests each temperature the collector reports against an upper limit, which itself is enough.
 */
namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Ends when the thermostat is turned down far enough.</summary>
public sealed class TaskChangeFridgeTemperature : QuestTask
{
    internal float temperatureToComplete = -19f;

    protected override void ActivateTask() => _environmentEventCollector.OnFridgeTemperatureUpdated += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnFridgeTemperatureUpdated -= Check;

    /// <summary>
    /// With the default, -18.5 goes on, while -19 and -20 end the task.
    /// </summary>
    private void Check(float temperature) => EndIf(temperature <= temperatureToComplete);
}
