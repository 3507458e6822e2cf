namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>The moments in a camera's picture at which a pass can run. Numbers in between are fine too.</summary>
public static class PassEvents
{
    public const int AfterShadows = 100;

    /// <summary>The picture has been cleared.</summary>
    public const int BeforeOpaques = 250;
    public const int AfterOpaques = 300;

    /// <summary>The depth texture, if one is kept, is ready.</summary>
    public const int BeforeTransparents = 450;
    public const int AfterTransparents = 500;
    public const int AfterOverlay = 550;

    /// <summary>Edges are smoothed, and the target is now the screen itself.</summary>
    public const int AfterRendering = 1000;
}
