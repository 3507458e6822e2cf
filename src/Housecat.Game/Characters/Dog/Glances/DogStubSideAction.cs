using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Dog.Glances;

/// <summary>Does nothing until it is interrupted: what a set of glances runs between them.</summary>
public sealed class DogStubSideAction : ActorAction
{
    protected override IEnumerator<Wait> OnPerformAction()
    {
        while (true)
            yield return Wait.PhysicsStep;
    }
}
