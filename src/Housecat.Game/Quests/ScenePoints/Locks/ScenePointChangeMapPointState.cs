using Housecat.Game.Props.CatHoles;

namespace Housecat.Game.Quests.ScenePoints.Locks;

/// <summary>Locks points of the secret room's map in state 0, and unlocks them in state 1.</summary>
public sealed class ScenePointChangeMapPointState : ScenePoint
{
    internal Type[] _objectTags = [];

    private List<SecretRoomMapPoint> _points = [];

    public override void Init() => _points = SceneLookups.Tagged<SecretRoomMapPoint>(_objectTags);

    public override void EraseData() => _points.Clear();

    public override void RealizeState()
    {
        if (StateIndex is 0 or 1)
            _points.ForEach(point => point.SetState(isLocked: StateIndex == 0));
    }
}
