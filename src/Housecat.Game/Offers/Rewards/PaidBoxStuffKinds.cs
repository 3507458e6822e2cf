namespace Housecat.Game.Offers.Rewards;

// The kinds of item that come in a reward box.

public sealed class PaidBoxStuffBananaTag : PaidBoxStuffTag;

public sealed class PaidBoxStuffBaseballTag : PaidBoxStuffTag;

public sealed class PaidBoxStuffShockerTag : PaidBoxStuffTag;
