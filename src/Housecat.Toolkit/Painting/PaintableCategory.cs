namespace Housecat.Toolkit.Painting;

/// <summary>The layers of paint on a character.</summary>
public enum PaintableCategory
{
    Default = 0,
    Hair = 1,
    Paint = 2,
    Scars = 3,
}

/// <summary>The layers of paint on an object.</summary>
public enum SimplePaintableCategory
{
    Default = 0,
    Hair = 1,
    Paint = 2,
    Scars = 3,
}
