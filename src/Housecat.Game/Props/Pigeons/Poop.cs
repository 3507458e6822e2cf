/*
 * Gives a pooled dropping its life from shot to disappearance. Init must run at each reuse, after
 * the dropping has been placed, because it takes the current position as the start of the shot. It
 * also restores the size and starts the timed shrinking, while OnCollisionEnter reports at most
 * one hit per Init through the static PoopHit event.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Props.Pigeons;

/// <summary>A dropping, which reports the first character it hits and shrinks away after a while.</summary>
public sealed class Poop : Behaviour
{
    private const float FullScale = 0.01f;

    private static readonly ShaderProperty Offset = "_Offset";

    /// <summary>Its look, modelled a hundred times life size.</summary>
    internal Transform _scaleRoot;
    internal Renderer _renderer;

    // Seconds.
    internal float _destroyTime = 5f;
    internal float _scaleDuration = 0.5f;

    private Vector3 _startPos;
    private bool _wasCollided;
    private Tween? _disableTween;

    /// <summary>Where it was shot from, and where it hit.</summary>
    public static event Action<Vector3, Vector3>? PoopHit
    {
        // The handlers are kept in the current Runtime's state and not in a static field, so they
        // belong to that Runtime.
        add => Heard.PoopHit += value;
        remove => Heard.PoopHit -= value;
    }

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    [Uncalled]
    public Collider Collider => field ??= Require<Collider>();

    private static Listeners Heard => Runtime.Current.State<Listeners>();

    public void Init()
    {
        (_wasCollided, _startPos) = (false, Transform.Position);
        // A dropping reused within its 5.5 s would otherwise be shrunk and switched off by the
        // timer of its previous shot.
        _disableTween?.Kill();
        _scaleRoot.LocalScale = new Vector3(FullScale);
        // Waits 5 s, shrinks for 0.5 s, then deactivates the object. Unscaled time keeps this
        // going when game time is slowed.
        _disableTween = _scaleRoot
            .TweenScale(0f, _scaleDuration)
            .Delayed(_destroyTime)
            .Unscaled()
            .OnComplete(() => SceneObject.SetActive(false));
        foreach (var material in _renderer.SharedMaterials)
            material.SetFloat(Offset, Random.Range(0f, 100f));
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        // Hits on other layers return before the flag is set, so a dropping that bounces off the
        // floor can still report a character.
        if (_wasCollided || collision.Collider.SceneObject.Layer != GameLayers.Character)
            return;
        _wasCollided = true;
        Heard.PoopHit?.Invoke(_startPos, Transform.Position);
    }

    private sealed class Listeners
    {
        public Action<Vector3, Vector3>? PoopHit;
    }
}
