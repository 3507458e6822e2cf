using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Woodcutting;

/// <summary>A log that splits when the axe strikes it while a paw holds the axe.</summary>
public sealed class LogLogic : Behaviour
{
    internal Breakable _breakable;
    internal SurfaceMarker _axeMarker;

    /// <summary>Newton seconds.</summary>
    internal float _hitImpulseThreshold = 0.1f;

    public void Break()
    {
        if (!_breakable.IsBreaked)
            _breakable.Break();
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        var isHeldAxe = collision.Rigidbody?.Get<SurfaceMarker>() == _axeMarker && _axeMarker.IsGrabbed;
        if (isHeldAxe && collision.Impulse.Length() >= _hitImpulseThreshold)
            Break();
    }
}
