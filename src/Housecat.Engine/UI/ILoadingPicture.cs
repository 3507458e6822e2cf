namespace Housecat.Engine.UI;

/// <summary>
/// Is drawn alone, again and again, while a load keeps the next frame waiting, so that something moves.
/// </summary>
public interface ILoadingPicture
{
    /// <summary>It has to outlive its scene.</summary>
    Canvas Canvas { get; }

    /// <summary>Called before each drawing. No frame runs meanwhile.</summary>
    void Move();
}
