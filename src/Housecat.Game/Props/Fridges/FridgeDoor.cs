/*
 * Slides two door leaves apart while the player's agent is inside openArea, once Open has been
 * called. OnWake stores the closed positions, the area callback keeps isPlayerInArea current even
 * while the doors are locked, and Slide turns that flag into tweens.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Lamps;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Fridges;

/// <summary>The cold room's sliding doors, which part for the cat once they have been unlocked.</summary>
public sealed class FridgeDoor : AreaListener, ITag, IOpenable
{
    internal Transform leftDoor;
    internal Transform rightDoor;

    // Local positions.
    internal Vector3 leftDoorOpenPos;
    internal Vector3 rightDoorOpenPos;

    /// <summary>Seconds.</summary>
    internal float openDuration = 0.5f;

    /// <summary>Bars the way until they are unlocked.</summary>
    internal SceneObject colliderObj;
    internal DistanceCheckArea openArea;
    internal TVLamp _tvLamp;

    private Vector3 startLeftDoorPos;
    private Vector3 startRightDoorPos;
    private bool isPlayerInArea;
    private bool isAccessable;

    /// <summary>Unlocks them.</summary>
    public void Open()
    {
        colliderObj.SetActive(false);
        isAccessable = true;
        Slide();
        _tvLamp.Activate();
    }

    /// <summary>
    /// The closed positions are wherever the leaves stand at wake, so they must be placed shut in
    /// the scene.
    /// </summary>
    protected override void OnWake() =>
        (startLeftDoorPos, startRightDoorPos) = (leftDoor.LocalPosition, rightDoor.LocalPosition);

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != openArea || !Carries(agent, SurfaceType.Player))
            return;
        // Recorded before the lock is checked, so that Open parts the doors at once for a cat
        // already waiting there.
        isPlayerInArea = entered;
        if (isAccessable)
            Slide();
    }

    private void Slide()
    {
        // Going in and out again within openDuration would otherwise leave two tweens driving one
        // leaf.
        leftDoor.KillTweens();
        rightDoor.KillTweens();
        leftDoor.TweenLocalPosition(isPlayerInArea ? leftDoorOpenPos : startLeftDoorPos, openDuration);
        rightDoor.TweenLocalPosition(isPlayerInArea ? rightDoorOpenPos : startRightDoorPos, openDuration);
    }
}
