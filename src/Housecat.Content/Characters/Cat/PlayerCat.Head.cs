using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Characters.Cat;

// The neck that a blow shakes and drops, and the head that the mouse pitches on it.
public sealed partial class PlayerCat
{
    private SceneObject _neck;

    public SceneObject Head { get; private set; }

    private void AddHead()
    {
        // The rig holds the neck at half the body's height in this space. It stands upright: a cat that is knocked out
        // as it looks up at somebody would otherwise sink forwards, into their clothes.
        var halfHeight = Vector3.Up * (Height / 2f);
        var trackingSpace = Part("Tracking space", Root, Vector3.Up * EyeHeight - halfHeight);
        _neck = Part("Neck", trackingSpace, halfHeight);
        Head = Part("Head", _neck);
    }
}
