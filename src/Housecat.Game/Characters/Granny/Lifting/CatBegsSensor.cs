using Housecat.Engine.Maths;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Events;

namespace Housecat.Game.Characters.Granny.Lifting;

/// <summary>The cat asks for her: it meows up at her face, or sits by her and keeps looking at it.</summary>
public sealed class CatBegsSensor : BaseSensorWithTimeout
{
    // Metres along the ground.
    private const float Earshot = 4f;
    private const float GazeReach = 1.3f;

    /// <summary>
    /// The least cosine between the cat's gaze and the way to her face: it need only have her in view.
    /// </summary>
    private const float GazeDot = 0.8f;

    /// <summary>The same for a meow: from her feet, a cat that looks ahead sees no more than her skirt.</summary>
    private const float MeowDot = 0.5f;

    /// <summary>Seconds for which it has to keep looking.</summary>
    private const float GazeTime = 1.5f;

    /// <summary>What a second counts with something in the paw: the cat may only be on its way.</summary>
    private const float BusyGaze = 0.25f;

    /// <summary>Metres a second. A cat that walks past doesn't ask for anything.</summary>
    private const float FastestCat = 0.3f;

    internal int gazesState;

    private ActorRagdoll _ragdoll;
    private CatLiftDriver _lift;
    private Locomotion _cat;
    private EnvironmentEventCollector _events;
    private float _gazed;

    public void Construct(ActorRagdoll ragdoll, CatLiftDriver lift, Locomotion cat, EnvironmentEventCollector events) =>
        (_ragdoll, _lift, _cat, _events) = (ragdoll, lift, cat, events);

    public override void GetData(StateMap world)
    {
        base.GetData(world);
        world.TryAdd(gazesState, _gazed >= GazeTime);
    }

    protected override void OnEnable() => _events.OnCatMeow += Hear;

    protected override void OnDisable() => _events.OnCatMeow -= Hear;

    protected override void OnFrame()
    {
        var isGazing = _cat.Rigidbody.Velocity.Length() < FastestCat && _lift.IsCatFree && FacesHer(GazeReach, GazeDot);
        var progress = isGazing ? (_lift.IsCatBusy ? BusyGaze : 1f) : -1f;
        _gazed = Math.Clamp(_gazed + progress * Time.DeltaTime, 0f, GazeTime);
    }

    protected override void OnResetSensor() => _gazed = 0f;

    private void Hear()
    {
        if (_lift.IsCatFree && FacesHer(Earshot, MeowDot))
            ActivateSensor();
    }

    private bool FacesHer(float reach, float leastDot)
    {
        var (eyes, face) = (_cat.Rig.Head, _ragdoll.Rig.Head.Position);
        return Ground.Distance(eyes.Position, face) < reach
            && Vector3.Dot(eyes.Forward, (face - eyes.Position).Normalized) > leastDot;
    }
}
