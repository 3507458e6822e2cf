namespace Housecat.Engine.UI;

/// <summary>Cuts off, for the eye and the pointer, whatever of its children lies outside its rectangle.</summary>
public sealed class Mask : UiElement
{
    public float CornerRadius { get; set; }
}
