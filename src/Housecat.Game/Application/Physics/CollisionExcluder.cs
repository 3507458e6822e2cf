using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Physics;

/// <summary>Keeps its own colliders from colliding with chosen others.</summary>
public sealed class CollisionExcluder : Behaviour
{
    internal List<Collider> _collidersForIgnore = [];
    internal List<Collider> _myColliders = [];

    /// <summary>Fills both lists at the start: its own colliders, and all the others below an ancestor.</summary>
    internal bool _isAutoSelfSeparation;

    /// <summary>How many levels up that ancestor is.</summary>
    internal int _parentDepth;

    private readonly List<Collider> _dynamicIgnoreColliders = [];

    /// <summary>The colliders join a list that never shrinks, and the whole of it is switched.</summary>
    public void UpdateDynamicCollidersIgnore(IEnumerable<Collider> colliders, bool ignore)
    {
        foreach (var collider in colliders)
            if (!_dynamicIgnoreColliders.Contains(collider))
                _dynamicIgnoreColliders.Add(collider);
        Ignore(_dynamicIgnoreColliders, ignore);
    }

    /// <summary>
    /// Lists what lies within a sphere. With a negative radius, the sphere has the size of its first renderer.
    /// </summary>
    [Uncalled]
    public void DetectColliders(string layerName, float sphereRadius)
    {
        if (sphereRadius < 0f)
            sphereRadius = Vector3.Sum(GetInChildren<Renderer>()?.Bounds.Size ?? Vector3.Zero) / 3f;
        Physics.OverlapSphere(Transform.Position, sphereRadius, _collidersForIgnore, MaskNamed(layerName));
    }

    /// <summary>Lists what lies within a box as large as its box colliders together.</summary>
    [Uncalled]
    public void DetectCollidersBoxColliders(string layerName)
    {
        var (min, max) = (Transform.Position, Transform.Position);
        foreach (var box in GetAllInChildren<BoxCollider>())
            (min, max) = (Vector3.Min(min, box.Bounds.Min), Vector3.Max(max, box.Bounds.Max));
        Physics.OverlapBox(
            Transform.Position,
            (max - min) / 2f,
            Transform.Rotation,
            _collidersForIgnore,
            MaskNamed(layerName)
        );
    }

    protected override void OnStart()
    {
        if (_isAutoSelfSeparation)
            SeparateFromRelatives();
        Ignore(_collidersForIgnore, true);
    }

    private LayerMask MaskNamed(string layerName) =>
        Runtime.Layers.IndexOf(layerName) is >= 0 and var layer ? LayerMask.Of(layer) : LayerMask.None;

    private void SeparateFromRelatives()
    {
        var ancestor = SceneObject;
        for (var level = 0; level < _parentDepth; level++)
            ancestor = ancestor.Parent ?? ancestor;

        SceneObject.GetAll(_myColliders);
        ancestor.GetAllInChildren(_collidersForIgnore);
        _collidersForIgnore.RemoveAll(_myColliders.Contains);
    }

    private void Ignore(List<Collider> others, bool ignore)
    {
        foreach (var other in others)
        foreach (var own in _myColliders)
            if (other != own && !other.IsDestroyed && !own.IsDestroyed)
                Physics.IgnoreCollision(other, own, ignore);
    }
}
