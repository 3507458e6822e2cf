/*
 * Walks a transform's hierarchy for the set-up tools here, either listing all that lies below a
 * root or finding one part by name.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

internal static class Descendants
{
    /// <summary>Depth first, without the transform itself.</summary>
    public static IEnumerable<Transform> Below(Transform root) =>
        root.Children.ToArray().SelectMany(child => Below(child).Prepend(child));

    /// <summary>
    /// The root itself is not considered, and the first depth-first match wins.
    /// </summary>
    public static Transform Named(Transform root, string name) =>
        Below(root).FirstOrDefault(bone => bone.SceneObject.Name == name)
        ?? throw new InvalidOperationException($"{name} not found in {root}");
}
