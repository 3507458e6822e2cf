namespace Housecat.Engine.Animation.Clips;

/// <summary>A name that a clip announces as it passes a moment.</summary>
/// <param name="Phase">0 at the clip's start, 1 at its end.</param>
public readonly record struct ClipEvent(string Name, float Phase);
