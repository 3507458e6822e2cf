using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Insects;

/// <summary>Provokes its swarm when it is swiped, or struck by something thrown.</summary>
public sealed class BeeHive : Behaviour, IHitInteractable
{
    internal BeeAnimator _swarm;

    /// <summary>Metres a second.</summary>
    internal float _provokingSpeed = 1.5f;

    public void OnHitInteract() => _swarm.Attack();

    protected override void OnCollisionEnter(Collision collision)
    {
        if (
            collision.RelativeVelocity.Length() >= _provokingSpeed
            && collision.SceneObject.Get<SurfaceMarker>()?.SurfaceType == SurfaceType.Dynamic
        )
            _swarm.Attack();
    }
}
