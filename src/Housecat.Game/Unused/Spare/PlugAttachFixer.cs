using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// A seated articulated plug becomes a part of its socket, so its cable's end is tied to that meanwhile.
/// </summary>
public sealed class PlugAttachFixer : Behaviour
{
    internal FixedJoint ropeJoint;

    private ArticulationAttacher articulationAttacher;

    protected override void OnWake() => articulationAttacher = Require<ArticulationAttacher>();

    protected override void OnEnable()
    {
        articulationAttacher.OnKeyAttached += TieToSocket;
        articulationAttacher.OnKeyDetached += TieToPlug;
    }

    protected override void OnDisable()
    {
        articulationAttacher.OnKeyAttached -= TieToSocket;
        articulationAttacher.OnKeyDetached -= TieToPlug;
    }

    private void TieToSocket(ArticulationAttacher socket) => ropeJoint.ConnectedBody = socket.Get<ArticulationBody>();

    private void TieToPlug(ArticulationAttacher socket) => ropeJoint.ConnectedBody = Get<ArticulationBody>();
}
