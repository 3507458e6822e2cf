namespace Housecat.Toolkit.Painting;

/// <summary>A paintable that measures how much of it is covered.</summary>
public interface ITrackablePaintable
{
    /// <summary>From 0 to 1, or -1 while it isn't measured.</summary>
    float Progress { get; }

    PaintableCategory Category { get; }
}
