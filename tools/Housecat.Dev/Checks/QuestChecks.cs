/*
 * Looks through a scene's quests for names that clash, tags that nothing carries and tasks that
 * lack words or can't complete, with a line of text for each finding. Names are compared across
 * the whole quest system, but tags and tasks only within the container of the given scene type.
 * Without such a container even the names go unchecked.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Toolkit.Extensions;

namespace Housecat.Dev.Checks;

internal static class QuestChecks
{
    public static IEnumerable<string> Check(Scene scene, SceneType type)
    {
        var quests = scene.Require<QuestSystem>();
        var own = Array.Find(quests.GetAllInChildren<QuestContainer>(), container => container.SceneType == type);
        // The spreads run the queries before Check returns, so tags are looked up now and not when
        // the caller reads the list.
        return own is null
            ? []
            :
            [
                .. DuplicateNames(quests),
                .. own.GetAllInChildren<Component>().SelectMany(UnmatchedTags),
                .. own.StoryTasks.SelectMany(MissingWords),
            ];
    }

    private static IEnumerable<string> DuplicateNames(QuestSystem quests) =>
        [
            .. Duplicates("phases", quests.AllQuestPhases.Select(phase => phase.Name)),
            .. Duplicates("tasks", quests.GetAllInChildren<QuestTask>().Select(task => task.TaskName)),
            .. Duplicates("scene points", quests.AllScenePoints.Select(point => point.SceneObject.Name)),
        ];

    /// <summary>
    /// A name used three times gives one line that starts with 3, not three lines.
    /// </summary>
    private static IEnumerable<string> Duplicates(string kind, IEnumerable<string> names) =>
        names
            .CountBy(name => name)
            .Where(name => name.Value > 1)
            .Select(name => $"{name.Value} {kind} are saved as \"{name.Key}\".");

    /// <summary>
    /// A field may hold one type or several; null and other values count as no tags. Types that
    /// aren't an ITag are passed over, and an inactive carrier is enough.
    /// </summary>
    private static IEnumerable<string> UnmatchedTags(Component component) =>
        from field in RequiredFields.SettingsOf(component.GetType())
        from tag in field.GetValue(component) switch
        {
            Type one => [one],
            IEnumerable<Type> many => many,
            _ => [],
        }
        where tag.IsAssignableTo(typeof(ITag)) && Utilities.FindObjectByTag(tag, includeInactive: true) is null
        select $"{component}: nothing in the scene carries {tag.Name}.";

    /// <summary>
    /// The type is compared exactly, so an heir of TaskLevelStart would still be checked. One task
    /// can give several lines.
    /// </summary>
    private static IEnumerable<string> MissingWords(QuestTask task)
    {
        // A task that ends as it starts is never on the watch.
        if (task.GetType() == typeof(TaskLevelStart))
            yield break;

        if (task.Icon is null)
            yield return $"{task}: there is no icon.";
        if (task.TaskDescription == "")
            yield return $"{task}: there is no description.";
        if (task.IsCycled)
            yield return $"{task}: a cycled task never completes, so its phase can't.";
    }
}
