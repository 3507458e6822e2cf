/*
 * Holds the keys under which a stroke is handed to a brush, which reads them back while it paints.
 */
using Housecat.Engine.Graphics.Materials;

namespace Housecat.Toolkit.Painting.Brushes;

/// <summary>What painters tell their brushes.</summary>
public static class BrushProperties
{
    public static readonly ShaderProperty Colour = "_BrushColor";
    /// <summary>
    /// A radius. StrokeBrush reads a single one, BladesBrush an array with one for each blade,
    /// where 0 or less skips the blade.
    /// </summary>
    public static readonly ShaderProperty Size = "_BrushSize";
    public static readonly ShaderProperty Hardness = "_BrushHardness";
    public static readonly ShaderProperty Segments = "_BrushSegments";
    public static readonly ShaderProperty Opacity = "_BrushOpacity";
    public static readonly ShaderProperty UvPosition = "_BrushUVPos";
    public static readonly ShaderProperty Position = "_BrushWorldPos";
    public static readonly ShaderProperty PreviousPosition = "_BrushWorldPosPrev";
    public static readonly ShaderProperty From = "_BrushWorldPosFrom";
    public static readonly ShaderProperty PreviousFrom = "_BrushWorldPosPrevFrom";
    public static readonly ShaderProperty To = "_BrushWorldPosTo";
    public static readonly ShaderProperty PreviousTo = "_BrushWorldPosPrevTo";
    /// <summary>
    /// Compared with the red of the old texel, as LessThan is; a red equal to either bound still
    /// takes paint.
    /// </summary>
    public static readonly ShaderProperty GreaterThan = "_GreaterThan";
    public static readonly ShaderProperty LessThan = "_LessThan";
    /// <summary>
    /// Where old colours are read from; without it, Brush reads them from the texture that it
    /// paints.
    /// </summary>
    public static readonly ShaderProperty PreviousMap = "_PreviousMap";
}
