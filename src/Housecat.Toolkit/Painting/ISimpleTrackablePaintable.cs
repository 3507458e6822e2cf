namespace Housecat.Toolkit.Painting;

/// <summary>A simple paintable that measures how much of it is covered.</summary>
public interface ISimpleTrackablePaintable
{
    /// <summary>From 0 to 1, or -1 while it isn't measured.</summary>
    float Progress { get; }

    SimplePaintableCategory Category { get; }
}
