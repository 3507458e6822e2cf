using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Outlines;

/// <summary>
/// Highlights its object with a line round the silhouette and, if asked, a tint. Both can fade in and out.
/// </summary>
public sealed partial class OutlineRenderer : Behaviour, IStaticListElement
{
    private OutlineShape? _shape;

    public event Action? OnActivate;
    public event Action? OnDeactivate;

    public bool AutoActivateOnStart { get; set; }

    /// <summary>Lower groups are drawn first; the members of one share a silhouette.</summary>
    public int OutlineGroup { get; set; } = 1;

    /// <summary>Read once, at the start. Left unset, it becomes every mesh renderer under the object.</summary>
    public List<Renderer>? RenderersToOutline { get; set; }

    public bool IsActive { get; private set; }

    /// <summary>Null before the start, and if the meshes could not be merged.</summary>
    public Mesh? ProcessedMesh => _shape?.Mesh;

    public bool Animated => UseOutlineAnimation || UseTintAnimation;

    internal OutlineShape? Shape => _shape;

    internal float DeactivationTime { get; set; }

    bool IStaticListElement.AddedToList { get; set; }

    int IStaticListElement.ElementIndex { get; set; }

    public void Activate()
    {
        if (IsActive || IsDestroyed)
            return;
        IsActive = true;
        WriteAnimationState();
        OutlineRenderingManager.Instance.AddActiveElement(this);
        OnActivate?.Invoke();
    }

    public void Deactivate()
    {
        if (!IsActive || IsDestroyed)
            return;
        IsActive = false;
        WriteAnimationState();
        OutlineRenderingManager.Instance.RemoveActiveElement(this);
        OnDeactivate?.Invoke();
    }

    public List<Renderer> RefreshRenderers() => RenderersToOutline = [.. GetAllInChildren<MeshRenderer>()];

    protected override void OnStart()
    {
        _shape = OutlineShape.Of(this, RenderersToOutline ?? RefreshRenderers());
        if (_shape is null)
            return;

        CreateMaterials();
        if (IsActive)
            WriteAnimationState();
        if (AutoActivateOnStart)
            After(Wait.Frame, Activate);
    }

    protected override void OnDestroy() => Runtime.State<OutlineRenderingManager>().Forget(this);
}
