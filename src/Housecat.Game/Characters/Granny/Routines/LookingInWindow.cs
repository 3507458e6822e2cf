/*
 * Has her turn to a point and watch it for lookingDuration, one observation that is the whole
 * chore, with the two blackboard states given to Chore as its doing and done states.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Granny.Routines;

/// <summary>Sees what the neighbours are up to.</summary>
public sealed class LookingInWindow : Chore
{
    internal int blackboardProcessState;
    internal int blackboardState;
    internal Transform point;
    internal float lookingDuration;

    protected override int DoingState => blackboardProcessState;

    protected override int DoneState => blackboardState;

    protected override IEnumerator<Wait> Work()
    {
        yield return Observe(point.Position, lookingDuration, turnFirst: true);
    }
}
