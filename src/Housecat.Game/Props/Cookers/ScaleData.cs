using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Cookers;

/// <summary>A bone on its way to a size.</summary>
internal sealed class ScaleData(Transform bone)
{
    private Vector3 to;
    private Vector3 current;
    private float speed;

    /// <summary>Not a number for a bone that has shrunk to nothing, and infinite while it shrinks.</summary>
    public float Grown => current.X / to.X;

    public void HeadFor(float size, float seconds) =>
        (current, to, speed) = (bone.LocalScale, new Vector3(size), 1f / seconds);

    public void Advance(float seconds) =>
        bone.LocalScale = current =
            speed == 0f || float.IsInfinity(speed) ? to : Vector3.MoveTowards(current, to, speed * seconds);
}
