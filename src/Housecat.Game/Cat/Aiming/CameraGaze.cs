using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;

namespace Housecat.Game.Cat.Aiming;

public static class CameraGaze
{
    extension(Camera camera)
    {
        /// <summary>The ray through the middle pixel: where the player is aiming.</summary>
        public Ray Gaze => camera.ScreenPointToRay(Vector2.Truncate(camera.PixelSize / 2f));
    }
}
