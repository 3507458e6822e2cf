/*
 * Adds up the progress of paintables, by category and in total. Start and End only choose which
 * categories count; the sums stay as they were until Rebuild works them out afresh from the list
 * it is given. A category without a sum reads as 0.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Painting;

/// <summary>A container's progress in each category that it tracks.</summary>
public sealed class CategoryProgress
{
    private readonly Dictionary<PaintableCategory, float> _paintablesProgress = [];
    private readonly HashSet<PaintableCategory> _startedCategories = [];

    public float Total { get; private set; }

    public float this[PaintableCategory category] => _paintablesProgress.GetValueOrDefault(category);

    public static IEnumerable<BasePaintable> TrackableUnder(SceneObject owner) =>
        owner.GetAllInChildren<BasePaintable>().Where(paintable => paintable is ITrackablePaintable);

    public void Start(PaintableCategory category) => _startedCategories.Add(category);

    public void End(PaintableCategory category) => _startedCategories.Remove(category);

    public void Rebuild(List<BasePaintable> paintables)
    {
        _paintablesProgress.Clear();
        Total = 0;
        foreach (var paintable in paintables)
        {
            // Negative progress is left out, so that it can't lower the sums.
            if (
                paintable is not ITrackablePaintable { Progress: >= 0 } tracked
                || !_startedCategories.Contains(tracked.Category)
            )
                continue;

            // A sum, not an average: two paintables at 0.5 and 0.75 give their category 1.25.
            _paintablesProgress[tracked.Category] = this[tracked.Category] + tracked.Progress;
            Total += tracked.Progress;
        }
    }
}
