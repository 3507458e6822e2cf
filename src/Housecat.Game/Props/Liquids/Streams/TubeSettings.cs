namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>The thickness and fineness of a stream's tube.</summary>
public sealed class TubeSettings
{
    /// <summary>Metres.</summary>
    public float radius = 0.002f;

    /// <summary>The last lies on the first, as the texture's seam.</summary>
    public int nVertexPerLoop = 13;

    /// <summary>Texture lengths a metre.</summary>
    public float lengthToUV = 0.01f;
}
