using System.Collections.Specialized;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Renderers;

/// <summary>
/// Something that cameras draw: one material for each sub-mesh. Any further ones draw the last again.
/// </summary>
public abstract class Renderer : Component
{
    internal ShadowFootprint Shadow;

    private Material[] _materials = [];
    private Material[] _ownCopies = [];
    private PropertyBlock? _properties;
    private int _slot = -1;
    private BitVector32 _drawnElsewhere;

    /// <summary>The materials as they are, which other renderers may be using too.</summary>
    public Material[] SharedMaterials
    {
        get => _materials;
        set => _materials = [.. value];
    }

    [NotCloned]
    public Material SharedMaterial
    {
        get => _materials.Length > 0 ? _materials[0] : throw new InvalidOperationException($"{this} has no material.");
        set
        {
            if (_materials.Length == 0)
                _materials = [value];
            _materials[0] = value;
        }
    }

    /// <summary>
    /// Materials that only this renderer uses: reading copies the shared ones, once; what is set counts as its own.
    /// </summary>
    [NotCloned]
    public Material[] Materials
    {
        get
        {
            for (var i = 0; i < _materials.Length; i++)
                OwnMaterial(i);
            return _materials;
        }
        set => (_materials, _ownCopies) = ([.. value], [.. value]);
    }

    /// <inheritdoc cref="Materials"/>
    [NotCloned]
    public Material Material
    {
        get => _materials.Length > 0 ? OwnMaterial(0) : SharedMaterial;
        set
        {
            SharedMaterial = value;
            MarkOwn(0);
        }
    }

    /// <summary>Values that win over the materials', for this renderer alone. They don't change render state.</summary>
    public PropertyBlock Properties => _properties ??= new PropertyBlock();

    public bool HasProperties => _properties is { IsEmpty: false };

    /// <summary>Bits that passes pick renderers by, apart from the object's layer.</summary>
    public uint RenderingLayers { get; set; } = 1;

    /// <summary>Hides it without touching <see cref="Component.Enabled"/>, which someone else may own.</summary>
    public bool ForceRenderingOff { get; set; }

    /// <summary>Within a render queue, lower orders are drawn first whatever their distance.</summary>
    public int SortingOrder { get; set; }

    /// <summary>
    /// Turn it off for floors, walls and ceilings, or they shade the whole room. See-through materials cast none.
    /// </summary>
    public bool CastsShadows { get; set; }

    /// <summary>In the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Whether it is in some camera's field of view, hidden behind something or not.</summary>
    public bool IsVisible
    {
        get
        {
            if (!IsActiveAndEnabled || ForceRenderingOff)
                return false;

            foreach (var camera in Graphics.Cameras)
            {
                if (camera.CullingMask.Contains(SceneObject.Layer) && camera.View.Frustum.Intersects(Bounds))
                    return true;
            }
            return false;
        }
    }

    /// <summary>Changes whenever its shape or place in the world does, which is when its shadow is redrawn.</summary>
    public virtual int ShapeVersion => Transform.Version;

    /// <summary>Of the vertices that it draws.</summary>
    internal virtual VertexLayout Layout => VertexLayout.Standard;

    /// <summary>What to draw. Only called when it is about to be drawn, perhaps several times a frame.</summary>
    public abstract Geometry GetGeometry(in CameraView view);

    /// <summary>A cheaper shape for when it is far from the eye, if it has one.</summary>
    /// <param name="distance">As a multiple of where far begins. A mesh has a first coarser copy before that.</param>
    public virtual Geometry GetFarGeometry(in CameraView view, float distance) => GetGeometry(view);

    /// <summary>What casts its shadow, whose edges are soft.</summary>
    internal virtual Geometry GetShadowGeometry(in CameraView view, float distance) =>
        distance < 1 ? GetGeometry(view) : GetFarGeometry(view, distance);

    /// <summary>Whether cameras leave that material's part to a merged mesh. It still casts its own shadow.</summary>
    public bool IsDrawnElsewhere(int materialSlot) => _drawnElsewhere[1 << materialSlot];

    /// <summary>
    /// For batching alone, so that it never fights over <see cref="Component.Enabled"/>. Clones don't inherit it.
    /// </summary>
    public void SetDrawnElsewhere(int materialSlot, bool isDrawnElsewhere) =>
        _drawnElsewhere[1 << materialSlot] = isDrawnElsewhere;

    /// <summary>Replaces <see cref="Properties"/> with a copy of the block; null empties them.</summary>
    public void SetPropertyBlock(PropertyBlock? block)
    {
        if (block is null)
            _properties?.Clear();
        else
            Properties.CopyFrom(block);
    }

    protected override void OnEnable()
    {
        _slot = Graphics.Drawables.Count;
        Graphics.Drawables.Add(this);
    }

    protected override void OnDisable()
    {
        var all = Graphics.Drawables;
        all[_slot] = all[^1];
        all[_slot]._slot = _slot;
        all.RemoveAt(all.Count - 1);
        Graphics.Shadows.Erase(this);
    }

    protected internal override void OnClonedFrom(Component original, Cloner cloner)
    {
        var source = (Renderer)original;
        SetPropertyBlock(source._properties);
    }

    private Material OwnMaterial(int slot)
    {
        if (slot >= _ownCopies.Length || _ownCopies[slot] != _materials[slot])
        {
            _materials[slot] = _materials[slot].Clone();
            MarkOwn(slot);
        }
        return _materials[slot];
    }

    private void MarkOwn(int slot)
    {
        if (_ownCopies.Length < _materials.Length)
            Array.Resize(ref _ownCopies, _materials.Length);
        _ownCopies[slot] = _materials[slot];
    }
}
