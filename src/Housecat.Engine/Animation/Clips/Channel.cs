using Housecat.Engine.Animation.Skeletons;

namespace Housecat.Engine.Animation.Clips;

/// <summary>One thing that a clip animates.</summary>
/// <param name="Target">
/// An object's name or the end of its path ("Panel/Title"), empty for the animated object itself; or the name of a
/// blend shape or parameter.
/// </param>
internal readonly record struct Channel(ChannelKind Kind, string Target, AnimatedProperty? Property = null)
{
    public static Channel Root => new(ChannelKind.Root, "");

    /// <summary>
    /// Whether zero means "at rest". The others keep their value through poses that don't mention them.
    /// </summary>
    public bool RestsAtZero => Kind is not (ChannelKind.Property or ChannelKind.Goal);

    public Channel Mirrored() =>
        Kind == ChannelKind.Parameter ? this : this with { Target = HumanBone.Opposite(Target) };

    /// <summary>Serves for Euler angles and quaternions alike.</summary>
    public Vector4 Mirror(Vector4 value) =>
        Kind switch
        {
            ChannelKind.Position or ChannelKind.Goal => value * new Vector4(-1, 1, 1, 1),
            ChannelKind.Rotation => value * new Vector4(1, -1, -1, 1),
            ChannelKind.Root => value * new Vector4(-1, 1, 1, -1),
            _ => value,
        };
}

internal enum ChannelKind
{
    Position,
    Rotation,

    /// <summary>The factor less one.</summary>
    Scale,
    Shape,
    Parameter,
    Property,

    /// <summary>Travel in X, Y and Z, and degrees of yaw in W.</summary>
    Root,

    /// <summary>Goals are turned into rotations when a clip is baked.</summary>
    Goal,
    GoalWeight,
}
