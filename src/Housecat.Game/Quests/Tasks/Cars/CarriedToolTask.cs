using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.Tasks.Cars;

/// <summary>Shows where the tagged tool goes for as long as the cat holds it.</summary>
public abstract class CarriedToolTask<TTag> : QuestTask
    where TTag : Component
{
    private readonly GrabHolograms _holograms = new();

    public override void Init()
    {
        base.Init();
        _holograms.Track(Scene.FindAll<TTag>(includeInactive: true).Take(1));
    }

    protected override void ActivateTask() => _holograms.Listen();

    protected override void DeactivateTask() => _holograms.StopListening();
}
