using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Events;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>Hears anything but food break, anywhere in the scene or within earshot.</summary>
public sealed class BrokenObjectSensor : BaseSensorWithTimeout, IPunishReseter
{
    private const float RadiusOnFloor = 0.4f;
    private const float RadiusPerMetreUp = 0.175f;

    /// <summary>Metres.</summary>
    private const float Earshot = 2.5f;

    /// <summary>Where the actor is, if only what breaks beside it matters.</summary>
    internal Transform? _ears;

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
        if (broken.Get<Food>() is not null || !IsWithinEarshot(broken.Transform.Position))
            return;

        ActivateSensor();
        ObjectPosition = broken.Transform.Position;
    }

    private bool IsWithinEarshot(Vector3 crash) => _ears is null || Ground.Distance(crash, _ears.Position) < Earshot;
}
