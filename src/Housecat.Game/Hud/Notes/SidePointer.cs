using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Hud.Notes;

/// <summary>An arrow on a round dial that tells on which side of the cat somebody is.</summary>
internal static class SidePointer
{
    extension(Transform pointer)
    {
        /// <summary>Up for straight ahead.</summary>
        public void PointTo(Vector3 somebody, Transform cat)
        {
            var way = cat.InverseTransformPoint(somebody);
            pointer.LocalEulerAngles = new(0f, 0f, -MathF.Atan2(way.X, way.Z) * Scalar.RadToDeg);
        }
    }
}
