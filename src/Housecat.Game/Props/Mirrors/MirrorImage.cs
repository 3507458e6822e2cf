using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Stands where the cat's reflection would, in a room behind the glass.</summary>
public sealed class MirrorImage : Behaviour
{
    internal Transform _feet;
    internal Transform _head;

    /// <summary>A point of the glass, whose forward direction is square to it.</summary>
    internal Transform _glass;

    protected override void OnLateFrame()
    {
        var normal = _glass.Forward;
        var right = Vector3.Reflect(_head.Right, normal);
        Transform.Position = _glass.Position + Vector3.Reflect(_feet.Position - _glass.Position, normal);

        // From the head's side, which stays level when it looks straight down. A mirror exchanges left and right.
        Transform.Rotation = Quaternion.LookRotation(Vector3.Cross(Vector3.Up, right));
    }
}
