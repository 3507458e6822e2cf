using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Unused.Spare;

/// <summary>Reports each hit of a jet on its body.</summary>
public sealed class WaterHitReciever : Component, IWaterReciever
{
    public event Action<Rigidbody, Vector3, Vector3, float>? OnHit;

    public void RecieveWater(Rigidbody body, Vector3 point, Vector3 direction, float force) =>
        OnHit?.Invoke(body, point, direction, force);
}
