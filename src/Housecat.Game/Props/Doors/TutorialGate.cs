using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Props.Televisions;
using Housecat.Game.World.Areas;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Doors;

/// <summary>
/// The way into one lesson. Opening it takes its wall away and plays the lesson's screen. A cat that comes back to
/// school begins behind the last gate that was open.
/// </summary>
public abstract class TutorialGate : Component, ITag, IOpenable
{
    internal Transform _start;

    [Inject]
    protected SceneLoadingService _sceneLoadingService;

    public void Open()
    {
        var wall = Require<InvisibleWall>();
        wall.DisableWall();
        Scene.Require<TutorialVideoController>().SetActiveScreen(wall.WallIndex);
        if (_sceneLoadingService.IsSettling)
            Scene.Find<PlayerTransformManipulator>()?.TeleportTo(_start, 0f, false, false, 0f);
    }
}

public sealed class ClimbLessonGate : TutorialGate;

public sealed class JumpLessonGate : TutorialGate;

public sealed class FiguresLessonGate : TutorialGate;

public sealed class FishLessonGate : TutorialGate;

public sealed class SleepLessonGate : TutorialGate;
