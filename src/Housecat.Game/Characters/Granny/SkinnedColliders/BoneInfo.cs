using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

/// <summary>A bone of one skin, with the pieces of the skin that it carries.</summary>
internal sealed class BoneInfo(Transform transform)
{
    public Transform Transform => transform;
    public SkinnedColliderProperties? Properties { get; } = transform.SceneObject.Get<SkinnedColliderProperties>();

    /// <summary>Only kept while building.</summary>
    public HashSet<int> AffectedVerts { get; set; } = [];

    public List<BoneMeshColl> BoneMeshes { get; } = [];

    /// <summary>From the world to the bone, in the pose that was baked last.</summary>
    public Matrix4x4 CachedMatrix { get; set; }
}
