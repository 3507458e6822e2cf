using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Application.Physics;

/// <summary>Steps the physics, except just after a load, when the scene is still setting itself up.</summary>
[ExecutionOrder(AfterOtherStepHooks)]
public sealed class PhysicsRunner : Behaviour, IGlobalInitializable
{
    /// <summary>So that a force or a velocity acts in the very step in which it was set.</summary>
    internal const int AfterOtherStepHooks = 1000;

    /// <summary>Real seconds.</summary>
    private const float FreezeTime = 1f;

    private SceneLoadingService _sceneLoadingService;

    public bool IsFrozen { get; private set; }

    public void Construct(SceneLoadingService sceneLoadingService) => _sceneLoadingService = sceneLoadingService;

    public void OnInitialize()
    {
        _sceneLoadingService.OnEndSceneLoading += FreezePhysics;
        Physics.SimulatesAutomatically = false;
    }

    public void FreezePhysics()
    {
        IsFrozen = true;
        After(Wait.RealSeconds(FreezeTime), () => IsFrozen = false);
    }

    protected override void OnPhysicsStep()
    {
        if (!IsFrozen)
            Physics.Simulate(Time.FixedDeltaTime);
    }
}
