using Housecat.Game.Quests.ScenePoints.Devices;
using Housecat.Game.Quests.ScenePoints.Switching;

namespace Housecat.Content.Kit.Stories;

/// <summary>
/// The lasting changes that every story makes to tagged things. Give one to <see cref="Story.Point"/>.
/// </summary>
public static class Changes
{
    /// <summary>Keeps them hidden until it is set.</summary>
    public static ScenePointInverseUpdateActiveStateObjects Showing<TTag>() => new() { _objectTags = [typeof(TTag)] };

    public static ScenePointUpdateActiveStateObjects Hiding<TTag>() => new() { _objectTags = [typeof(TTag)] };

    public static ScenePointUpdateOpenable Opening<TTag>() => new() { _openableTag = typeof(TTag) };

    /// <summary>For a gate or a panel that its animator opens.</summary>
    public static ScenePointAnimatorTrigger Sliding<TTag>() => new() { Tags = [typeof(TTag)], TriggerName = "Open" };
}
