namespace Housecat.Toolkit.Painting;

public interface ITrackablePaintable
{
    /// <summary>From 0 to 1, or -1 while it isn't measured.</summary>
    float Progress { get; }

    PaintableCategory Category { get; }
}

public interface ISimpleTrackablePaintable
{
    /// <summary>From 0 to 1, or -1 while it isn't measured.</summary>
    float Progress { get; }

    SimplePaintableCategory Category { get; }
}
