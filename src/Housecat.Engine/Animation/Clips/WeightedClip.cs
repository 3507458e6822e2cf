namespace Housecat.Engine.Animation.Clips;

/// <summary>A clip's share in a motion.</summary>
internal readonly record struct WeightedClip(Clip Clip, float Weight);
