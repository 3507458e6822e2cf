/*
 * Points the skinned mesh at the bones of targetRig that bear the same names, and can also log the
 * path of each present bone.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Rebinds a skinned mesh to the like-named bones of another rig.</summary>
public sealed class SkinnedBoneSwitcher : Component
{
    internal Transform targetRig;
    internal SkinnedMeshRenderer mainSkinned;

    /// <summary>
    /// The order is kept, since a mesh refers to its bones by index. A missing bone throws before
    /// the assignment, which leaves the old binding whole.
    /// </summary>
    public void Switch() => mainSkinned.Bones = Array.ConvertAll(mainSkinned.Bones, Counterpart);

    public void Bones() => Array.ForEach(mainSkinned.Bones, bone => Log.Info(bone.SceneObject.GetObjectPath()));

    private Transform Counterpart(Transform bone)
    {
        Log.Info(bone.SceneObject.Name);
        return Descendants.Named(targetRig, bone.SceneObject.Name);
    }
}
