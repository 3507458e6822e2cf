/*
 * After the base class's delay, state 1 has the dog's splash module open the drain; during a load
 * the boxes' animator is also run forward.
 */
using Housecat.Game.Characters.Dog.Splashes;

namespace Housecat.Game.Quests.ScenePoints.Locks;

/// <summary>In state 1 the dog has knocked the boxes off the drain.</summary>
public sealed class ScenePointOpenCanalization : DelayedScenePoint
{
    private DogSplashModule? _splashModule;

    public override void Init() => _splashModule = Scene.Find<DogSplashModule>();

    protected override void Apply()
    {
        Log.Info($"{nameof(ScenePointOpenCanalization)}: StateIndex {StateIndex}");
        if (StateIndex != 1)
            return;
        Log.Info($"{nameof(ScenePointOpenCanalization)}: Open canalization {_splashModule is null}");
        if (_splashModule is null)
            return;

        _splashModule.OpenCanalization(ignoreChecks: false);
        // Must follow the opening: it moves the animator 10 seconds on, past what that call has
        // just started.
        SkipIfRestoring(_splashModule._boxesAnimator);
    }
}
