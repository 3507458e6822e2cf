using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics;

/// <summary>
/// A mesh made ready for a <see cref="MeshCollider"/>. Any thread can make one, while nobody edits the mesh.
/// </summary>
public sealed class BakedCollision(Mesh mesh)
{
    public Mesh Mesh { get; } = mesh;

    internal MeshSurface? Surface { get; } = MeshSurface.Of(mesh);
}
