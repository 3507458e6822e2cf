using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.World.Surfaces;

namespace Housecat.Dev.Checks;

/// <summary>A swipe reaches a thing through the surface marker on the same object.</summary>
internal static class SwipeCheck
{
    public static IEnumerable<string> Check(IEnumerable<Component> components) =>
        from component in components
        where component is IHitInteractable && component.Get<SurfaceMarker>() is null
        select $"{component}: no swipe reaches it, since its object has no {nameof(SurfaceMarker)}.";
}
