using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Rendering;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Services;
using Housecat.Game.Application.Updates;
using Housecat.Game.Events;
using Housecat.Game.Offers;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Quests.Experience;
using Housecat.Game.Quests.Money;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.Story;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Startup;

/// <summary>
/// Creates the services that live for the whole run, and starts them. Both orders matter: services subscribe to scene
/// loads as they start, and hear of every load in that order.
/// </summary>
[ExecutionOrder(AfterTheServices)]
public sealed class GlobalInstaller : Installer
{
    private const int AfterTheServices = 100_000;

    /// <summary>Content's chance to set a service up before it is injected.</summary>
    internal Action<Component>? _configure;

    private readonly List<Component> _services = [];

    public override void InstallBindings()
    {
        Create<HeadsetModelService>();
        Create<SceneLoadingService>();
        Create<SaveLoadProgressService>();
        Create<RewardsCounterService>();
        Create<EnvironmentEventCollector>();
        Create<DistanceCheckSystem>();
        Create<TransitionService>();
        Create<AdsService>();
        Create<QuestSystem>();
        Create<AudioEventSystem>();
        Create<TransactionDummyRepoService>();
        Create<HapticService>();
        Create<SpeedometerSystem>();
        Create<LiquidSystem>();
        Create<PersistentUpdateService>();
        Create<PhysicsRunner>();
        Create<RoutinesRunner>();
        Create<Diagnostic>();
        Create<GlobalRenderingManager>();
        Create<SkinnedBaker>();
    }

    protected override void OnWake()
    {
        // Services ask for each other in circles, so all are bound before the first is injected.
        foreach (var service in _services)
            service.Transform.SetParent(Transform);

        Start<HeadsetModelService>();
        Start<SceneLoadingService>();
        Start<SaveLoadProgressService>();
        Start<RewardsCounterService>();
        Start<EnvironmentEventCollector>();
        Start<DistanceCheckSystem>();
        Start<TransactionDummyRepoService>();
        Start<QuestSystem>();
        Start<AudioEventSystem>();
        Start<TransitionService>();
        Start<SpeedometerSystem>();
        Start<LiquidSystem>();
        Start<PersistentUpdateService>();
        Start<PhysicsRunner>();
        Start<GlobalRenderingManager>();
        Start<SkinnedBaker>();
        Start<AdsService>();
    }

    private void Create<T>()
        where T : Component, new()
    {
        var service = new SceneObject(typeof(T).Name).Add<T>();
        _configure?.Invoke(service);
        _services.Add(Container.Bind(service));
    }

    private void Start<T>()
        where T : class, IGlobalInitializable => Container.Resolve<T>().OnInitialize();
}
