/*
 * Swaps the whole pane for its shards at a hard enough blow, then dissolves them. OnCollisionEnter
 * judges the blow, Break makes the swap and starts the tween, and Dissolve writes the tween's
 * progress to the materials. Values written there stay, so they are reset both on waking and on
 * being destroyed. Construct has to come before the first break, which plays its sound through the
 * system given there.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Foods;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Breaking;

/// <summary>A pane that any solid blow shatters, though never one of food. The shards dissolve.</summary>
public sealed class GreenhouseGlassLogic : Behaviour
{
    private const float DissolveDelay = 1.5f;
    private const float DissolveSeconds = 1f;

    private static readonly ShaderProperty Emission = "_EmissionColor";
    private static readonly ShaderProperty DissolveAmount = "_DissolveAmount";

    /// <summary>Plays the fall of the shards on its trigger "Break".</summary>
    internal Animator _animator;
    internal Collider _collider;

    /// <summary>Newton seconds.</summary>
    internal float _collisionImpulseThreshold = 0.1f;

    internal SceneObject brokenGlass;
    internal SceneObject staticGlass;
    internal Material[] _materials = [];

    private AudioEventSystem _audioEventSystem;

    public event Action? OnBroken;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>Its task asks for this, but the pane has no highlight.</summary>
    public void ToggleHighlight(bool enable) { }

    protected override void OnWake() => ResetMaterials();

    protected override void OnDestroy() => ResetMaterials();

    /// <summary>
    /// An impulse is mass times change of speed: 0.1 kg stopped from 1 metre a second gives 0.1,
    /// which just reaches the default threshold.
    /// </summary>
    protected override void OnCollisionEnter(Collision collision)
    {
        // One blow can bring several collisions in the same step.
        if (
            _collider.Enabled
            && collision.Impulse.Length() >= _collisionImpulseThreshold
            && collision.SceneObject.Get<Food>() is null
        )
            Break();
    }

    private void Break()
    {
        brokenGlass.SetActive(true);
        staticGlass.SetActive(false);
        OnBroken?.Invoke();
        _audioEventSystem.PlayOnObject(_audioEventSystem.WindowCrash, SceneObject);
        _animator.SetTrigger("Break");
        // This also marks the pane as broken, since OnCollisionEnter ignores blows while the
        // collider is off.
        _collider.Enabled = false;
        // The dissolve runs from 1.5 to 2.5 seconds after the blow, and only then is the object
        // switched off.
        Tweens
            .Progress(DissolveSeconds, Dissolve)
            .Delayed(DissolveDelay)
            .OnComplete(() => SceneObject.SetActive(false))
            .For(this);
    }

    private void Dissolve(float amount)
    {
        foreach (var material in _materials)
            material.SetFloat(DissolveAmount, amount);
    }

    private void ResetMaterials()
    {
        Dissolve(0f);
        foreach (var material in _materials)
            material.SetColour(Emission, Colour.Black);
    }
}
