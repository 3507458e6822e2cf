using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>
/// Makes an actor slip on any banana peel of the scene: both feet fly up before him, and he comes down on his back.
/// </summary>
public sealed class BananaAffector : ActorAffector<Banana>
{
    /// <summary>Seconds after the fall has begun.</summary>
    private const float FlingDelay = 0.1f;

    /// <summary>Metres a second upwards, and radians a second backwards about the hips.</summary>
    private const float Lift = 2.4f;
    private const float Spin = 8f;

    [SetByContent]
    internal float _bananaImpulse = 5;

    private Banana[] bananas = [];
    private AudioEventSystem _audioEventSystem;

    public event Action<BananaAffector>? OnSlipped;

    public Transform Head => _actorRagdoll.Rig.Head;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override Banana[] Traps => bananas;

    protected override float? TrapImpulse => _bananaImpulse;

    protected override void OnTripped(Banana trap)
    {
        _audioEventSystem.PlayOnObject(_audioEventSystem.BananaSlide, trap.SceneObject);
        OnSlipped?.Invoke(this);
        After(FlingDelay, Fling);
    }

    private void Fling()
    {
        var (body, bones) = (_actorRagdoll.Rig.MovingBody.Transform, _actorRagdoll.RagdollMixer.Bones);
        var hips = _actorRagdoll.RagdollMixer.FindBone(HumanBone.Hips)?.Body.Position ?? body.Position;
        foreach (var bone in bones)
        {
            var ahead = (hips.Y - bone.Body.Position.Y) * Spin;
            bone.Body.AddForce(body.Forward * ahead + Vector3.Up * Lift, ForceMode.VelocityChange);
            bone.Body.AddTorque(body.Right * -Spin, ForceMode.VelocityChange);
        }
    }

    protected override void OnWake() => bananas = Scene.FindAll<Banana>(includeInactive: true);
}
