using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.Doors;

/// <summary>A door that bursts into its parts at one good blow of the hammer, and at nothing else.</summary>
public sealed class KitchenDestroyableDoor : Behaviour
{
    internal Rigidbody[] parts = [];

    /// <summary>Newton seconds.</summary>
    internal float detectHitForce = 1f;

    [SetByContent]
    internal float killRadius = 1f;

    /// <summary>Newtons, for one step.</summary>
    [SetByContent]
    internal float killForce = 1f;

    /// <summary>Metres along its forward axis from the blow to the point that the parts fly from.</summary>
    [SetByContent]
    internal float hitOffset = 0.1f;

    internal float scaleDownDuration = 1f;
    internal float scaleDownDelay = 1f;

    private bool isKilled;

    public event Action? OnDoorKilled;

    protected override void OnWake() => EnablePartColliders(false);

    protected override void OnCollisionEnter(Collision collision)
    {
        var isHammer = collision.SceneObject.GetInParent<KitchenHummer>() is not null;
        if (!isKilled && isHammer && collision.Impulse.Length() >= detectHitForce)
            Kill(Vector3.Approximately(collision.Point, Vector3.Zero) ? Transform.Position : collision.Point);
    }

    private void Kill(Vector3 point)
    {
        EnablePartColliders(true);
        isKilled = true;
        OnDoorKilled?.Invoke();
        foreach (var part in parts)
        {
            part.IsKinematic = false;
            part.AddExplosionForce(killForce, point + Transform.Forward * hitOffset, killRadius);
        }

        Tweens.ShrinkAway(parts, scaleDownDelay, scaleDownDuration).For(this);
    }

    private void EnablePartColliders(bool isEnabled)
    {
        foreach (var part in parts)
            part.Require<Collider>().Enabled = isEnabled;
    }
}
