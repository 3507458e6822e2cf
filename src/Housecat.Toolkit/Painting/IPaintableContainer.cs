namespace Housecat.Toolkit.Painting;

/// <summary>The paintables of one object or character.</summary>
public interface IPaintableContainer
{
    List<BasePaintable> Paintables { get; }

    /// <summary>The sum over that category's paintables, so it can pass 1; 0 unless the category is tracked.</summary>
    float GetPaintableProgress(PaintableCategory category);
}
