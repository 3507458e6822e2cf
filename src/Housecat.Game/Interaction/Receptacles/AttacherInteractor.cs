using Housecat.Game.Interaction.Detection;

namespace Housecat.Game.Interaction.Receptacles;

/// <summary>Seats keys in locks, and takes them out.</summary>
public sealed class AttacherInteractor : KindInteractor<AttacherInteractable>;
