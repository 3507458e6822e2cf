namespace Housecat.Game.Application.Scenes;

/// <summary>May hide from the player what goes on in the scene.</summary>
public interface IViewCover
{
    bool HidesView { get; }
}
