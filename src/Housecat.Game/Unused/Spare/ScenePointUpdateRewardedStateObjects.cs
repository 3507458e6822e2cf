/*
 * Gathers the objects for each tag, inactive ones included because a hidden reward must still be
 * found to be shown, and decides from each one's PaidBoxStuffTag whether it is on.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Offers;
using Housecat.Game.Quests.ScenePoints.Switching;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Spare;

/// <summary>Shows a reward in its box in state 0, and in its place in the world in state 1.</summary>
public sealed class ScenePointUpdateRewardedStateObjects : ScenePointInverseUpdateActiveStateObjects
{
    protected override IEnumerable<SceneObject> FindObjects()
    {
        foreach (var tag in _objectTags)
        {
            var found = Utilities.FindObjectsByTag([tag], includeInactive: true);
            if (found.Count == 0)
            {
                Log.Error($"Object with tag {tag.Name} not found");
                yield break;
            }

            foreach (var reward in found)
                yield return reward;
        }
    }

    /// <summary>
    /// On when the base's answer and isInPlacement differ, so the box copy and the placed copy get
    /// opposite results. Null if the base gives no answer or the tag is missing.
    /// </summary>
    protected override bool? IsOn(SceneObject target) =>
        base.IsOn(target) is { } isEarned && target.TryGet<PaidBoxStuffTag>(out var tag)
            ? isEarned != tag.isInPlacement
            : null;
}
