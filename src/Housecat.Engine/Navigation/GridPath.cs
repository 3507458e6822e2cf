namespace Housecat.Engine.Navigation;

/// <summary>A request for a path and, once it is done, the answer.</summary>
public sealed class GridPath
{
    internal GridPath() { }

    /// <summary>From start to end, for the caller to adjust. Empty when no graph has a walkable cell.</summary>
    public List<Vector3> Points { get; } = [];

    /// <summary>The graph that the path lies on.</summary>
    public GridGraph? Graph { get; internal set; }

    public bool IsDone { get; internal set; }

    /// <summary>
    /// False when the end is cut off from the start. The path then leads as near to it as one can get.
    /// </summary>
    public bool ReachesEnd { get; internal set; }

    /// <summary>Metres along the points.</summary>
    public float Length
    {
        get
        {
            var length = 0f;
            for (var i = 1; i < Points.Count; i++)
                length += Vector3.Distance(Points[i - 1], Points[i]);
            return length;
        }
    }

    internal Vector3 Start { get; set; }

    internal Vector3 End { get; set; }

    internal Action<GridPath>? Callback { get; set; }
}
