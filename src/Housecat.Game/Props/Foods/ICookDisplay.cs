namespace Housecat.Game.Props.Foods;

/// <summary>A part of a food that shows its progress by other means than a renderer's properties.</summary>
public interface ICookDisplay
{
    void UpdateCookStatus(float freeze, float cook);
}
