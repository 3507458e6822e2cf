using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Lets a body spin as fast as it likes.</summary>
public sealed class AngularVelocityFix : Behaviour
{
    private const float RadiansPerSecond = 1000f;

    protected override void OnStart() => Require<Rigidbody>().MaxAngularVelocity = RadiansPerSecond;
}
