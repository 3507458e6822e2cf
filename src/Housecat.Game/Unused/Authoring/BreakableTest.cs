/*
 * Stress-tests the scene from one input action. A press starts BreakAll, which runs two InGroups
 * routines in turn: the first breaks each Breakable, the second passes each
 * ObjectActivityController to Knock. Both work in small timed groups, so the load is spread over
 * many frames.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Unused.Authoring;

/// <summary>A stress test: at a key, breaks everything in the scene and then knocks every prop about.</summary>
public sealed class BreakableTest : Behaviour
{
    private const float SecondsBetweenGroups = 0.1f;
    private const int BreaksToAGroup = 10;
    private const int KnocksToAGroup = 20;
    private const float KnockShare = 0.35f;

    internal InputAction property;
    internal float breakForce = 10f;

    protected override void OnStart()
    {
        property.Performed += _ => StartRoutine(BreakAll());
        property.Enable();
    }

    protected override void OnDestroy() => property.Disable();

    /// <summary>
    /// Waits before each group, the first included: 25 breakables in groups of 10 go as 10, 10 and
    /// 5, the last of them after about 0.3 seconds.
    /// </summary>
    private static IEnumerator<Wait> InGroups<T>(T[] things, int groupSize, Action<T> act)
    {
        foreach (var group in things.Chunk(groupSize))
        {
            yield return Wait.Seconds(SecondsBetweenGroups);
            Array.ForEach(group, act);
        }
    }

    private IEnumerator<Wait> BreakAll()
    {
        yield return Wait.For(InGroups(Scene.FindAll<Breakable>(), BreaksToAGroup, breakable => breakable.Break()));
        yield return Wait.Seconds(SecondsBetweenGroups);
        // The props are looked up only now, after the breaking has ended, so the search sees the
        // scene as the breaking left it.
        yield return Wait.For(InGroups(Scene.FindAll<ObjectActivityController>(), KnocksToAGroup, Knock));
    }

    /// <summary>
    /// Wakes the prop as if the cat were near, pushes its bodies, then puts back the nearby flag
    /// and, if it was asleep, its inactive state. With the default force an impulse is at most 10 *
    /// 0.35 = 3.5.
    /// </summary>
    private void Knock(ObjectActivityController prop)
    {
        var (wasCatNearby, wasActive) = (prop.IsCatNearby, prop.IsActive);
        prop.IsCatNearby = true;
        prop.ActivateObject();
        foreach (var body in prop.Rigidbodies.Concat<PhysicsBody>(prop.ArticulationBodies))
            body.AddForce(Random.InsideUnitSphere * breakForce * KnockShare, ForceMode.Impulse);

        prop.IsCatNearby = wasCatNearby;
        if (!wasActive)
            prop.DeactivateObject(isFirstRun: false, force: false);
    }
}
