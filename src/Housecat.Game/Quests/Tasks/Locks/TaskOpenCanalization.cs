using Housecat.Game.Characters.Dog.Splashes;

namespace Housecat.Game.Quests.Tasks.Locks;

/// <summary>Ends when the dog knocks the boxes off the drain, or at once if it already has.</summary>
public sealed class TaskOpenCanalization : QuestTask
{
    private DogSplashModule? _splashModule;

    public override void Init()
    {
        base.Init();
        _splashModule = Scene.Find<DogSplashModule>();
    }

    protected override void ActivateTask()
    {
        _splashModule?.OnCanalizationOpened += ActionTaskEnd;
        // Not from inside the start of the phase, which is still handing out its tasks.
        if (_splashModule is { IsCanalizationOpen: true })
            After(0, ActionTaskEnd);
    }

    protected override void DeactivateTask() => _splashModule?.OnCanalizationOpened -= ActionTaskEnd;
}
