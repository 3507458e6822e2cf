using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.AnimatedImages;

/// <summary>Decodes or draws one frame straight into a texture's memory.</summary>
internal sealed class DecodeNextFrameJob(IFrameSource frames, ImageTexture texture) : IJob
{
    public int Frame { get; set; }

    public AvifResult Result { get; private set; }

    public void Execute() => Result = frames.Decode(Frame, texture);
}
