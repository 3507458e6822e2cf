using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Mechanic.Routines;

/// <summary>A chore for which the mechanic stops and turns to something.</summary>
public abstract class GarageChore : AbsorbingChore
{
    /// <summary>What he faces.</summary>
    internal Transform point;

    protected sealed override IEnumerator<Wait> Work()
    {
        Mover.StopMoving();
        yield return TurnTo(point.Position);
        yield return Wait.For(WorkAtPoint());
    }

    protected abstract IEnumerator<Wait> WorkAtPoint();
}
