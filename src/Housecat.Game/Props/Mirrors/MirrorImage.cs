using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Stands where the cat's reflection would, in a room behind the glass.</summary>
public sealed class MirrorImage : Behaviour
{
    /// <summary>Metres from its feet to its nose, which would else come out of the glass.</summary>
    private const float Reach = 0.26f;

    internal Transform _feet;
    internal Transform _head;

    /// <summary>A point of the glass, whose forward direction is square to it.</summary>
    internal Transform _glass;

    protected override void OnLateFrame()
    {
        var normal = _glass.Forward;
        var right = Vector3.Reflect(_head.Right, normal);
        var place = Vector3.Reflect(_feet.Position - _glass.Position, normal);
        var depth = Vector3.Dot(place, normal);
        Transform.Position =
            _glass.Position + place + normal * (MathF.CopySign(MathF.Max(MathF.Abs(depth), Reach), depth) - depth);

        // From the head's side, which stays level when it looks straight down. A mirror exchanges left and right.
        Transform.Rotation = Quaternion.LookRotation(Vector3.Cross(Vector3.Up, right));
    }
}
