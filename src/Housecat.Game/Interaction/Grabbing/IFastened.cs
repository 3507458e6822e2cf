namespace Housecat.Game.Interaction.Grabbing;

/// <summary>A prop that cannot be picked up until it has been pulled free. It sits beside its <see cref="GrabbableObject"/>.</summary>
public interface IFastened
{
    bool IsFastened { get; }
}
