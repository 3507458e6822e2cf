namespace Housecat.Engine.Graphics.Meshes;

/// <summary>How far each vertex of a mesh moves, and its normal turns, at full weight.</summary>
public sealed record BlendShape(string Name, Vector3[] PositionOffsets, Vector3[]? NormalOffsets = null)
{
    public const float FullWeight = 100;
}
