/*
 * Turns her once along facingDirection, then has her observe the points one after another for
 * SecondsPerPoint each, so three points take about 12 seconds after the turn.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Granny.Routines;

/// <summary>Looks over the things on a shelf, in another order each time.</summary>
public sealed class StandingAtShelf : Chore
{
    private const float SecondsPerPoint = 4f;

    internal int blackboardProcessState;
    internal int blackboardState;
    internal Vector3 facingDirection;
    internal Transform[] points = [];

    protected override int DoingState => blackboardProcessState;

    protected override int DoneState => blackboardState;

    protected override IEnumerator<Wait> Work()
    {
        // The looks below don't turn her first, so this sets her stance for all of them.
        yield return TurnAlong(facingDirection);
        foreach (var point in points.ShuffleIt())
            yield return Observe(point.Position, SecondsPerPoint, turnFirst: false);
    }
}
