/*
 * Narrows the generic KindInteractor to reward boxes and adds nothing of its own.
 */
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Offers.Rewards;

public sealed class RewardPaidItemInteractor : KindInteractor<RewardedPaidItemObject>;
