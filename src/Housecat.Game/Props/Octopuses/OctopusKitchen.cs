using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Octopuses;

/// <summary>An octopus that is unseen until each of its sockets holds a piece, and then takes their place.</summary>
public sealed class OctopusKitchen : Behaviour
{
    internal List<RigidbodyAttacher> octopusAttachers = [];
    internal List<Renderer> mainRenderers = [];
    internal CollisionExcluder collisionExcluder;
    internal ParticleSystem _puff;

    // Metres and seconds.
    private const float LeapHeight = 0.2f;
    private const float LeapTime = 0.8f;

    private Collider[] colliders = [];
    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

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
        animator.IdleAnimation = OctopusAnimator.AnimationTrigger.Kitchen;
        animator.DefaultAnimationTrigger();
        SetWhole(true);
        FaceCat();
        LeapUp();
    }

    /// <summary>Its face is at its back side.</summary>
    private void FaceCat()
    {
        if (Graphics.MainCamera is { } camera)
            Transform.Rotation = Quaternion.LookRotation((Transform.Position - camera.Transform.Position).WithY(0f));
    }

    /// <summary>Out of a puff, for joy.</summary>
    private void LeapUp()
    {
        _puff.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.OctopusFallStrong, SceneObject);
        Transform.LocalScale = new(0.1f);
        Transform.TweenScale(1f, LeapTime).Eased(Ease.OutElastic);
        Transform.TweenJump(Transform.Position, LeapHeight, jumps: 2, LeapTime);
    }

    private void SetWhole(bool isWhole)
    {
        foreach (var part in mainRenderers.Concat<Component>(colliders))
            part.Enabled = isWhole;
    }
}
