using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.Attachers;

/// <summary>Seats keys in locks, and takes them out.</summary>
public sealed class AttacherInteractor : KindInteractor<AttacherInteractable>;
