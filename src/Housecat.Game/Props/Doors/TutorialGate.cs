using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.Props.Televisions;
using Housecat.Game.World.Areas;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Doors;

/// <summary>The way into one lesson. Opening it takes its wall away and plays the lesson's screen.</summary>
public abstract class TutorialGate : Component, ITag, IOpenable
{
    public void Open()
    {
        var wall = Require<InvisibleWall>();
        wall.DisableWall();
        Scene.Require<TutorialVideoController>().SetActiveScreen(wall.WallIndex);
    }
}

public sealed class ClimbLessonGate : TutorialGate;

public sealed class JumpLessonGate : TutorialGate;

public sealed class FiguresLessonGate : TutorialGate;

public sealed class FishLessonGate : TutorialGate;

public sealed class SleepLessonGate : TutorialGate;
