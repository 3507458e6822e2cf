using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Painting.Comparing;

namespace Housecat.Toolkit.Painting;

/// <summary>
/// A mask on an object. Its progress is the share of the target's marked texels that the paint has reached.
/// </summary>
public sealed class SimpleWorldspacePaintable : MaskPaintable, ISimpleTrackablePaintable
{
    public ComparableChannel _channelToCompareTarget = ComparableChannel.R;
    public ComparableChannel _channelToCompareCurrent = ComparableChannel.R;

    public bool useComparing = true;

    public SimplePaintableCategory Category { get; set; }

    public void SetTextureColor(Colour colour) => Fill(colour);

    protected override BaseTextureComparer? CreateComparer(ImageTexture target, ImageTexture paint) =>
        useComparing
            ? new DefaultTextureComparer(target, paint, _channelToCompareTarget, _channelToCompareCurrent, 1)
            : null;
}
