using Housecat.Engine.Physics;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Props.Controls;

/// <summary>In state 1 from when a paw touches it until the first paw leaves.</summary>
public sealed class TouchPanel : PhysicController
{
    protected override void OnCollisionEnter(Collision collision)
    {
        if (IsPaw(collision))
            ChangeStateController(1);
    }

    protected override void OnCollisionExit(Collision collision)
    {
        if (IsPaw(collision))
            ResetStateController();
    }

    private static bool IsPaw(in Collision collision) => collision.SceneObject.Get<SurfaceDetector>() is not null;
}
