/*
 * Holds the shocked state of one actor, switched by the Shocker through SetShockOn and
 * SetShockOff. A switch shows or hides the skeleton and tints the body at once, while
 * OnPhysicsStep shakes the bones for as long as the state lasts. The knockout is a separate call
 * and does not depend on that state.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Props.Pranks.Shocks;

/// <summary>Shows a shock on a character: the bones flash through a blackened, shaking body.</summary>
public sealed class ShockerController : ActorModule
{
    /// <summary>
    /// Random vectors no longer than this become zero, as normalising them would divide by almost
    /// nothing.
    /// </summary>
    private const float ShortestDirection = 0.00001f;

    private static readonly ShaderProperty TopColour = "_TopColor";

    internal Renderer _skeletonRenderer;

    /// <summary>Left empty, it takes those on and under its object.</summary>
    internal Renderer[] _bodyRenderers = [];

    /// <summary>The push that each bone gets in every physics step.</summary>
    [SetByContent]
    internal float _shockImpulse = 1;
    internal float _shockEndImpulse = 1;
    /// <summary>
    /// When true, the push ignores mass and moves light and heavy bones alike; otherwise heavier
    /// bones move less.
    /// </summary>
    internal bool _useVelocityChange;

    private ActorRagdoll _ragdoll;

    public bool IsShocked { get; private set; }
    public Renderer SkeletonRenderer => _skeletonRenderer;

    public void Construct(ActorRagdoll ragdoll) => _ragdoll = ragdoll;

    public void SetShockOn() => SetShocked(true);

    public void SetShockOff() => SetShocked(false);

    public void TryKnockout(Vector3 point, Vector3 direction)
    {
        // Someone already down is not thrown again. The direction should be of unit length, so
        // that _shockEndImpulse alone sets the strength.
        if (!_ragdoll.IsFallen)
            _ragdoll.ForceFall(point, direction * _shockEndImpulse);
    }

    protected override void OnWake()
    {
        if (_bodyRenderers.Length == 0)
            _bodyRenderers = GetAllInChildren<Renderer>();
    }

    protected override void OnPhysicsStep()
    {
        if (!IsShocked)
            return;
        foreach (var bone in _ragdoll.RagdollMixer.Bones)
            bone.Body.AddForce(
                RandomVector(_shockImpulse),
                _useVelocityChange ? ForceMode.VelocityChange : ForceMode.Impulse
            );
    }

    private Vector3 RandomVector(float magnitude)
    {
        // Spreads the values about zero: 0.5, 0.5 and 1 become 0, 0 and 1, a push of full
        // magnitude along Z.
        var vector = new Vector3(Random.Value, Random.Value, Random.Value) * 2 - Vector3.One;
        return vector.Length() > ShortestDirection ? Vector3.Normalize(vector) * magnitude : Vector3.Zero;
    }

    private void SetShocked(bool isShocked)
    {
        // Repeated calls stop here, so the renderers are touched only on a real change.
        if (isShocked == IsShocked)
            return;

        IsShocked = isShocked;
        _skeletonRenderer.SceneObject.SetActive(isShocked);
        // The end of a shock sets white, not whatever colour the property held before.
        foreach (var renderer in _bodyRenderers)
            renderer.Properties.SetColour(TopColour, isShocked ? Colour.Black : Colour.White);
    }
}
