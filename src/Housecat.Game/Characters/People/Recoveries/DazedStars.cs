using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.People.Recoveries;

/// <summary>Stars go round over the head of whoever has been knocked over, until the wits are back.</summary>
public sealed class DazedStars : Behaviour
{
    /// <summary>Metres above the middle of the head.</summary>
    private const float Height = 0.3f;

    /// <summary>Degrees a second.</summary>
    private const float Turn = 150f;

    /// <summary>Full sizes a second.</summary>
    private const float Growth = 3f;

    internal Transform _stars;

    private ActorRagdoll _ragdoll;
    private float _size;

    public void Construct(ActorRagdoll ragdoll) => _ragdoll = ragdoll;

    protected override void OnWake() => _stars.SceneObject.SetActive(false);

    protected override void OnFrame()
    {
        _size = Scalar.MoveTowards(_size, _ragdoll.IsFallen ? 1f : 0f, Growth * Time.DeltaTime);
        _stars.SceneObject.SetActive(_size > 0f);
        if (_size == 0f)
            return;

        _stars.LocalScale = new Vector3(_size);
        _stars.SetPose(
            _ragdoll.Rig.Head.Position + Vector3.Up * Height,
            Quaternion.Euler(0f, _stars.EulerAngles.Y + Turn * Time.DeltaTime, 0f)
        );
    }
}
