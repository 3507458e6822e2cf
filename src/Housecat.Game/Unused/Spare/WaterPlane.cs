/*
 * When the floater has moved, gives the plane the floater's height and heading; the plane keeps
 * its own X and Z, and its pitch and roll are zero.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Holds a flat plane level at the floater's height.</summary>
public sealed class WaterPlane : FloaterFollower
{
    internal Transform _plane;

    protected override void OnUpdate()
    {
        if (TakeFloaterMove())
            _plane.SetPose(
                _plane.Position.WithY(_floater.Position.Y),
                Quaternion.Euler(0f, _floater.EulerAngles.Y, 0f)
            );
    }
}
