using Housecat.Engine.Physics;
using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Tosses an actor every time that the mower runs over them, standing or fallen.</summary>
public sealed class LawnmoverBladesAffector : ActorAffector
{
    internal LawnmoverBlades[] blades = [];

    protected override bool SparesTheFallen => false;

    protected override void OnEnable()
    {
        foreach (var blade in blades)
            blade.OnCharacterTouched += OnCharacterTouchedBlades;
    }

    protected override void OnDisable()
    {
        foreach (var blade in blades)
            blade.OnCharacterTouched -= OnCharacterTouchedBlades;
    }

    private void OnCharacterTouchedBlades(LawnmoverBlades blade, Rigidbody body) => Trip(body);
}
