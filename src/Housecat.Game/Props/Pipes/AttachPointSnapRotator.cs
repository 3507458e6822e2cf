using Housecat.Engine.Scenes;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Props.Pipes;

/// <summary>Seats an arriving plug in whichever of a socket's allowed poses is nearest to its own.</summary>
public sealed class AttachPointSnapRotator : Behaviour
{
    internal SpringSocket Socket;
    internal Transform[] SnapTransforms = [];

    protected override void OnWake() => Socket.OnBeforePlug += Snap;

    protected override void OnDestroy() => Socket.OnBeforePlug -= Snap;

    private void Snap(SpringSocket socket, SpringPlug plug, bool isPlug)
    {
        if (isPlug && SnapTransforms.MaxBy(pose => Vector3.Dot(pose.Up, plug.AttachPoint.Up)) is { } nearest)
            socket.AttachPoint.SetPose(nearest.Position, nearest.Rotation);
    }
}
