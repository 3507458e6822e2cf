/*
 * Opens the first IOpenable found under the type openTag, with inactive objects included in the
 * search.
 */
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Quests.Awards;

public sealed class AwardOpenSomethingByTag : SceneObjectAward<IOpenable>
{
    internal Type openTag;

    protected override IOpenable? FindTarget() => SceneLookups.FirstTagged<IOpenable>(openTag, includeInactive: true);

    protected override void Grant(IOpenable openable) => openable.Open();
}
