using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Game.Props.Paints;

/// <param name="waterMaterial">The paint's surface.</param>
/// <param name="nailBrushMaterial">The bristles take its "_BrushColor".</param>
public sealed record PaintBucketColorData(Material waterMaterial, Material nailBrushMaterial, Colour paintColor);
