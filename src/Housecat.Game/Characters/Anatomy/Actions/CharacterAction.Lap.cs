using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Characters.Anatomy.Actions;

// Somebody who gets up from a seat with the cat in the lap.
public abstract partial class CharacterAction
{
    // Metres.
    private const float LapReach = 0.6f;
    private const float LowestLap = 0.3f;
    private const float RoomBeside = 0.6f;

    /// <summary>Metres a second, sideways and up.</summary>
    private static readonly Vector2 Hop = new(1.8f, 1.6f);

    /// <summary>Seconds for the hop. Whoever rose any sooner would have it under the clothes.</summary>
    private const float HopTime = 0.6f;

    /// <summary>
    /// The cat hops off to the side that has more room, or it would slide down inside what they wear.
    /// </summary>
    protected IEnumerator<Wait> SendCatOffLap()
    {
        var cat = Cat.Transform.Position;
        if (Ground.Distance(cat, Ragdoll.Rig.Pelvis.Position) > LapReach || cat.Y - Mover.WalkingYPosition < LowestLap)
            yield break;

        var side = Vector3.Dot(cat - Body.Position, Body.Right) < 0f ? -Body.Right : Body.Right;
        if (Physics.Raycast(CatHead.Position, side, out _, RoomBeside, GameLayers.Scenery, QueryTriggers.Ignore))
            side = -side;
        Module<PlayerMovement>().Throw(side * Hop.X + Vector3.Up * Hop.Y);
        yield return Pause(HopTime);
    }
}
