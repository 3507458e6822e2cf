using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.Props.Lamps;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Props.Fridges;

/// <summary>The cold room's sliding doors, which part for the cat once they have been unlocked.</summary>
public sealed class FridgeDoor : Behaviour, ITag, IOpenable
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

    private DistanceCheckSystem _distanceCheckSystem;
    private Vector3 startLeftDoorPos;
    private Vector3 startRightDoorPos;
    private bool isPlayerInArea;
    private bool isAccessable;

    public void Construct(DistanceCheckSystem distanceCheckSystem) => _distanceCheckSystem = distanceCheckSystem;

    /// <summary>Unlocks them.</summary>
    public void Open()
    {
        colliderObj.SetActive(false);
        isAccessable = true;
        Slide();
        _tvLamp.Activate();
    }

    protected override void OnWake() =>
        (startLeftDoorPos, startRightDoorPos) = (leftDoor.LocalPosition, rightDoor.LocalPosition);

    protected override void OnEnable()
    {
        _distanceCheckSystem.OnAgentInArea += OnEntered;
        _distanceCheckSystem.OnAgentLeaveArea += OnLeft;
    }

    protected override void OnDisable()
    {
        _distanceCheckSystem.OnAgentInArea -= OnEntered;
        _distanceCheckSystem.OnAgentLeaveArea -= OnLeft;
    }

    private void OnEntered(DistanceCheckAgent agent, DistanceCheckArea area) => Notice(agent, area, isInside: true);

    private void OnLeft(DistanceCheckAgent agent, DistanceCheckArea area) => Notice(agent, area, isInside: false);

    private void Notice(DistanceCheckAgent agent, DistanceCheckArea area, bool isInside)
    {
        if (area != openArea || agent.Get<SurfaceMarker>() is not { SurfaceType: SurfaceType.Player })
            return;
        isPlayerInArea = isInside;
        if (isAccessable)
            Slide();
    }

    private void Slide()
    {
        leftDoor.KillTweens();
        rightDoor.KillTweens();
        leftDoor.TweenLocalPosition(isPlayerInArea ? leftDoorOpenPos : startLeftDoorPos, openDuration);
        rightDoor.TweenLocalPosition(isPlayerInArea ? rightDoorOpenPos : startRightDoorPos, openDuration);
    }
}
