using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Octopuses;

internal static class OctopusEyes
{
    /// <summary>Their pupils are on top, so it is the up axis that points at the target.</summary>
    public static void Follow(Transform[] eyes, Transform? target)
    {
        if (target is null)
            return;
        foreach (var eye in eyes)
            eye.Rotation = Quaternion.FromTo(Vector3.Up, (target.Position - eye.Position).Normalized);
    }
}
