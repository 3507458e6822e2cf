/*
 * Trades an object's local scale for the dimensions of the collider chosen by colliderType.
 * Execute goes from scale to collider and ExecuteBack the other way; both stop without a change
 * when FindCollider returns null.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

public enum ColliderType
{
    Box = 0,
    Capsule = 1,
    Sphere = 2,
}

/// <summary>Moves an object's scale into its unit-sized collider, and back.</summary>
public sealed class ScaleToColliderSize : Component
{
    internal ColliderType colliderType;

    public void Execute()
    {
        if (FindCollider() is not { } collider)
            return;

        Resize(collider, Transform.LocalScale);
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>
    /// Reverses Resize, so the scale is read from the collider before that is set back to unit
    /// size. A capsule or sphere can't give back unequal widths: a capsule made from scale (2, 3,
    /// 1) has height 6 and radius 1, and returns (2, 3, 2).
    /// </summary>
    public void ExecuteBack()
    {
        if (FindCollider() is not { } collider)
            return;

        Transform.LocalScale = collider switch
        {
            CapsuleCollider capsule => new(2f * capsule.Radius, capsule.Height / 2f, 2f * capsule.Radius),
            SphereCollider sphere => new(2f * sphere.Radius),
            _ => ((BoxCollider)collider).Size,
        };
        Resize(collider, Vector3.One);
    }

    /// <summary>
    /// Round shapes take the larger of the horizontal scales, and a sphere the largest of all
    /// three, so the collider is not narrower than the scale asked for.
    /// </summary>
    private static void Resize(Collider collider, Vector3 scale)
    {
        var width = MathF.Max(scale.X, scale.Z);
        if (collider is BoxCollider box)
            box.Size = scale;
        else if (collider is CapsuleCollider capsule)
            (capsule.Height, capsule.Radius) = (2f * scale.Y, width / 2f);
        else if (collider is SphereCollider sphere)
            sphere.Radius = MathF.Max(width, scale.Y) / 2f;
    }

    private Collider? FindCollider()
    {
        Collider? collider = colliderType switch
        {
            ColliderType.Box => Get<BoxCollider>(),
            ColliderType.Capsule => Get<CapsuleCollider>(),
            _ => Get<SphereCollider>(),
        };
        if (collider is null)
            Log.Info($"{SceneObject.Name} have no {colliderType}Collider!");
        return collider;
    }
}
