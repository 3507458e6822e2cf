using Housecat.Engine.Physics.Articulations;

namespace Housecat.Game.Quests.ScenePoints.Placing;

/// <summary>Keeps pictures crooked, one to the left and the next to the right.</summary>
public sealed class ScenePointTilted : TargetsScenePoint<ArticulationBody>
{
    internal Type[] _objectTags = [];

    /// <summary>Radians.</summary>
    private float _angle = 0.2f;

    protected override IEnumerable<ArticulationBody?> FindTargets() =>
        SceneLookups.Tagged<ArticulationBody>(_objectTags);

    protected override void Change(ArticulationBody target) => target.JointPosition = new(_angle = -_angle);
}
