namespace Housecat.Engine.Animation.Skeletons;

/// <summary>One joint of a skeleton at rest.</summary>
/// <param name="Parent">The parent's index, or -1 directly under the figure.</param>
/// <param name="Position">In the figure's space.</param>
public readonly record struct SkeletonBone(string Name, int Parent, Vector3 Position);
