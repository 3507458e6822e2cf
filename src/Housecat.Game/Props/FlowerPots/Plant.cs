/*
 * Keeps track of the pot that holds the plant, and tells listeners when it is attached or
 * detached.
 */
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.FlowerPots;

/// <summary>A plant that can be moved from one <see cref="FlowerPot"/> to another.</summary>
public sealed class Plant : RootedPlant
{
    public event Action<Plant, FlowerPot>? OnPlantAttached;
    public event Action<Plant, FlowerPot>? OnPlantDeAttached;

    public FlowerPot? Pot { get; private set; }
    public VelocityLimiter VelocityLimiter => field ??= Require<VelocityLimiter>();
    public ObjectActivityController? ActivityController => Get<ObjectActivityController>();

    internal void RaiseAttached(FlowerPot pot)
    {
        Pot = pot;
        OnPlantAttached?.Invoke(this, pot);
    }

    internal void RaiseDetached(FlowerPot pot)
    {
        // Cleared before the event, so listeners already find Pot null and get the pot that was
        // left as the argument.
        Pot = null;
        OnPlantDeAttached?.Invoke(this, pot);
    }

    /// <summary>
    /// Replaces any caps that the limiter was given before this.
    /// </summary>
    protected override void OnStart() =>
        VelocityLimiter.SetMaxVelocity(VelocityLimiter.UsualCap, VelocityLimiter.UsualCap);
}
