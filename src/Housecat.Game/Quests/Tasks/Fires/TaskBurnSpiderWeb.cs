using Housecat.Game.Props.Fires;

namespace Housecat.Game.Quests.Tasks.Fires;

/// <summary>Ends when every web that the scene began with has been burnt. None that has counted comes back.</summary>
public sealed class TaskBurnSpiderWeb : QuestTask
{
    /// <summary>Where they hung.</summary>
    private readonly HashSet<Vector3> _burnt = [];
    private SpiderWeb[] spiderWebs = [];

    public override void Init()
    {
        base.Init();
        spiderWebs = Scene.FindAll<SpiderWeb>();
        SubTaskCount = spiderWebs.Length;
    }

    public override void StartOver() => _burnt.Clear();

    protected override void ActivateTask()
    {
        // A save tells only how many they were.
        foreach (var web in spiderWebs)
            if (_burnt.Count < SubTaskCompletedCount)
                _burnt.Add(web.Transform.Position);
        foreach (var web in spiderWebs)
        {
            web.OnKill += CountOne;
            if (_burnt.Contains(web.Transform.Position))
                web.SceneObject.SetActive(false);
            else
                web.OnKill += () => _burnt.Add(web.Transform.Position);
        }
    }

    protected override void DeactivateTask() => Array.ForEach(spiderWebs, web => web.OnKill -= CountOne);
}
