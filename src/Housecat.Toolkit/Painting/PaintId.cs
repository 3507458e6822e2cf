namespace Housecat.Toolkit.Painting;

/// <summary>One painter on one paintable.</summary>
public readonly record struct PaintId(int PaintableId, int PainterId);
