/*
 * Relays the gym equipment to the hub, all within the garage group, so EraseDataGarage silences it
 * in one go. Lifting detectors are all wired if in play; of the other equipment, just the first of
 * each type is.
 */
using Housecat.Game.Props.Gym;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnPunchingBagHit;
    public event Action<LiftingDetector>? OnObjectLifted;
    public event Action<bool>? OnTreadmillStateChanged;
    public event Action? OnTreadmillCompleted;
    public event Action<int>? OnReactionTrainerFinished;
    public event Action? OnPowerCheckerCompleted;
    public event Action? OnDummyDestroyed;

    private void WireGym(PropWiring wire)
    {
        wire.One<PunchingBagLogic>(prop => prop.PunchingBagHit += () => wire.To(OnPunchingBagHit)?.Invoke());
        // Several detectors can report through one hub event, so the LiftingDetector is passed
        // along for listeners to tell them apart.
        wire.All<LiftingDetector>(prop => prop.ObjectLifted += weight => wire.To(OnObjectLifted)?.Invoke(weight));
        // Both handlers go on the same treadmill, so a state change and a completion belong
        // together.
        wire.One<TreadmillLogic>(prop =>
        {
            prop.OnTreadmillStateChanged += isOn => wire.To(OnTreadmillStateChanged)?.Invoke(isOn);
            prop.OnTreadmillCompleted += () => wire.To(OnTreadmillCompleted)?.Invoke();
        });
        wire.One<ReactionTrainerLogic>(prop =>
            prop.OnReactionTrainerCompleted += caught => wire.To(OnReactionTrainerFinished)?.Invoke(caught)
        );
        wire.One<PowerCheckerLogic>(prop =>
            prop.OnPowerCheckerCompleted += () => wire.To(OnPowerCheckerCompleted)?.Invoke()
        );
        wire.One<TrainingDummyLogic>(prop => prop.OnDummyDestroyed += () => wire.To(OnDummyDestroyed)?.Invoke());
    }
}
