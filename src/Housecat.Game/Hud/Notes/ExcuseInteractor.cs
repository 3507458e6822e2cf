/*
 * Applies the shared aiming logic of KindInteractor to ExcuseNote objects, adding nothing of its
 * own.
 */
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Hud.Notes;

public sealed class ExcuseInteractor : KindInteractor<ExcuseNote>;
