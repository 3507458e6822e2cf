using Housecat.Engine.Logging;
using Housecat.Engine.Maths;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Scenes;

// A component's short ways to the systems of its runtime.
public abstract partial class Component
{
    public Runtime Runtime => _sceneObject?.Runtime ?? Runtime.Current;

    protected Application Application => Runtime.Application;

    protected Log Log => Runtime.Log;

    protected SeededRandom Random => Runtime.Random;

    protected Scene Scene => Runtime.Scene;

    protected Clock Time => Runtime.Time;
}
