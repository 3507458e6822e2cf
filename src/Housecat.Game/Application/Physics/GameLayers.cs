using System.Reflection;
using Housecat.Engine;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Physics;

/// <summary>The layers that objects lie on, for collisions, queries and cameras.</summary>
public static class GameLayers
{
    /// <summary>Walls, floors and fixed furniture.</summary>
    public const int Default = 0;

    /// <summary>The cat's visible body.</summary>
    public const int Player = 3;

    /// <summary>What ducks float on. Nothing collides with it.</summary>
    public const int Water = 4;

    public const int Interface = 5;

    /// <summary>A strand of food that is still coming out of its nozzle.</summary>
    public const int Extruding = 6;

    /// <summary>Lids, flaps and the like, which only keep the cat's eyes out: things and paws pass.</summary>
    public const int Trim = 7;

    public const int Character = 8;

    /// <summary>Fixed things that a nail sticks in.</summary>
    public const int Decorations = 9;

    /// <summary>The cat's colliders.</summary>
    public const int LocomotionBody = 10;

    /// <summary>Fixed things that the cat can climb.</summary>
    public const int Climbable = 11;

    /// <summary>
    /// Unseen panes that the cat climbs and nothing collides with, across the gaps of shelves and ladders.
    /// </summary>
    public const int Footholds = 12;

    /// <summary>Things seated in a socket.</summary>
    public const int Socketed = 13;

    /// <summary>The points at which building pieces snap together.</summary>
    public const int SnapPoint = 14;

    /// <summary>What the cursor can point at on the computer's screen.</summary>
    public const int ScreenElements = 16;

    /// <summary>What the runner on that screen must not touch.</summary>
    public const int ScreenObstacles = 17;

    /// <summary>The paws and what they hold, drawn over the scene so that they never clip into it.</summary>
    public const int Overlay = 18;

    /// <summary>Free props.</summary>
    public const int Dynamic = 20;

    /// <summary>What hangs about a character's legs, which only claws catch in.</summary>
    public const int Garment = 21;

    /// <summary>
    /// A character's colliders that the cat bumps into and stands on, except while it holds a part of her.
    /// </summary>
    public const int CharacterSurface = 22;

    /// <summary>
    /// A character's walking capsule and its triggers, which nothing aims at. Things meet its limbs instead.
    /// </summary>
    public const int Walker = 23;

    /// <summary>Everything that is fixed in place.</summary>
    public static LayerMask Scenery => LayerMask.Of(Default, Decorations, Climbable);

    /// <summary>Also what lies about, loose.</summary>
    public static LayerMask SceneryAndProps => Scenery.With(Dynamic);

    /// <summary>Characters, whether one meets a limb or what the cat bumps into.</summary>
    public static LayerMask Characters => LayerMask.Of(Character, CharacterSurface);

    /// <summary>Gives the runtime the names above.</summary>
    public static void Define(Runtime runtime)
    {
        foreach (var layer in typeof(GameLayers).GetFields(BindingFlags.Public | BindingFlags.Static))
            if (layer.IsLiteral)
                runtime.Layers.Define((int)layer.GetRawConstantValue()!, layer.Name);
    }
}
