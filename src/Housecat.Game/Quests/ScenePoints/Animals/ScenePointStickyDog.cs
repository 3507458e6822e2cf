using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Dog.Splashes;

namespace Housecat.Game.Quests.ScenePoints.Animals;

/// <summary>Keeps juice on the dog's coat, until he has uncovered the drain.</summary>
public sealed class ScenePointStickyDog : TargetsScenePoint<DogSplashModule>
{
    protected override IEnumerable<DogSplashModule?> FindTargets() => [Scene.Find<DogSplashModule>()];

    protected override void Change(DogSplashModule target)
    {
        if (target.IsCanalizationOpen)
            return;
        target.SplashFull(isJam: true);
        // It was squirted long ago, and has nothing to shake off now.
        target.GetInParent<ActorAI>()!.GetModule<DogSplashSensor>()!.ResetSensor();
    }
}
