/*
 * Carries progress between the services and the stored JSON text, with Parse and ToJson going
 * through the source-generated context. Entry i of a name list and entry i of its sibling lists
 * describe the same thing, so code that adds to one list must add to the whole group.
 * AreListsParallel checks this by length, and SaveLoadProgressService won't use a record that
 * fails. The TaskColumns properties give task code one shape for the three task groups.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Housecat.Game.Quests.Progress;

/// <summary>
/// All progress, as it is stored: the names and their order are the file format. The lists of a group are parallel.
/// </summary>
public sealed partial class SaveObject
{
    /// <summary>
    /// GarageMigration finds a phase here by name and uses its index in ActiveStatusQuestPhase, so
    /// the order must match in all four lists.
    /// </summary>
    public List<string> NameQuestPhase { get; set; } = [];
    public List<bool> CompleteStatusQuestPhase { get; set; } = [];
    public List<bool> ActiveStatusQuestPhase { get; set; } = [];
    public List<bool> TransmissionShownStatusQuestPhase { get; set; } = [];

    public List<string> NameStoryTasks { get; set; } = [];
    public List<string> NameSideTasks { get; set; } = [];
    public List<string> NameRoutineTasks { get; set; } = [];
    public List<bool> CompleteStatusStoryTasks { get; set; } = [];
    public List<bool> CompleteStatusSideTasks { get; set; } = [];
    public List<bool> CompleteStatusRoutineTasks { get; set; } = [];
    public List<int> SubTaskCompletedCountStoryTasks { get; set; } = [];
    public List<int> SubTaskCompletedCountSideTasks { get; set; } = [];
    public List<int> SubTaskCompletedCountRoutineTasks { get; set; } = [];
    /// <summary>
    /// Counts in the length check: a text with three story tasks but without this list leaves it
    /// empty, and the record fails.
    /// </summary>
    public List<bool> DoubleRewardedStoryTasks { get; set; } = [];

    /// <summary>
    /// Holds the names of the scene objects, so renaming an object cuts it off from its stored
    /// state.
    /// </summary>
    public List<string> NameScenePoints { get; set; } = [];
    public List<int> StateIndexScenePoints { get; set; } = [];

    public List<string> NameStuff { get; set; } = [];
    public List<bool> BoughtStatusStuff { get; set; } = [];
    public List<bool> EquippedStatusStuff { get; set; } = [];
    public List<bool> HidedStatusStuff { get; set; } = [];

    /// <summary>
    /// Stays 0 when the text has no such key; RewardsCounterService raises that to its first level.
    /// </summary>
    public int CurrentLevel { get; set; }
    public int CurrentCollectedExperience { get; set; }
    public int CurrentLevelExperience { get; set; }
    public int CurrentMoneyPackCount { get; set; }
    public bool IsTutorialEnded { get; set; }
    public bool IsSecretRoomOpened { get; set; }
    /// <summary>
    /// Null when the text names no version. PreProcessSaveFile then keeps a copy of the text and
    /// skips the migration.
    /// </summary>
    public string? BuildVersion { get; set; }
    public bool DiscordMoneyGetted { get; set; }

    /// <summary>What only a later version can read.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Unknown { get; set; }

    /// <summary>
    /// Built anew at each call, but around the record's own lists, so adding through the columns
    /// changes the record.
    /// </summary>
    internal TaskColumns StoryColumns =>
        new(NameStoryTasks, CompleteStatusStoryTasks, SubTaskCompletedCountStoryTasks, DoubleRewardedStoryTasks);

    /// <summary>
    /// Doubled stays null here and for routine tasks, so shared code must test it before use.
    /// </summary>
    internal TaskColumns SideColumns => new(NameSideTasks, CompleteStatusSideTasks, SubTaskCompletedCountSideTasks);

    internal TaskColumns RoutineColumns =>
        new(NameRoutineTasks, CompleteStatusRoutineTasks, SubTaskCompletedCountRoutineTasks);

    /// <summary>
    /// Lengths are compared within a group, not between groups: five phases beside three scene
    /// points pass, but three scene point names with two states fail. A new record passes, with all
    /// its lists empty.
    /// </summary>
    internal bool AreListsParallel =>
        HaveOneLength(
            NameQuestPhase,
            CompleteStatusQuestPhase,
            ActiveStatusQuestPhase,
            TransmissionShownStatusQuestPhase
        )
        && HaveOneLength(
            NameStoryTasks,
            CompleteStatusStoryTasks,
            SubTaskCompletedCountStoryTasks,
            DoubleRewardedStoryTasks
        )
        && HaveOneLength(NameSideTasks, CompleteStatusSideTasks, SubTaskCompletedCountSideTasks)
        && HaveOneLength(NameRoutineTasks, CompleteStatusRoutineTasks, SubTaskCompletedCountRoutineTasks)
        && HaveOneLength(NameScenePoints, StateIndexScenePoints)
        && HaveOneLength(NameStuff, BoughtStatusStuff, EquippedStatusStuff, HidedStatusStuff);

    /// <summary>Null for a text that is not a record.</summary>
    public static SaveObject? Parse(string text)
    {
        try
        {
            // Because nullable annotations are respected, a null in place of a list throws
            // JsonException too, so a parsed record has no null lists. The JSON literal null gives
            // null without an exception.
            return JsonSerializer.Deserialize(text, Json.Default.SaveObject);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Keys held in Unknown are written back beside the known ones. A record built by SaveProgress
    /// starts without them.
    /// </summary>
    public string ToJson() => JsonSerializer.Serialize(this, Json.Default.SaveObject);

    /// <summary>
    /// Compares each list with the first: counts of 3, 3 and 2 give false.
    /// </summary>
    private static bool HaveOneLength(params System.Collections.ICollection[] lists) =>
        lists.All(list => list.Count == lists[0].Count);

    [JsonSourceGenerationOptions(RespectNullableAnnotations = true)]
    [JsonSerializable(typeof(SaveObject))]
    private sealed partial class Json : JsonSerializerContext;
}
