/*
 * Sorts providers by ascending Order, with null ahead of any provider.
 */
namespace Housecat.Game.Characters.Anatomy.Knowledge;

public sealed class StateDataComparer : IComparer<IStateDataProvider>
{
    public int Compare(IStateDataProvider? x, IStateDataProvider? y) => Nullable.Compare(x?.Order, y?.Order);
}
