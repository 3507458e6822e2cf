using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Props.Garden;

/// <summary>A fruit that ripens on a plant, is pulled off it, and can be juiced.</summary>
public sealed class PlantGrowFruit : Component
{
    /// <summary>Joins it to a plug on the plant.</summary>
    public SpringSocket Socket;
    public Transform Visual;
    public Collider[] Colliders = [];
    public Transform Center;

    /// <summary>Of its juice.</summary>
    public Colour Color;
    public PlantGrowFruitReseter Reseter;
}
