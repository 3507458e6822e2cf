/*
 * Narrows the generic KindInteractor to BoardTurner and adds nothing of its own.
 */
using Housecat.Game.Interaction.Detection;

namespace Housecat.Game.Mechanisms.Controls;

public sealed class BoardInteractor : KindInteractor<BoardTurner>;
