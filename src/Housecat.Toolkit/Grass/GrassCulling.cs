namespace Housecat.Toolkit.Grass;

/// <summary>Which blades a camera draws.</summary>
/// <param name="Scale">Shorter grass is not drawn.</param>
/// <param name="Close">Metres at which the grass starts to thin out.</param>
/// <param name="Far">Metres at which none is left.</param>
public readonly record struct GrassCulling(float Scale, float Close, float Far);
