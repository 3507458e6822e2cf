using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Authoring;

/// <summary>
/// Takes the bones of its object's skinned mesh out, to be looked at or replaced, and puts them back.
/// </summary>
public sealed class SkinnedBonesDebugger : Component
{
    internal List<Transform?> bones = [];

    public void GetBonesFromSkinned() => bones = [.. Require<SkinnedMeshRenderer>().Bones];

    /// <summary>The mesh's own object stands in for a bone that is missing.</summary>
    public void SetBonesToSkinned() =>
        Require<SkinnedMeshRenderer>().Bones = [.. bones.Select(bone => bone ?? Transform)];

    public void FindAndReplaceBonesWithSameName(Transform newRoot) =>
        bones = bones.ConvertAll(bone => bone is null ? null : newRoot.FindRecursive(bone.SceneObject.Name));
}
