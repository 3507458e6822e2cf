/*
 * Turns the game's progress, promo and income events into calls to the publisher's library. Each
 * method forwards at once and keeps no state, so order and repeats are up to the caller.
 */
using Housecat.Publisher;

namespace Housecat.Game.Application.Services;

/// <summary>The game's one door to the publisher's analytics. A level is a story phase, counted from 1.</summary>
public static class Analytics
{
    private const string PromoPlacement = "main_menu";

    public static void LevelStart(int level) => Corvenna.LevelStart(level, context: "");

    public static void LevelFailed(int level) => Corvenna.LevelFail(level, context: "");

    public static void LevelComplete(int level) => Corvenna.LevelComplete(level, context: "");

    /// <summary>
    /// The level goes out as a world name and the task as a name within it, so start and end must
    /// be given the same pair.
    /// </summary>
    public static void TaskStart(int level, string name) => Corvenna.ProgressionStart(WorldOf(level), name, seq: 0);

    public static void TaskEnd(int level, string name) =>
        Corvenna.ProgressionCompleted(WorldOf(level), name, seq: 0, duration: 0);

    public static void GameLoaded() => Corvenna.LogGameLoadTime();

    public static void CrossPromoShow(string promoName) => Corvenna.SendEventPromoShow(promoName, PromoPlacement);

    public static void CrossPromoClick(string promoName) => Corvenna.SendEventPromoClick(promoName, PromoPlacement);

    public static void SoftIncome(int amount, int total, string sourceName) =>
        Corvenna.SoftIncome(amount, total, sourceName);

    /// <summary>
    /// Level 3 becomes "phase_3"; the number is not checked.
    /// </summary>
    private static string WorldOf(int level) => $"phase_{level}";
}
