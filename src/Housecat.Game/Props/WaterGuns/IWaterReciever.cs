using Housecat.Engine.Physics;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>Beside a body that reacts to a jet.</summary>
public interface IWaterReciever
{
    /// <param name="force">Newtons.</param>
    void RecieveWater(Rigidbody body, Vector3 point, Vector3 direction, float force);
}
