/*
 * Numbers the groups of analytics events explicitly; 1 is not assigned.
 */
namespace Housecat.Game.Unused.Spare;

public enum AnalyticsEventGroup
{
    None = 0,
    Promo = 2,
    Wardrobe = 3,
    Location = 4,
}
