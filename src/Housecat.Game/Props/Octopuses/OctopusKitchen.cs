/*
 * Swaps a set of attached pieces for one whole octopus. OnStart collects the colliders and turns
 * them and the renderers off; each attachment then runs TakePiece, which settles that piece and
 * returns until the last socket is filled. With three sockets, the first two calls stop at the
 * check and the third makes the swap.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Octopuses;

/// <summary>An octopus that is unseen until each of its sockets holds a piece, and then takes their place.</summary>
public sealed class OctopusKitchen : Behaviour
{
    internal List<RigidbodyAttacher> octopusAttachers = [];
    internal List<Renderer> mainRenderers = [];
    internal CollisionExcluder collisionExcluder;

    private Collider[] colliders = [];

    protected override void OnStart()
    {
        colliders = GetAllInChildren<Collider>(includeInactive: true);
        SetWhole(false);
    }

    protected override void OnEnable() => octopusAttachers.ForEach(socket => socket.OnChildAttachedRb += TakePiece);

    protected override void OnDisable() => octopusAttachers.ForEach(socket => socket.OnChildAttachedRb -= TakePiece);

    private void TakePiece(RigidbodyAttacher piece)
    {
        collisionExcluder.UpdateDynamicCollidersIgnore(piece.GetAllInChildren<Collider>(), ignore: true);
        piece.Require<SurfaceMarker>().SurfaceType = SurfaceType.Static;
        if (!octopusAttachers.TrueForAll(socket => socket.IsKeyAttached))
            return;

        foreach (var socket in octopusAttachers)
        {
            socket.CurrentKey?.SceneObject.SetActive(false);
            socket.SceneObject.SetActive(false);
        }
        var animator = Require<OctopusAnimator>();
        // Stored as well as triggered, so that later calls of DefaultAnimationTrigger return to
        // this pose too.
        animator.IdleAnimation = OctopusAnimator.AnimationTrigger.Kitchen;
        animator.DefaultAnimationTrigger();
        SetWhole(true);
    }

    /// <summary>
    /// Switches components and not the object, which stays active and so keeps its socket
    /// subscriptions while unseen.
    /// </summary>
    private void SetWhole(bool isWhole)
    {
        foreach (var part in mainRenderers.Concat<Component>(colliders))
            part.Enabled = isWhole;
    }
}
