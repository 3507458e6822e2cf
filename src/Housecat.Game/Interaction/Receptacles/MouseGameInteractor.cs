/*
 * Binds the generic interactor to mouse holes and adds nothing to it.
 */
using Housecat.Game.Interaction.Detection;

namespace Housecat.Game.Interaction.Receptacles;

public sealed class MouseGameInteractor : KindInteractor<MouseHoleInteractable>;
