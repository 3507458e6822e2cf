/*
 * Empty subclasses of PaidBoxStuffTag whose type alone names the item's kind.
 */
namespace Housecat.Game.Offers.Rewards;

public sealed class PaidBoxStuffBananaTag : PaidBoxStuffTag;

public sealed class PaidBoxStuffBaseballTag : PaidBoxStuffTag;

public sealed class PaidBoxStuffShockerTag : PaidBoxStuffTag;
