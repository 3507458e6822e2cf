using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Swiping;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Voices;
using Housecat.Game.Props.Claws;
using Housecat.Game.Props.Paints;
using Housecat.Game.Sound;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>
/// Feels each paw, claw and thrown thing that hits the actor. If it doesn't fell him, he jumps and cries out, whatever
/// he is doing.
/// </summary>
public sealed class FeltBlows : ActorModule
{
    /// <summary>Metres beside the paw at which it still stirs the cloth.</summary>
    private const float Waft = 0.15f;

    /// <summary>Metres before the cat's eyes at which it still gets whoever it aims at.</summary>
    private const float Reach = 0.75f;

    // Seconds: one thing may hit several limbs, and claws go on hurting.
    private const float Respite = 0.3f;
    private const float ClawRespite = 0.9f;
    private const float WetRespite = 1.6f;

    private static readonly LayerMask Bodies = LayerMask.Of(
        GameLayers.Character,
        GameLayers.CharacterSurface,
        GameLayers.Trim
    );

    internal JoltSolver _trunk;

    private readonly List<Collider> _struck = [];
    private PawHitHandler[] _paws = [];
    private ClawsOnPeople _claws;
    private ActorAI _self;
    private ActorRagdoll _ragdoll;
    private ActorFace _face;
    private AudioPlayerCharacter _voice;
    private AudioEventSystem _audio;
    private Locomotion _cat;
    private PlayerMovement _catMovement;

    public float JumpedAt { get; private set; } = float.NegativeInfinity;

    /// <summary>By a paw, or by what it has thrown.</summary>
    public event Action? OnHit;

    public bool AreClawsIn => _claws.AreIn(_self);

    public void Construct(
        ActorAI self,
        ActorRagdoll ragdoll,
        ActorFace face,
        AudioPlayerCharacter voice,
        AudioEventSystem audio,
        Locomotion cat,
        PlayerMovement catMovement
    ) =>
        (_self, _ragdoll, _face, _voice, _audio, _cat, _catMovement) = (
            self,
            ragdoll,
            face,
            voice,
            audio,
            cat,
            catMovement
        );

    protected override void OnStart()
    {
        _claws = new(Scene);
        _paws = Scene.FindAll<PawHitHandler>();
        foreach (var paw in _paws)
            paw.OnSwipe += FeelSwipe;
        _ragdoll.OnStruck += FeelThrow;
        _self.GetModule<SplashedBody>()?.OnSplashed += FeelSplash;
    }

    protected override void OnDestroy()
    {
        foreach (var paw in _paws)
            paw.OnSwipe -= FeelSwipe;
        _ragdoll.OnStruck -= FeelThrow;
        _self.GetModule<SplashedBody>()?.OnSplashed -= FeelSplash;
    }

    protected override void OnFrame()
    {
        if (AreClawsIn)
            Jump(_cat.Rig.Head.Position, ClawRespite);
    }

    private void FeelSwipe(Vector3 at, float radius)
    {
        if (!IsIn(at, radius) && !IsAimedAt())
            return;

        _audio.PlayOnObject(_audio.PillowFallLight, _ragdoll.Rig.Pelvis.SceneObject);
        Jump(_cat.Rig.Head.Position, Respite);
        OnHit?.Invoke();
    }

    private void FeelThrow(Vector3 thrownFrom)
    {
        Jump(thrownFrom, Respite);
        OnHit?.Invoke();
    }

    /// <summary>Who gets wet jumps. Whoever is painted blames the cat as well.</summary>
    private void FeelSplash(bool isPaint)
    {
        if (Time.Now < JumpedAt + WetRespite)
            return;
        Jump(_cat.Rig.Head.Position, WetRespite);
        if (isPaint)
            OnHit?.Invoke();
    }

    private bool IsIn(Vector3 at, float radius)
    {
        Physics.OverlapSphere(at, radius + Waft, _struck, Bodies, QueryTriggers.Ignore);
        return _struck.Exists(part => part.GetInParent<ActorAI>() == _self);
    }

    private bool IsAimedAt() =>
        Graphics.MainCamera?.Gaze is { } gaze
        && Physics.SphereCast(
            gaze.Origin,
            Waft,
            gaze.Direction,
            out var hit,
            Reach,
            Bodies | GameLayers.Scenery,
            QueryTriggers.Ignore
        )
        && hit.Collider.GetInParent<ActorAI>() == _self;

    /// <summary>Not with the cat in the arms, which would shake it, nor lying down.</summary>
    private void Jump(Vector3 from, float respite)
    {
        if (Time.Now < JumpedAt + respite || _ragdoll.IsFallen || !_catMovement.Enabled)
            return;

        JumpedAt = Time.Now;
        _trunk.Jolt(_ragdoll.Rig.MovingBody.Position - from);
        _face.Wince();
        _voice.PlayOneShotCharacterSound(_voice.StartSound, _ragdoll.Rig.Head);
    }
}
