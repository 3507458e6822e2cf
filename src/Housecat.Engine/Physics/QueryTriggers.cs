namespace Housecat.Engine.Physics;

/// <summary>Whether a query sees triggers.</summary>
public enum QueryTriggers
{
    Include,
    Ignore,
}
