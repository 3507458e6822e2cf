namespace Housecat.Toolkit.Spatial;

/// <summary>A node that a query has still to visit, and how near its cell comes (squared).</summary>
internal readonly record struct QueryNode(int NodeIndex, Vector3 TempClosestPoint, float Distance);
