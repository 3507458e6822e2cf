using Housecat.Engine.Maths;

namespace Housecat.Game.Characters.Dog.Legs;

/// <summary>
/// Where a paw or a toe is held: still while it bears weight, and catching up with the animation while it swings.
/// </summary>
internal struct PinnedPose
{
    private float _followWeight;

    public Vector3 Position { get; private set; }
    public Quaternion Rotation { get; private set; }

    /// <param name="load">0 in the air, 1 planted.</param>
    public void EaseFollowing(float load, float share) => _followWeight = Scalar.Lerp(_followWeight, 1f - load, share);

    public void Snap(Vector3 position, Quaternion rotation) => (Position, Rotation) = (position, rotation);

    public void Follow(Vector3 position, Quaternion rotation) =>
        Snap(
            Vector3.LerpClamped(Position, position, _followWeight),
            Quaternion.SlerpClamped(Rotation, rotation, _followWeight)
        );
}
