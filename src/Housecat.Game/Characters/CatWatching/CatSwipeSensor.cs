using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Swiping;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Props.Claws;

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

    /// <summary>Seconds after which a swipe is forgotten, if no other has followed.</summary>
    private const float Memory = 6f;

    /// <summary>How many swipes in a row it takes.</summary>
    internal int _patience = 1;

    /// <summary>Whether claws that are only held there count as well.</summary>
    internal bool _feelsClaws;

    private readonly List<Collider> _struck = [];
    private PawHitHandler[] _paws = [];
    private ClawsOnPeople? _claws;
    private ActorAI _self;
    private int _inARow;

    /// <summary>When it last happened.</summary>
    public float SwipedAt { get; private set; }

    public void Construct(ActorAI self) => _self = self;

    protected override void OnStart()
    {
        if (_feelsClaws)
            _claws = new(Scene);
        _paws = Scene.FindAll<PawHitHandler>();
        foreach (var paw in _paws)
            paw.OnSwipe += Feel;
    }

    protected override void OnDestroy()
    {
        foreach (var paw in _paws)
            paw.OnSwipe -= Feel;
    }

    protected override void OnFrame()
    {
        if (_claws is not null && _claws.AreIn(_self))
            ActivateSensor();
    }

    private void Feel(Vector3 at, float radius)
    {
        Physics.OverlapSphere(at, radius + Waft, _struck, Bodies, QueryTriggers.Ignore);
        if (!_struck.Exists(part => part.GetInParent<ActorAI>() == _self))
            return;

        _inARow = Time.Now < SwipedAt + Memory ? _inARow + 1 : 1;
        SwipedAt = Time.Now;
        if (_inARow < _patience)
            return;

        _inARow = 0;
        ActivateSensor();
    }
}
