/*
 * Lets a quest test drive a task by hand: activation subscribes a counter to an event that Do
 * raises, so a subscription left over from an earlier visit shows up as a double count.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Tests.Quests;

/// <summary>A task that counts when the test says so, once for every subscription it holds.</summary>
internal sealed class HandTask : QuestTask
{
    public bool EndsAtOnce;

    private event Action? Deed;

    public static HandTask Under(SceneObject parent, string name, int count = 1, int money = 0) =>
        new SceneObject(name, parent).Add(
            new HandTask
            {
                TaskName = name,
                SubTaskCount = count,
                MoneyAward = money,
            }
        );

    public void Do() => Deed?.Invoke();

    protected override void ActivateTask()
    {
        Deed += CountOne;
        // Ends the task inside its own activation, before any call of Do.
        if (EndsAtOnce)
            ActionTaskEnd();
    }

    protected override void DeactivateTask() => Deed -= CountOne;
}
