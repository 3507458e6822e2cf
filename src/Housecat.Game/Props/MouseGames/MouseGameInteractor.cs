/*
 * Narrows KindInteractor to mouse holes and adds nothing of its own.
 */
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.MouseGames;

public sealed class MouseGameInteractor : KindInteractor<MouseHoleInteractable>;
