namespace Housecat.Toolkit.Outlines;

/// <summary>Knows its own place in a <see cref="StaticList{T}"/>. Only the list writes these.</summary>
public interface IStaticListElement
{
    bool AddedToList { get; set; }

    int ElementIndex { get; set; }
}
