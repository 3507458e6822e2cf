using Housecat.Engine.Graphics.Textures;

namespace Housecat.Toolkit.AnimatedImages;

/// <summary>Where a player gets its frames from. It asks for them on other threads, one at a time.</summary>
internal interface IFrameSource
{
    int Width { get; }

    int Height { get; }

    int ImageCount { get; }

    /// <summary>Seconds, by the image's own clock.</summary>
    float Duration { get; }

    /// <summary>Leaves the texture as it is unless the result is Ok. It must be RGBA and of the image's size.</summary>
    AvifResult Decode(int frame, ImageTexture into);
}
