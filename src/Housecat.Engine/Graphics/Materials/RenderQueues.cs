namespace Housecat.Engine.Graphics.Materials;

/// <summary>Landmarks in the order of drawing: lower queues come first.</summary>
public static class RenderQueues
{
    public const int Background = 1000;
    public const int Opaque = 2000;

    /// <summary>Later queues are drawn after the sky, from far to near.</summary>
    public const int LastOpaque = 2500;
    public const int Transparent = 3000;
}
