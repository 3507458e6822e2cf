using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.FlowerPots;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Pins plants, pots, breakables and food as the scene is made, and lets them go gently, one at a time. For a scene
/// with more to settle than the dark after a load can hide: while it works, what it still pins can't be pushed.
/// </summary>
public sealed class PhysicsStarter : Behaviour
{
    private const float PinningDrag = 1000f;
    private const float StartDelay = 0.5f;
    private const float EasingSeconds = 0.5f;

    internal FlowerPot[] _flowerPots = [];

    /// <summary>Seconds between two releases.</summary>
    internal float _activationStep;

    private readonly Queue<(PhysicsBody Body, float LinearDrag, float AngularDrag)> _pinned = [];

    public void EnablePartly() => StartRoutine(Release());

    protected override void OnWake()
    {
        IEnumerable<PhysicsBody> bodies =
        [
            .. Scene.FindAll<Plant>().SelectMany(plant => plant.GetAllInChildren<ArticulationBody>()),
            .. _flowerPots.SelectMany(pot => pot.GetAllInChildren<Rigidbody>()),
            .. Scene.FindAll<Breakable>().SelectMany(breakable => breakable.GetAllInChildren<Rigidbody>()),
            .. Scene.FindAll<Food>().Select(food => food.Get<Rigidbody>()).OfType<Rigidbody>(),
        ];
        foreach (var body in bodies.Distinct())
        {
            _pinned.Enqueue((body, body.LinearDrag, body.AngularDrag));
            body.LinearDrag = body.AngularDrag = PinningDrag;
            SetPinned(body, true);
        }
    }

    protected override void OnStart() => EnablePartly();

    private static void SetPinned(PhysicsBody body, bool isPinned)
    {
        if (body is Rigidbody rigid)
            rigid.IsKinematic = isPinned;
        else if (body is ArticulationBody { IsRoot: true } root)
            root.IsImmovable = isPinned;
    }

    private IEnumerator<Wait> Release()
    {
        yield return Wait.Seconds(StartDelay);
        while (_pinned.TryDequeue(out var next))
        {
            var (body, linear, angular) = next;
            if (body.IsDestroyed)
                continue;
            SetPinned(body, false);
            yield return Wait.Seconds(_activationStep / 2f);
            Tweens.Value(body.LinearDrag, linear, EasingSeconds, drag => body.LinearDrag = drag).For(body);
            Tweens.Value(body.AngularDrag, angular, EasingSeconds, drag => body.AngularDrag = drag).For(body);
            body.WakeUp();
            yield return Wait.Seconds(_activationStep / 2f);
        }
    }
}
