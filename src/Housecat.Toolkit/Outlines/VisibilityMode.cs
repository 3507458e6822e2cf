namespace Housecat.Toolkit.Outlines;

/// <summary>Where a highlight shows.</summary>
public enum VisibilityMode
{
    /// <summary>Even through other things.</summary>
    Always = 0,

    /// <summary>Where nothing hides it.</summary>
    Default = 1,

    /// <summary>Only where something hides it.</summary>
    BehindObjects = 2,
}
