/*
 * Listens for splashes through the shared event collector while enabled, and turns the stain on
 * when one of the splashed colliders belongs to this object; nothing here turns it off again.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Events;

namespace Housecat.Game.Props.Eggs;

/// <summary>Shows the stain on its own object as soon as an egg has splashed that.</summary>
public sealed class EggStain : Behaviour
{
    internal SceneObject _stain;

    private EnvironmentEventCollector _environmentEventCollector;

    public void Construct(EnvironmentEventCollector environmentEventCollector) =>
        _environmentEventCollector = environmentEventCollector;

    protected override void OnEnable() => _environmentEventCollector.OnButcherEggCollidersHitted += Check;

    protected override void OnDisable() => _environmentEventCollector.OnButcherEggCollidersHitted -= Check;

    private void Check(Collider[] splashed)
    {
        // Only a collider on this very object counts, not one on a child. An empty splash matches
        // nothing.
        if (Array.Exists(splashed, collider => collider.SceneObject == SceneObject))
            _stain.SetActive(true);
    }
}
