using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mincers;

public enum ShapeType
{
    LightRice = 0,
    DarkRice = 1,
    Rainbow = 2,
    Paste = 3,
    Hay = 4,
    Poop = 5,
}

/// <summary>What a kind of strand looks like.</summary>
public sealed class ExtruderShapeData
{
    [Uncalled]
    public ShapeType shapeType = ShapeType.Paste;

    /// <summary>
    /// Templates with an <see cref="ExtruderShape"/>: the first link, one or more middle ones, and the last.
    /// </summary>
    internal Func<SceneObject>[] shapes = [];
    internal PhysicsMaterial physicMaterial = new();

    private int index;

    public Func<SceneObject> FirstShape => shapes[0];
    public Func<SceneObject> LastShape => shapes[^1];

    /// <summary>Each reading gives the next.</summary>
    public Func<SceneObject> MiddleShape => shapes[1 + index++ % (shapes.Length - 2)];
}
