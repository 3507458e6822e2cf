using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.World.Catchers;

/// <summary>Hands a cat that has fallen out of the world to the catcher, once.</summary>
public sealed class FallenCatCatcher : Behaviour
{
    internal ObjectCatcher _catcher;

    private bool _hasCaught;

    protected override void OnTriggerEnter(Collider other)
    {
        if (_hasCaught || other.SceneObject.Layer != GameLayers.LocomotionBody)
            return;

        _hasCaught = true;
        _catcher.CatchLocomotion();
    }
}
