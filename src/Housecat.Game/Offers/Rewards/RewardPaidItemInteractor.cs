using Housecat.Game.Interaction.Detection;

namespace Housecat.Game.Offers.Rewards;

public sealed class RewardPaidItemInteractor : KindInteractor<RewardedPaidItemObject>;
