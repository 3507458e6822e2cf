using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat;

namespace Housecat.Content.Characters.Cat;

/// <summary>The cat that the player is, with its controls. Its origin is between its feet.</summary>
public sealed partial class PlayerCat
{
    // Metres.
    public const float Height = 0.48f;
    public const float Radius = 0.11f;
    public const float EyeHeight = 0.35f;

    private PlayerCat(Scene scene, SceneController controller, Fader fader)
    {
        Root = new SceneObject("Body", Top) { Layer = GameLayers.LocomotionBody };
        Top.Add<PlayerMarker>();
        CatCollisions.Define(Root.Runtime.Physics);
        AddBody();
        AddHead();
        AddMovement();
        AddLocomotion();
        AddPaws();
        AddPresence();
        AddFate(controller, fader);
        AddControls(scene);
        AddInteraction();
    }

    /// <summary>Stays where the cat began. Under it are the body and the loose bodies that chase it.</summary>
    public SceneObject Top { get; } = new("Cat");

    /// <summary>What moves: it carries the rigid body and its movement.</summary>
    public SceneObject Root { get; }

    /// <summary>Adds the cat to a scene that is being built.</summary>
    public static PlayerCat Spawn(
        Scene scene,
        SceneController controller,
        Fader fader,
        Vector3 at = default,
        float yaw = 0f
    )
    {
        var cat = new PlayerCat(scene, controller, fader);
        cat.Movement.StartRotationOffset = Quaternion.Euler(0f, yaw, 0f);
        scene.Spawn(cat.Top, at, cat.Movement.StartRotationOffset);
        return cat;
    }

    private static SceneObject Part(string name, SceneObject parent, Vector3 at = default)
    {
        var part = new SceneObject(name, parent) { Layer = parent.Layer };
        part.Transform.LocalPosition = at;
        return part;
    }
}
