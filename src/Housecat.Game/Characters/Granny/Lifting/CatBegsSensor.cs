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
    internal int gazesState;

    /// <summary>It meows at her from where she can't lift it, such as the seat beside her.</summary>
    internal int callsState;

    // Metres along the ground.
    internal float earshot = 4f;
    internal float gazeReach = 1.3f;

    /// <summary>The least cosine between the cat's gaze and the way to her face: it need only have her in view.</summary>
    internal float gazeDot = 0.8f;

    /// <summary>The same for a meow: from her feet, a cat that looks ahead sees no more than her skirt.</summary>
    internal float meowDot = 0.5f;

    /// <summary>Seconds for which a call that she can't follow is in her ears.</summary>
    internal float callTime = 3f;

    /// <summary>Seconds for which it has to keep looking.</summary>
    internal float gazeTime = 1.5f;

    /// <summary>Metres a second. A cat that walks past doesn't ask for anything.</summary>
    internal float fastestCat = 0.3f;

    private ActorRagdoll _ragdoll;
    private CatLiftDriver _lift;
    private Locomotion _cat;
    private EnvironmentEventCollector _events;
    private float _gazed;
    private float _calledUntil = float.NegativeInfinity;

    public void Construct(ActorRagdoll ragdoll, CatLiftDriver lift, Locomotion cat, EnvironmentEventCollector events) =>
        (_ragdoll, _lift, _cat, _events) = (ragdoll, lift, cat, events);

    public override void GetData(StateMap world)
    {
        base.GetData(world);
        world.TryAdd(gazesState, _gazed >= gazeTime);
        world.TryAdd(callsState, Time.Now < _calledUntil);
    }

    protected override void OnEnable() => _events.OnCatMeow += Hear;

    protected override void OnDisable() => _events.OnCatMeow -= Hear;

    protected override void OnFrame()
    {
        var isGazing = _cat.Rigidbody.Velocity.Length() < fastestCat && _lift.IsCatFree && FacesHer(gazeReach, gazeDot);
        _gazed = Math.Clamp(_gazed + (isGazing ? Time.DeltaTime : -Time.DeltaTime), 0f, gazeTime);
    }

    protected override void OnResetSensor() => _gazed = 0f;

    private void Hear()
    {
        if (!FacesHer(earshot, meowDot))
            return;
        if (_lift.IsCatFree)
            ActivateSensor();
        else
            _calledUntil = Time.Now + callTime;
    }

    private bool FacesHer(float reach, float leastDot)
    {
        var (eyes, face) = (_cat.Rig.Head, _ragdoll.Rig.Head.Position);
        return Ground.Distance(eyes.Position, face) < reach
            && Vector3.Dot(eyes.Forward, (face - eyes.Position).Normalized) > leastDot;
    }
}
