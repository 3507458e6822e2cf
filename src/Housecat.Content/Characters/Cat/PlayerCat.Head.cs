using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Content.Characters.Cat;

// The pivot that the mouse pitches, and the head that a blow shakes.
public sealed partial class PlayerCat
{
    private SceneObject _neck;
    private SceneObject _trackingSpace;

    public SceneObject Head { get; private set; }

    private void AddHead()
    {
        // The rig holds the head at half the body's height in its tracking space, so that hangs below the pivot.
        var halfHeight = Vector3.Up * (Height / 2f);
        _neck = Part("Neck", Root, Vector3.Up * EyeHeight);
        _trackingSpace = Part("Tracking space", _neck, -halfHeight);
        Head = Part("Head", _trackingSpace, halfHeight);
    }
}
