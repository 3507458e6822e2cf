using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Props.Cars;

namespace Housecat.Game.Characters.Mechanic.Senses;

/// <summary>Somebody is sawing at his car, or was a moment ago.</summary>
public sealed class SawingSensor : ActorBaseSensor
{
    /// <summary>Seconds. Longer than a pause between two strokes.</summary>
    private const float Outrage = 2.5f;

    internal int _carSawnState;

    private SpoilerLogic? _spoiler;
    private float _progress;
    private float _calmsDownAt;

    public Vector3 Cut => _spoiler!._sawAttacher.Transform.Position;

    public override void GetData(StateMap world)
    {
        // A job that is done, now or in an earlier visit, is a marvel and no sawing.
        if (_spoiler is { Progress: < 1f } && _spoiler.Progress > _progress)
            (_progress, _calmsDownAt) = (_spoiler.Progress, Time.Now + Outrage);
        world.TryAdd(_carSawnState, Time.Now < _calmsDownAt);
    }

    protected override void OnEnable() => _spoiler = Scene.Find<SpoilerLogic>();
}
