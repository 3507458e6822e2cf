/*
 * Keeps the gaze on the food that the sensor last reported, asking again at each physics step. The
 * loop has no end of its own, so the action lasts until it is stopped from outside.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.People.Glances;

/// <summary>Eyes what the cat holds out, for as long as the planner lets her.</summary>
public sealed class LookAtCatGrabbingFoodSideAction : CharacterAction
{
    private static readonly Vector3 Offset = new(0f, -0.08f, 0f);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        var sensor = Module<CatGrabbingFoodSensor>();
        while (true)
        {
            if (sensor.LastFood is { } food)
            {
                // The target is set only when there is none or another food has taken its place.
                if (!Look.HasTarget || Look.ActiveLookTransform != food)
                    Look.SetLookAtTarget(food, Offset);
                RestoreIK();
            }
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success) => Look.FreeLookAtTarget();
}
