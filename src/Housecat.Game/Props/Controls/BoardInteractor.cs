/*
 * Applies KindInteractor to BoardTurner objects, adding nothing of its own.
 */
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Props.Controls;

public sealed class BoardInteractor : KindInteractor<BoardTurner>;
