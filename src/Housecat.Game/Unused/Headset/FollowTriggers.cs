using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Takes its place on the floor and its heading from one target, and its height from another.</summary>
public sealed class FollowTriggers : Behaviour
{
    internal Transform _followTargetXZ;
    internal Transform _followTargetY;

    protected override void OnFrame()
    {
        Transform.Position = _followTargetXZ.Position with { Y = _followTargetY.Position.Y };
        Transform.EulerAngles = Transform.EulerAngles with { Y = _followTargetXZ.EulerAngles.Y };
    }
}
