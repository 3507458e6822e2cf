using Housecat.Engine.Graphics.Textures;
using Housecat.Toolkit.Painting.Comparing;

namespace Housecat.Toolkit.Painting;

/// <summary>A mask on a character. Its progress is how nearly its red matches the target.</summary>
public sealed class WorldspacePaintable : MaskPaintable, ITrackablePaintable
{
    public bool useTextureCopying = true;
    public bool useComparing = true;

    public PaintableCategory Category { get; set; }

    protected override bool RefreshesCopy => useTextureCopying;

    protected override BaseTextureComparer? CreateComparer(ImageTexture target, ImageTexture paint) =>
        useComparing ? new CharacterTextureComparer(target, paint, ComparableChannel.SingleChannel, 1) : null;
}
