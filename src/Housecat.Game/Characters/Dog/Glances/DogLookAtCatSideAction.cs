/*
 * Aims the dog's gaze at the cat's head afresh on each physics step; completion frees the gaze and
 * takes the IK weight back to 0.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Dog.Glances;

/// <summary>Keeps an eye on the cat until it is interrupted.</summary>
public sealed class DogLookAtCatSideAction : CharacterAction
{
    internal Vector3 _lookOffset = new(0f, -0.08f, 0f);

    protected override void OnActionInitialized()
    {
        Look.LookAtPath(isRunning: false);
        IK.SetGlobalWeight(0f);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        // The loop has no exit of its own, and without the yield inside it would never hand
        // control back.
        while (true)
        {
            Look.SetLookAtTarget(CatHead, _lookOffset);
            RestoreIK();
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Look.FreeLookAtTarget();
        IK.SetGlobalWeight(0f);
    }
}
