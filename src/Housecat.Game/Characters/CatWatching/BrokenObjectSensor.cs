/*
 * Turns a break reported by the event collector into a timed sensor activation, and keeps the
 * place where it happened. It listens from OnStart to OnDestroy. A later break overwrites the
 * position of an earlier one.
 */
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Events;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>Hears anything but food break, anywhere in the scene.</summary>
public sealed class BrokenObjectSensor : BaseSensorWithTimeout, IPunishReseter
{
    private const float RadiusOnFloor = 0.4f;
    /// <summary>
    /// Added for height: a thing broken at 0 gives a radius of 0.4, one at a height of 2 gives 0.4
    /// + 0.35 = 0.75.
    /// </summary>
    private const float RadiusPerMetreUp = 0.175f;

    private EnvironmentEventCollector _environmentEventCollector;

    public Vector3 ObjectPosition { get; private set; }

    /// <summary>How far off to stand for a look at it.</summary>
    public float ObjectRadius => RadiusOnFloor + ObjectPosition.Y * RadiusPerMetreUp;

    public void Construct(EnvironmentEventCollector environmentEventCollector) =>
        _environmentEventCollector = environmentEventCollector;

    protected override void OnStart() => _environmentEventCollector.OnBreakableBreak += Hear;

    protected override void OnDestroy() => _environmentEventCollector.OnBreakableBreak -= Hear;

    private void Hear(Breakable broken)
    {
        if (broken.Get<Food>() is not null)
            return;

        ActivateSensor();
        ObjectPosition = broken.Transform.Position;
    }
}
