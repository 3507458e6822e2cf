using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Insects;

/// <summary>Provokes its swarm when it is swiped, or struck by something thrown.</summary>
public sealed class BeeHive : Behaviour, IHitInteractable
{
    /// <summary>Metres a second.</summary>
    private const float ProvokingSpeed = 1.5f;

    internal BeeAnimator _swarm;

    public void OnHitInteract() => _swarm.Attack();

    protected override void OnCollisionEnter(Collision collision)
    {
        if (
            collision.RelativeVelocity.Length() >= ProvokingSpeed
            && collision.SceneObject.Get<SurfaceMarker>()?.SurfaceType == SurfaceType.Dynamic
        )
            _swarm.Attack();
    }
}
