namespace Housecat.Game.World.Activity;

/// <summary>A part of a prop that stops its per-frame work while the prop sleeps.</summary>
public interface IActivationHandler
{
    void OnActivateObject();

    void OnDeactivateObject();
}
