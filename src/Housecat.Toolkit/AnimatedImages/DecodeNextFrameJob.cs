using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.AnimatedImages;

/// <summary>Decodes one frame straight into a texture's memory.</summary>
internal sealed class DecodeNextFrameJob(AvifDecoder decoder, ImageTexture texture) : IJob
{
    public int Frame { get; set; }

    public AvifResult Result { get; private set; }

    public void Execute() => Result = decoder.Decode(Frame, texture);
}
