namespace Housecat.Toolkit.Grass;

/// <summary>A place on a mesh, as the weights of three vertices.</summary>
internal readonly record struct SurfaceSpot(int A, int B, int C, Vector3 Weights)
{
    public Vector3 Blend(Vector3[] values) => values[A] * Weights.X + values[B] * Weights.Y + values[C] * Weights.Z;
}
