using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Granny.SkinnedColliders;

/// <summary>Settings for the colliders of the one skin or bone that it sits on.</summary>
public sealed class SkinnedColliderProperties : Component
{
    internal PhysicsMaterial? _physicsMaterial;
    internal bool _overridesOthers;
    internal float _boneWeightThreshold;
    internal bool _isConvex;

    /// <summary>On a skin: vertices that lie where it is bright get no collider.</summary>
    internal ImageTexture? _exclusionMap;

    /// <summary>One for each vertex, or none when nothing is excluded.</summary>
    internal bool[] ExcludedVertices(Mesh mesh) =>
        _exclusionMap is { } map ? Array.ConvertAll(mesh.GetUvs(), uv => IsBright(map, uv)) : [];

    private static bool IsBright(ImageTexture map, Vector2 uv) =>
        map.GetPixel(
            (int)(Scalar.Clamp01(uv.X) * (map.Width - 1) + 0.5f),
            (int)(Scalar.Clamp01(uv.Y) * (map.Height - 1) + 0.5f)
        ).R > 0.5f;
}
