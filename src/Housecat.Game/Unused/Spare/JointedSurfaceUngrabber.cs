using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Spare;

/// <summary>Makes the paws let go of a jointed part that they pull too hard.</summary>
public sealed class JointedSurfaceUngrabber : Behaviour
{
    internal SurfaceMarker surface;
    internal Joint joint;

    /// <summary>Newtons.</summary>
    internal float forceToUngrab = 100f;

    protected override void OnPhysicsStep()
    {
        if (surface.IsGrabbed && joint.CurrentForce.Length() >= forceToUngrab)
            surface.ReleaseFromPaws();
    }
}
