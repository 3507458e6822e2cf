namespace Housecat.Engine.Graphics.Meshes;

/// <summary>A mesh and where it stands in the world; with instances, where all its copies do.</summary>
public readonly record struct Geometry(Mesh? Mesh, Matrix4x4 Matrix, InstanceBuffer? Instances = null);
