/*
 * Bakes the object's local scale into a box or capsule collider beside it, then resets the scale
 * to one.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Moves an object's scale into its collider.</summary>
public sealed class MegaScaleCopier : Component
{
    /// <summary>
    /// The right side is read in full before either assignment, so the box gets the old scale, not
    /// the reset one.
    /// </summary>
    public void CopyToBoxCollider() =>
        (Require<BoxCollider>().Size, Transform.LocalScale) = (Transform.LocalScale, Vector3.One);

    public void CopyToCapsuleCollider()
    {
        var capsule = Require<CapsuleCollider>();
        capsule.Height *= Transform.LocalScale.Y;
        capsule.Radius *= Transform.LocalScale.X;
        Transform.LocalScale = Vector3.One;
    }
}
