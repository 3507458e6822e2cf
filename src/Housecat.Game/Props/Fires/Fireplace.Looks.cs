/*
 * Prepares the fireplace's materials and holds the steps that change its look. On waking it shows
 * the untouched heap and gives each group of renderers one private copy of its material, with
 * progress at zero. From then on, a single tween on a copy changes its whole group. The heap has
 * three sets of visuals, and ShowOnly keeps them from overlapping.
 */
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Fires;

// The heap before, during and after its fire. Every material shows how far it has come in "_Progress".
public sealed partial class Fireplace
{
    private static readonly ShaderProperty Progress = "_Progress";

    /// <summary>Shown while it burns.</summary>
    public SceneObject[] ObjectsToActivate = [];
    public MeshRenderer[] FireRenderers = [];
    public MeshRenderer[] PlanksRenderers = [];
    public MeshRenderer[] StaticPlanksRenderers = [];

    /// <summary>What crumbles away once the fire is out.</summary>
    public MeshRenderer[] DissolveRenderers = [];
    public Animator AnimatorStart;
    public Animator AnimatorStop;
    public Material FireMaterial;
    public Material PlanksMaterial;
    public Material PlanksStaticMaterial;
    public Material DissolveMaterial;

    internal ParticleSystem garbageSmokeFx;
    internal ParticleSystem burnedSmokeFx;
    internal SceneObject garbageStaticVisualsStart;
    internal SceneObject garbageStaticVisualsEnd;
    internal SceneObject garbageDynamicVisuals;

    private Material _material;
    private Material _materialPlanks;
    private Material _materialPlanksStatic;
    private Material _materialDissolve;

    protected override void OnWake()
    {
        ShowOnly(garbageStaticVisualsStart);
        // The field and the renderers must hold the same copy, or a later change through the field
        // would not show.
        Dress(FireRenderers, _material = Unburnt(FireMaterial));
        Dress(PlanksRenderers, _materialPlanks = Unburnt(PlanksMaterial));
        Dress(StaticPlanksRenderers, _materialPlanksStatic = Unburnt(PlanksStaticMaterial));
        // Made ready but not put on DissolveRenderers here, so they wake with the material they
        // already have.
        _materialDissolve = Unburnt(DissolveMaterial);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // A heap that has been used does not smoke again when its object is enabled once more.
        if (!_used)
            garbageSmokeFx.Play();
    }

    private static Material Unburnt(Material source)
    {
        // Works on a copy, so that burning leaves the source material, and other fireplaces that
        // use it, unchanged.
        var copy = source.Clone();
        copy.SetFloat(Progress, 0f);
        return copy;
    }

    private static void Dress(MeshRenderer[] renderers, Material material)
    {
        foreach (var renderer in renderers)
            renderer.SharedMaterial = material;
    }

    /// <summary>
    /// Runs progress from its present value up to 1 and returns the tween, so that a caller can
    /// chain what follows.
    /// </summary>
    private Tween Complete(Material material, float duration) =>
        Tweens.ToFloat(material, Progress, 1f, duration).For(this);

    private void ShowFlames(bool areShown)
    {
        foreach (var thing in ObjectsToActivate)
            thing.SetActive(areShown);
    }

    private void ShowAshes()
    {
        // Hides the crumbled pieces one by one, as they are not covered by the three sets that
        // ShowOnly switches.
        foreach (var renderer in DissolveRenderers)
            renderer.SceneObject.SetActive(false);
        ShowOnly(garbageStaticVisualsEnd);
    }

    /// <summary>
    /// Switches every set, not just the one wanted, so it works from whichever state the heap is
    /// in. An object outside the three would leave them all hidden.
    /// </summary>
    private void ShowOnly(SceneObject shown)
    {
        foreach (
            var visuals in (ReadOnlySpan<SceneObject>)
                [garbageStaticVisualsStart, garbageDynamicVisuals, garbageStaticVisualsEnd]
        )
            visuals.SetActive(visuals == shown);
    }
}
