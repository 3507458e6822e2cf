using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>
/// One copy of a mesh. Its matrix applies before the draw's own; its colour multiplies the vertices'.
/// </summary>
public readonly record struct MeshInstance(Matrix4x4 Matrix, Colour Colour);
