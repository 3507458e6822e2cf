using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.UI.Drawing;

/// <summary>Where a picture is: a texture, and a rectangle of texture coordinates.</summary>
internal readonly record struct AtlasRegion(Texture Texture, Rect Uv);
