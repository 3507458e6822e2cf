using Housecat.Engine.Injection;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.Anatomy.Brain;

/// <summary>Fills one actor's own container. It sits beside the brain and an <see cref="InjectionScope"/>.</summary>
public sealed class ActorInitializer : Installer
{
    /// <summary>The actor's action sets, in the order in which the brain runs them.</summary>
    internal ActionsSetConfigurator[] configurators = [];

    public override void InstallBindings()
    {
        var worldStates = Container.Bind(new ActorWorldStates());
        foreach (var module in GetAllInChildren<ActorModule>())
        {
            module.Bind(Container);
            if (module is IStateDataProvider provider)
                worldStates.AddProvider(provider);
        }

        foreach (var sensor in GetAllInChildren<ActorBaseSensor>())
            worldStates.AddProvider(Container.Bind(sensor));

        foreach (var configurator in configurators)
            if (configurator.SceneObject.IsActiveSelf)
                configurator.Configure(Container, worldStates);

        Container.Bind(Require<ActorAI>());
    }
}
