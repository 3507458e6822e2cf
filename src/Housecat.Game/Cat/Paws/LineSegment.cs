using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Paws;

/// <summary>A probe between two points that move with a paw.</summary>
public readonly record struct LineSegment(Transform startPoint, Transform endPoint);
