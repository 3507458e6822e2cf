using Housecat.Engine;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    /// <summary>
    /// The first object with a marker of that type. Having none is a fault of the scene, and is logged.
    /// </summary>
    public static SceneObject? FindObjectByTag(Type type, bool includeInactive = false)
    {
        if (FindObjectsByTag([type], includeInactive) is [var first, ..])
            return first;
        Runtime.Current.Log.Warning($"[Utilities] No object is tagged {type.Name}.");
        return null;
    }

    public static SceneObject? FindObjectByTag<TTag>(bool includeInactive = false)
        where TTag : ITag => FindObjectByTag(typeof(TTag), includeInactive);

    /// <summary>The objects with any of the markers, type by type, each object once.</summary>
    public static List<SceneObject> FindObjectsByTag(IEnumerable<Type> types, bool includeInactive = false)
    {
        var tags = Runtime.Current.Scene.FindAll<ITag>(includeInactive);
        return
        [
            .. types.SelectMany(type => tags.Where(type.IsInstanceOfType)).Select(tag => tag.SceneObject).Distinct(),
        ];
    }

    /// <summary>The first descendant of that name, depth first.</summary>
    public static Transform? FindRecursive(this Transform trm, string name)
    {
        foreach (var child in trm.Children)
        {
            if ((child.SceneObject.Name == name ? child : child.FindRecursive(name)) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Such as "/Root/Child/Leaf".</summary>
    public static string GetObjectPath(this SceneObject sceneObject) =>
        $"{sceneObject.Parent?.GetObjectPath()}/{sceneObject.Name}";

    /// <summary>The first name is that of any active object, each further one that of a direct child.</summary>
    public static SceneObject GetObjectFromScenePath(string path)
    {
        var names = path.Split('/');
        var found = Runtime.Current.Scene.FindNamed(names[1], includeInactive: false);
        foreach (var name in names[2..])
            found = found
                ?.Transform.Children.ToArray()
                .Select(child => child.SceneObject)
                .FirstOrDefault(child => child.Name == name);
        return found ?? throw new ArgumentException($"There is no object at {path}.", nameof(path));
    }

    /// <summary>Puts it under the scene's first root, so that it goes when the scene does.</summary>
    public static void ParentToCurrentScene(this Transform transform)
    {
        var root = transform.SceneObject.Runtime.Scene.Roots[0].Transform;
        if (root != transform)
            transform.SetParent(root);
    }

    /// <summary>The highest layer of the mask.</summary>
    public static int LayerMaskToSingleLayer(LayerMask mask) => BitOperations.Log2((uint)mask.Bits);

    public static int ToSingleLayer(this LayerMask mask) => LayerMaskToSingleLayer(mask);

    /// <summary>Sets the layer of all descendants, but not of the object itself.</summary>
    public static void SetAbsoluteLayer(this SceneObject sceneObject, int layer)
    {
        foreach (var child in sceneObject.Transform.Children)
        {
            child.SceneObject.Layer = layer;
            child.SceneObject.SetAbsoluteLayer(layer);
        }
    }

    /// <summary>The pose that the transform must take for its descendant, the anchor, to land on the target.</summary>
    public static void AlignTransformByAnchor(
        this Transform transform,
        Transform anchor,
        Vector3 targetPos,
        Quaternion targetRot,
        out Vector3 position,
        out Quaternion rotation
    )
    {
        var turn = targetRot * anchor.Rotation.Inverted;
        position = targetPos + turn * (transform.Position - anchor.Position);
        rotation = turn * transform.Rotation;
    }

    public static void AlignTransformByAnchor(
        this Transform transform,
        Transform anchor,
        Transform target,
        out Vector3 position,
        out Quaternion rotation
    ) => transform.AlignTransformByAnchor(anchor, target.Position, target.Rotation, out position, out rotation);

    public static void AlignTransformByAnchorSet(
        this Transform transform,
        Transform anchor,
        Vector3 targetPos,
        Quaternion targetRot
    )
    {
        transform.AlignTransformByAnchor(anchor, targetPos, targetRot, out var position, out var rotation);
        transform.SetPose(position, rotation);
    }

    public static void AlignTransformByAnchorSet(this Transform transform, Transform anchor, Transform target) =>
        transform.AlignTransformByAnchorSet(anchor, target.Position, target.Rotation);
}
