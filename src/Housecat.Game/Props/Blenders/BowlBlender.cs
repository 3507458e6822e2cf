using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Blenders;

/// <summary>Sinks the food in the scene's blender area through its blades for as long as it is pressed.</summary>
public abstract partial class BowlBlender : Behaviour, IActivationHandler
{
    public static readonly ShaderProperty ClipPlanePositionProperty = "_ClipPosition";

    private const float LeastPress = 0.001f;

    internal Transform cutBladesCenter;

    /// <summary>Food vanishes below its height.</summary>
    internal Transform cutPlane;

    /// <summary>What sinking food passes through, besides the blender's own colliders.</summary>
    internal Collider[] ignoreInBlendColliders = [];

    /// <summary>Turns a second.</summary>
    [SetByContent]
    internal float cutBladesMaxSpeed = 1f;

    /// <summary>Metres a second.</summary>
    [SetByContent]
    internal float surfacesDownSpeed = 1f;

    /// <summary>The press is never less, and it counts as cutting with an empty bowl.</summary>
    internal float pressDebug;

    /// <summary>What crosses the blades this frame.</summary>
    protected readonly List<BlendSurface> cutSurfaces = [];

    private readonly List<BlendSurface> surfacesInBlender = [];
    private BlenderArea? blenderArea;
    private bool _isAsleep;

    /// <summary>From 0 to 1.</summary>
    protected abstract float Press { get; }

    /// <summary>In the blades' own space.</summary>
    protected abstract Vector3 BladeAxis { get; }

    public void OnActivateObject() => _isAsleep = false;

    public void OnDeactivateObject()
    {
        _isAsleep = true;
        Show(press: 0f, cutting: 0f);
    }

    /// <summary>Gives a renderer a material of its own that can hide what is below the blades.</summary>
    protected virtual Material CutAwayMaterial(Renderer renderer) => renderer.Material;

    protected virtual void Steer(Transform food) { }

    /// <param name="cutting">1 while there is food in the blades.</param>
    protected abstract void Deliver(float press, float cutting);

    protected override void OnWake()
    {
        blenderArea = Scene.Find<BlenderArea>();
        ignoreInBlendColliders = [.. ignoreInBlendColliders.Union(GetAllInChildren<Collider>())];
        Array.ForEach(blendFxes, effect => effect.Initialize());
    }

    protected override void OnEnable()
    {
        blenderArea?.OnSurfaceInBlender += OnSurfaceAddedToBlender;
        blenderArea?.OnSurfaceLeaveBlender += OnSurfaceLeaveBlender;
    }

    protected override void OnDisable()
    {
        blenderArea?.OnSurfaceInBlender -= OnSurfaceAddedToBlender;
        blenderArea?.OnSurfaceLeaveBlender -= OnSurfaceLeaveBlender;
        audioLoopSurface.Stop();
        audioLoopNothing.Stop();
    }

    protected override void OnFrame()
    {
        if (_isAsleep)
            return;
        cutSurfaces.Clear();
        _colours.Clear();
        var press = MathF.Max(Press, pressDebug);
        cutBladesCenter.Rotate(BladeAxis * (360f * Time.DeltaTime * cutBladesMaxSpeed * Scalar.Clamp01(press)));
        foreach (var food in surfacesInBlender)
            if (press > LeastPress && food.Surface is { IsGrabbed: false, IsActiveAndEnabled: true })
                Blend(food, press);
        surfacesInBlender.RemoveAll(static food => food.IsFullyBlended);
        var cutting = _colours.Count > 0 ? 1f : pressDebug;
        Show(press, cutting);
        Deliver(press, cutting);
    }

    private void OnSurfaceAddedToBlender(SurfaceMarker marker)
    {
        if (marker.IsActiveAndEnabled && !surfacesInBlender.Exists(food => food.Surface == marker))
            surfacesInBlender.Add(new(marker));
    }

    private void OnSurfaceLeaveBlender(SurfaceMarker marker) =>
        surfacesInBlender.RemoveAll(food => food.Surface == marker && !food.IsBlending);

    private void Blend(BlendSurface food, float press)
    {
        _colours.Add(food.Color);
        if (!food.IsBlending)
            UnphysicSurface(food);
        var plane = cutPlane.Position.Y;
        if (food.HighestPoint <= plane)
        {
            PutAway(food);
            return;
        }
        if (food.LowestPoint <= plane)
            cutSurfaces.Add(food);
        food.Surface.Transform.Position += Vector3.Down * (surfacesDownSpeed * press * Time.DeltaTime);
        Steer(food.Surface.Transform);
    }

    private void UnphysicSurface(BlendSurface food)
    {
        var marker = food.Surface;
        food.IsBlending = true;
        foreach (var renderer in marker.SurfaceRenderers)
            CutAwayMaterial(renderer).SetVector(ClipPlanePositionProperty, new Vector4(cutPlane.Position, 0f));
        Physics.IgnoreCollisions(marker.SurfaceColliders, ignoreInBlendColliders, true);
        marker.ObjectActivityController?.IsCatPresensDependent = false;
        marker.SurfaceType = SurfaceType.Static;

        // Taken out now, it would stay half cut away and come back to the blades wherever it was dropped.
        marker.Get<GrabbableObject>()?.InteractBlockers.Add(() => food.IsFullyBlended);
        if (marker.Get<Rigidbody>() is { } body)
            body.IsKinematic = true;
        else
            marker.GetInChildren<ArticulationBody>()?.Enabled = false;
        food.CalculatePoints();
    }

    /// <summary>Hides it as a loose prop again, since a bed grows its fruit anew from the same objects.</summary>
    private void PutAway(BlendSurface food)
    {
        var marker = food.Surface;
        food.IsFullyBlended = true;
        Physics.IgnoreCollisions(marker.SurfaceColliders, ignoreInBlendColliders, false);
        marker.SceneObject.SetActive(false);
        marker.SurfaceType = SurfaceType.Dynamic;
        marker.Get<Rigidbody>()?.IsKinematic = false;
    }
}
