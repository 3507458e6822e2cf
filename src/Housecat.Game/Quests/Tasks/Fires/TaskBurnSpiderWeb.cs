using Housecat.Game.Props.Fires;

namespace Housecat.Game.Quests.Tasks.Fires;

/// <summary>Ends when every web that the scene began with has been burnt.</summary>
public sealed class TaskBurnSpiderWeb : QuestTask
{
    private SpiderWeb[] spiderWebs = [];

    public override void Init()
    {
        base.Init();
        spiderWebs = Scene.FindAll<SpiderWeb>();
        SubTaskCount = spiderWebs.Length;
    }

    protected override void ActivateTask() => Array.ForEach(spiderWebs, web => web.OnKill += CountOne);

    protected override void DeactivateTask() => Array.ForEach(spiderWebs, web => web.OnKill -= CountOne);
}
