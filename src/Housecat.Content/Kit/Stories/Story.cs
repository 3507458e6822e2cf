using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Story;

namespace Housecat.Content.Kit.Stories;

/// <summary>
/// A location's phases, tasks and lasting changes. Their names are keys in the save: keep them unique across all
/// locations, and never change one that has been released.
/// </summary>
public sealed class Story(SceneType scene)
{
    private readonly QuestContainer _container = QuestContainer.Create(scene, isStory: false);

    public static implicit operator QuestContainer(Story story) => story._container;

    /// <summary>A transmission from one of the cats, then its tasks, three at a time.</summary>
    public Story Phase(string name, CatPersona from, Transmission transmission, params Errand[] errands)
    {
        foreach (var errand in errands)
            errand.FileUnder(_container.StoryTasksParent);

        _container.IsStoryContainer = true;
        _container.QuestPhases.Add(
            new(name, [.. errands.Select(errand => errand.Task)])
            {
                CatPersona = from,
                TransmissionText = transmission.Text,
                TransmissionImage = transmission.Photo,
                DelayBeforeNotification = transmission.Delay,
                IsWatchBlockBeforeNotification = transmission.IsSecret,
            }
        );
        return this;
    }

    /// <summary>Tasks that are never shown, and can be done once at any time.</summary>
    public Story Side(params IEnumerable<Errand> errands) => File(errands, _container.SideTasksParent);

    /// <summary>Tasks that start afresh at every visit.</summary>
    public Story Routine(params IEnumerable<Errand> errands) => File(errands, _container.RoutineTasksParent);

    /// <summary>A change to the scene that is made again after every load, once a task has set it.</summary>
    public T Point<T>(string name, T point)
        where T : ScenePoint => new SceneObject(name, _container.ScenePointsParent).Add(point);

    private Story File(IEnumerable<Errand> errands, SceneObject group)
    {
        foreach (var errand in errands)
            errand.FileUnder(group);
        return this;
    }
}
