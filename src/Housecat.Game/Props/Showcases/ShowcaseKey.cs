/*
 * Lets the key pass through a set of colliders while it is attached, and collide with them again
 * once it is detached. The attacher's two events drive this, and they are heard only while the key
 * is enabled.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Locks;

namespace Housecat.Game.Props.Showcases;

/// <summary>A key that turns in a <see cref="KeyLock"/>.</summary>
public sealed class ShowcaseKey : Behaviour
{
    internal Transform moveablePart;

    /// <summary>
    /// What the key passes through while it is seated. Needs a <see cref="CollisionExcluder"/> beside it.
    /// </summary>
    internal Collider[] attachIgnoreColliders = [];

    public Transform MoveablePart => moveablePart;

    /// <summary>
    /// Looked up at first use and then kept, so OnEnable can rely on it without any earlier set-up.
    /// </summary>
    private ArticulationAttacher Attacher => field ??= Require<ArticulationAttacher>();

    [Uncalled]
    public void ResetMoveablePartTransform(float duration) =>
        moveablePart.TweenLocalRotation(Quaternion.Identity, duration);

    protected override void OnEnable()
    {
        Attacher.OnKeyAttached += Exclude;
        Attacher.OnKeyDetached += Include;
    }

    protected override void OnDisable()
    {
        Attacher.OnKeyAttached -= Exclude;
        Attacher.OnKeyDetached -= Include;
    }

    /// <summary>
    /// Without an excluder the call is skipped, and attaching changes no collisions here.
    /// </summary>
    private void Exclude(ArticulationAttacher holder) =>
        Get<CollisionExcluder>()?.UpdateDynamicCollidersIgnore(attachIgnoreColliders, true);

    private void Include(ArticulationAttacher holder) =>
        Get<CollisionExcluder>()?.UpdateDynamicCollidersIgnore(attachIgnoreColliders, false);
}
