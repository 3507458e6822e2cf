/*
 * Builds the quest story of the outside scene by handing one Story to the chapter methods in turn.
 * The small wheel's point is made first because both MeetHarbeck and MowTheLawn take it, while the
 * caller's butcherOnTheMap goes only to FetchTheKey.
 */
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.ScenePoints;

namespace Housecat.Content.Locations.Outside;

/// <summary>Harbeck knows where the butcher's key went, but every hint of his has a price.</summary>
public static partial class OutsideStory
{
    public static Story Write(ScenePoint butcherOnTheMap)
    {
        var story = new Story(SceneType.OutsideScene);
        var smallWheel = story.Point("Small wheel found", Switching<LawnmoverWheelSmallTag>());
        GetLockedOut(story);
        MeetHarbeck(story, smallWheel);
        PlayWithFire(story);
        MowTheLawn(story, smallWheel);
        MakeJuice(story);
        WriteDogChapter(story);
        GoDownTheDrain(story);
        FetchTheKey(story, butcherOnTheMap);
        AddYardSideTasks(story);
        WriteDuckTasks(story);
        AddBackyardSideTasks(story);
        return story;
    }
}
