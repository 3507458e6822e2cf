using Housecat.Engine.Scenes;
using Housecat.Game.Props.MouseGames;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when all the toy mice are brought home in time.</summary>
public sealed class TaskMouseGame : QuestTask
{
    private MouseToy[] _mice = [];

    public override void Init()
    {
        base.Init();
        _mice = Scene.FindAll<MouseToy>(includeInactive: true);
    }

    /// <summary>
    /// Their home matters to start with, and whenever the cat brings one; in between, those that are out.
    /// </summary>
    public override bool IsMissing(SceneObject hinted) =>
        hinted.Get<MouseToy>() is { } mouse ? !mouse.IsInHole && !IsBoundForHome() : IsBoundForHome();

    protected override void ActivateTask() => _environmentEventCollector.OnMousesCatch += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnMousesCatch -= ActionTaskEnd;

    private bool IsBoundForHome()
    {
        var isOneOut = false;
        foreach (var mouse in _mice)
        {
            if (mouse.IsCarried)
                return true;
            isOneOut |= !mouse.IsInHole;
        }

        return !isOneOut;
    }
}
