using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Rolls an eyeball so that it looks at a point just before it, which something else moves.</summary>
public sealed class RollingEye : Behaviour
{
    /// <summary>Beside the eye, under the same head.</summary>
    internal Transform _point;

    protected override void OnLateFrame() =>
        Transform.LocalRotation = Quaternion.LookRotation(_point.LocalPosition - Transform.LocalPosition);
}
