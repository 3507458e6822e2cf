using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>A prop that the cat can take in its paw. It sits beside the prop's dynamic surface marker.</summary>
public sealed class GrabbableObject : InteractableObject
{
    /// <summary>The anchor that is brought onto the paw; without one, the prop's origin.</summary>
    internal Transform? grabPoint;

    /// <summary>Objects outside the prop that are drawn with it while it is held.</summary>
    internal SceneObject[] additionalLayeredObjects = [];

    /// <summary>Draws the held prop over the scenery, with the paws.</summary>
    internal bool overlayLayerOnGrab = true;

    /// <summary>Lifts the prop as it is let go, so that a large one doesn't start inside the floor.</summary>
    internal bool useHighestUngrabPosition;

    /// <summary>For a large one: the paw lies against its near side, instead of under it.</summary>
    internal bool _isClasped;

    internal GrabbableObject? realGrabbableObject;

    private readonly Dictionary<SceneObject, int> _savedLayers = [];

    public event Action<GrabbableObject>? OnGrabbed;
    public event Action<GrabbableObject>? OnUngrabbed;

    /// <summary>Every one of them must answer true for the prop to be offered.</summary>
    public List<Func<bool>> InteractBlockers { get; } = [];

    public bool IsGrabbed { get; private set; }

    /// <summary>Inside a dynamic paw zone the prop keeps its own layers while held.</summary>
    [NotCloned]
    public bool IsInDynamicLayerZone { get; set; }

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    public Transform GrabPoint => grabPoint ?? Transform;

    public GrabbableObject RealGrabbableObject => realGrabbableObject.IsAlive() ? realGrabbableObject : this;

    public override InteractableObject RealInteractable => RealGrabbableObject;

    public override bool IsCanInteract =>
        !ObjectGrabInteractor.IsInProcess && InteractBlockers.TrueForAll(static allows => allows());

    public override bool Interact() => true;

    public void SetupRealGrabbableObject(GrabbableObject? grabbable) => realGrabbableObject = grabbable;

    public void HierarchyObjectsToLayer(int layer)
    {
        if (!overlayLayerOnGrab || _savedLayers.Count > 0)
            return;
        foreach (var extra in additionalLayeredObjects)
            MoveToLayer(extra, layer);
        MoveTreeToLayer(Transform, layer);
    }

    public void ResetHierarchyObjectsLayer()
    {
        foreach (var (part, layer) in _savedLayers)
            if (!part.IsDestroyed)
                part.Layer = layer;
        _savedLayers.Clear();
    }

    /// <summary>For setting a prop up: outlines its plain meshes, but not the fragments that wait inside it.</summary>
    [Uncalled]
    public void RefreshOutlineBreakables() =>
        Outline?.RenderersToOutline = [
            .. GetAllInChildren<MeshRenderer>()
                .Where(renderer =>
                    renderer.Mesh?.Has(VertexAttribute.Tangent) == false
                    && renderer.Get<ObjectActivityController>() is not { IsMustBeDeactivatedOnStart: true }
                ),
        ];

    /// <summary>Changes a part's layer; while the prop is held, the one that it gets back when let go.</summary>
    public void SetOwnLayer(SceneObject part, int layer)
    {
        if (_savedLayers.ContainsKey(part))
            _savedLayers[part] = layer;
        else
            part.Layer = layer;
    }

    internal void RaiseGrabbed()
    {
        IsGrabbed = true;
        OnGrabbed?.Invoke(this);
    }

    internal void RaiseUngrabbed()
    {
        IsGrabbed = false;
        OnUngrabbed?.Invoke(this);
    }

    private void MoveTreeToLayer(Transform top, int layer)
    {
        if (top.SceneObject.Get<StableGrabLayerTag>() is null)
            MoveToLayer(top.SceneObject, layer);
        foreach (var child in top.Children)
            MoveTreeToLayer(child, layer);
    }

    private void MoveToLayer(SceneObject part, int layer)
    {
        _savedLayers.TryAdd(part, part.Layer);
        part.Layer = layer;
    }
}
