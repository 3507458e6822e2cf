using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Radios;

public sealed class RadioAntenna : Component
{
    /// <summary>Degrees that it leans from its parent's up.</summary>
    public float AngleAntenna => Vector3.Angle(Transform.Up, Transform.Parent?.Up ?? Vector3.Zero);
}
