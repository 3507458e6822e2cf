using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Swiping;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat has swiped at the actor's legs or clothes.</summary>
public sealed class CatSwipeSensor : BaseSensorWithTimeout
{
    /// <summary>Metres beside the paw at which it still stirs the cloth.</summary>
    private const float Waft = 0.15f;

    private static readonly LayerMask Bodies = LayerMask.Of(
        GameLayers.Character,
        GameLayers.CharacterSurface,
        GameLayers.Trim
    );

    private readonly List<Collider> _struck = [];
    private PawHitHandler[] _paws = [];
    private ActorAI _self;

    public void Construct(ActorAI self) => _self = self;

    protected override void OnStart()
    {
        _paws = Scene.FindAll<PawHitHandler>();
        foreach (var paw in _paws)
            paw.OnSwipe += Feel;
    }

    protected override void OnDestroy()
    {
        foreach (var paw in _paws)
            paw.OnSwipe -= Feel;
    }

    private void Feel(Vector3 at, float radius)
    {
        Physics.OverlapSphere(at, radius + Waft, _struck, Bodies, QueryTriggers.Ignore);
        if (_struck.Exists(part => part.GetInParent<ActorAI>() == _self))
            ActivateSensor();
    }
}
