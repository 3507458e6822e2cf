using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Props.Pipes;

/// <summary>Lays the pipe board out solved, for a save in which it was.</summary>
public sealed class PipeCompleteLogic : Component
{
    internal List<CorrectSocket> _correctSockets = [];

    public void Complete()
    {
        foreach (var (socket, piece, rotateOffset) in _correctSockets)
        {
            piece.Transform.Rotation *= Quaternion.Euler(rotateOffset.X, rotateOffset.Y, rotateOffset.Z);
            socket.Plug(piece, teleportToTarget: true, teleportReverse: false);
        }
    }

    /// <param name="rotateOffset">
    /// Degrees by which the piece is turned first, which chooses its pose in the socket.
    /// </param>
    internal sealed record CorrectSocket(SpringSocket socket, SpringPlug attachOnStart, Vector3 rotateOffset = default);
}
