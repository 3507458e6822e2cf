using Housecat.Game.Quests.Awards;

namespace Housecat.Game.Unused.Spare;

/// <summary>An award whose job is done elsewhere: money is derived, and tasks report to analytics themselves.</summary>
public abstract class InertAward : TaskAward
{
    public sealed override void GetAward() { }
}

public sealed class AwardAddMoney : InertAward;

public sealed class AwardAnalyticsProgression : InertAward;

public sealed class AwardSendAnalyticsEvent : InertAward;

public sealed class AwardSendEnterLocationAnalyticsEvent : InertAward;

public sealed class AwardWaitWatchAttention : InertAward;
