/*
 * Fits the body capsule to _currentHeight every frame and turns it by this object's local angles,
 * corrected by the camera's pitch.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Hangs a capsule below its object, and keeps it from tilting when the camera looks up.</summary>
public sealed class BodyTransformation : Behaviour
{
    // Metres.
    public const float SitDownHeight = 0.3f;
    public const float GetDownHeight = 0.4f;
    public const float NormalHeight = 0.48f;
    public const float StandingHeight = 0.6f;

    private const float StraightDown = 90f;

    internal CapsuleCollider _capsuleCollider;
    internal Transform _camera;
    internal float _currentHeight = NormalHeight;

    protected override void OnFrame()
    {
        _capsuleCollider.Height = _currentHeight;
        // Half the height down puts the capsule's top at its origin: 0.48 gives a centre at -0.24,
        // so a change of height moves only the lower end.
        _capsuleCollider.Centre = _capsuleCollider.Centre.WithY(-_currentHeight / 2f);

        var (angles, cameraPitch) = (Transform.LocalEulerAngles, _camera.LocalEulerAngles.X);
        // Looking up by 30 degrees reads as 330, and taking that away is the same as adding 30.
        // Pitches up to 90, looking down, are left alone.
        if (cameraPitch > StraightDown)
            angles.X -= cameraPitch;
        _capsuleCollider.Transform.LocalRotation = Quaternion.Euler(angles);
    }
}
