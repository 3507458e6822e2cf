using Housecat.Content.Characters.Cat;
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Hud;
using Housecat.Content.Kit.Rooms;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.World.Catchers;
using Housecat.Game.World.Shades;

namespace Housecat.Content.Locations;

/// <summary>
/// What every scene with a cat in it needs: its controller and fader, the cat with its interface, and a net below the
/// world.
/// </summary>
public sealed class Stage
{
    // Metres. The net is thick so that nothing falls through it between two steps.
    private const float NetTop = -8f;
    private static readonly Vector3 NetSize = new(400f, 20f, 400f);

    /// <summary>Degrees Celsius.</summary>
    private const float RoomTemperature = 21f;

    private readonly Scene _scene;

    /// <param name="start">Where the cat begins, unless it comes from a scene that has an arrival of its own.</param>
    /// <param name="yaw">Degrees clockwise from north.</param>
    public Stage(Scene scene, SceneType type, SceneController controller, Vector3 start, float yaw = 0f)
    {
        _scene = scene;
        Fader = ScreenOverlays.CreateFader();
        Controller = scene.Spawn(new SceneObject("Controller")).Add(controller);
        (controller.ThisSceneType, controller.AtmosphereTemperature) = (type, RoomTemperature);
        controller.SceneObject.Add<BreakPartCollector>();
        controller.SceneObject.Add<DiagnosticActivator>();
        controller._waitBeforeFadeOut = SettleTime;
        scene.Spawn(Fader.SceneObject);
        scene
            .Spawn(new SceneObject("Ground shades"))
            .Add(new GroundShades { _material = ContactShade.Material, _strength = 0.4f });

        Cat = PlayerCat.Spawn(scene, controller, Fader, start, yaw);
        Arrival(SceneType.None, start, yaw);
        SpreadNet(start);
    }

    /// <summary>
    /// Seconds of game time in the dark: the saved changes have been made and the props have come to rest by then.
    /// </summary>
    public static float SettleTime => 1.6f;

    public SceneController Controller { get; }

    public Fader Fader { get; }

    public PlayerCat Cat { get; }

    /// <summary>Where a cat that comes from that scene begins.</summary>
    public Stage Arrival(SceneType from, Vector3 at, float yaw = 0f)
    {
        _scene
            .Spawn(new SceneObject($"Arrival from {from}"), at, Quaternion.Euler(0f, yaw, 0f))
            .Add(new SpawnPoint { SpawnFromScene = from });
        return this;
    }

    /// <summary>Lets the scene's mirrors show the cat too.</summary>
    public Stage WithMirrors()
    {
        _scene.Spawn(WholeCat.InMirrors(Cat));
        return this;
    }

    private void SpreadNet(Vector3 start)
    {
        var net = _scene.Spawn(new SceneObject("Net"), Vector3.UnitY * (NetTop - NetSize.Y / 2f), Quaternion.Identity);
        net.Add(new BoxCollider { Size = NetSize, IsTrigger = true });
        net.Add(new FallenCatCatcher { _catcher = net.Add(new ObjectCatcher { _landing = start }) });
    }
}
