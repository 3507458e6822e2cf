using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>Reports what runs into one part of a ragdoll, and holds how hard a blow that part takes.</summary>
public sealed class ActorBodySensor : Behaviour
{
    /// <summary>Metres a second; anything slower is no hit at all.</summary>
    public float minimumInterctableSpeed;

    public float impulseMultiplier;

    /// <summary>The impulse from which a hit knocks the actor over.</summary>
    public float minDeadlyImpulse;

    public event Action<ActorBodySensor, Collision>? OnHitted;

    public Rigidbody? Rigidbody { get; private set; }

    [Uncalled]
    public ArticulationBody? ArticulationBody { get; private set; }

    [Uncalled]
    public SurfaceMarker? SurfaceMarker { get; private set; }

    protected override void OnWake() =>
        (Rigidbody, ArticulationBody, SurfaceMarker) = (
            Get<Rigidbody>(),
            Get<ArticulationBody>(),
            Get<SurfaceMarker>()
        );

    protected override void OnCollisionEnter(Collision collision) => OnHitted?.Invoke(this, collision);
}
