/*
 * Decides which physics layers collide and which surfaces count for the cat. Solid lists what
 * stops its body, and Define writes that choice, along with the rules for other layers, into the
 * physics world pair by pair.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Content.Characters.Cat;

/// <summary>Which layers meet. All do, but for the pairs named here.</summary>
public static class CatCollisions
{
    /// <summary>What the cat bumps into and stands on.</summary>
    public static LayerMask Solid =>
        LayerMask.All.Without(
            GameLayers.LocomotionBody,
            GameLayers.Player,
            GameLayers.Overlay,
            GameLayers.Interface,
            GameLayers.ScreenElements,
            GameLayers.ScreenObstacles,
            GameLayers.Extruding,
            GameLayers.Footholds,
            GameLayers.Water,
            GameLayers.Socketed,
            GameLayers.Garment,
            GameLayers.Walker
        );

    /// <summary>
    /// Footholds are in here but not in Solid, so the cat's body passes through them.
    /// </summary>
    public static LayerMask Climbable =>
        LayerMask.Of(GameLayers.Climbable, GameLayers.Footholds, GameLayers.CharacterSurface);

    internal static void Define(PhysicsWorld physics)
    {
        for (var layer = 0; layer < LayerNames.Count; layer++)
        {
            // The last argument says whether to ignore the pair. Water is not in Solid, so it is
            // ignored. The six layers ignored outright below must stay out of Solid as well, or
            // two calls would contradict each other.
            physics.IgnoreLayerCollision(GameLayers.LocomotionBody, layer, !Solid.Contains(layer));
            physics.IgnoreLayerCollision(GameLayers.Interface, layer);
            physics.IgnoreLayerCollision(GameLayers.ScreenElements, layer);
            physics.IgnoreLayerCollision(GameLayers.ScreenObstacles, layer);
            physics.IgnoreLayerCollision(GameLayers.Footholds, layer);
            physics.IgnoreLayerCollision(GameLayers.Water, layer);
            physics.IgnoreLayerCollision(GameLayers.Garment, layer);
            // Trim meets the cat's body and nothing else.
            physics.IgnoreLayerCollision(GameLayers.Trim, layer, layer != GameLayers.LocomotionBody);
        }

        // The shell that the cat meets lies over the character's own limbs.
        physics.IgnoreLayerCollision(GameLayers.CharacterSurface, GameLayers.Character);
        // Shells would otherwise push against one another.
        physics.IgnoreLayerCollision(GameLayers.CharacterSurface, GameLayers.CharacterSurface);
    }
}
