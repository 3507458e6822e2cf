namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>The work of one picture, shadows and interface included.</summary>
public readonly record struct DrawStatistics(int Draws, int Triangles)
{
    internal DrawStatistics With(int triangles) => new(Draws + 1, Triangles + triangles);
}
