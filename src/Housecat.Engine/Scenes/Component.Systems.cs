/*
 * Forwards to the systems of the component's runtime, looked up afresh at each use. An attached
 * component keeps to its object's runtime, even while the thread has another one current. Before
 * that, as in a constructor or object initialiser, Runtime.Current answers, and throws if the
 * thread has none.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics;
using Housecat.Engine.Input;
using Housecat.Engine.Jobs;
using Housecat.Engine.Logging;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Physics;
using Housecat.Engine.Storage;
using Housecat.Engine.Timing;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Engine.Scenes;

// A component's short ways to the systems of its runtime.
public abstract partial class Component
{
    public Runtime Runtime => _sceneObject?.Runtime ?? Runtime.Current;

    protected Application Application => Runtime.Application;

    protected AudioSystem Audio => Runtime.Audio;

    protected GraphicsSystem Graphics => Runtime.Graphics;

    protected InterfaceSystem Interface => Runtime.Interface;

    protected PathFinder Navigation => Runtime.Navigation;

    protected InputSystem Input => Runtime.Input;

    protected Log Log => Runtime.Log;

    protected PhysicsWorld Physics => Runtime.Physics;

    protected SeededRandom Random => Runtime.Random;

    /// <summary>
    /// Whichever scene is active at the time of the call; it is not worked out from this
    /// component's object.
    /// </summary>
    protected Scene Scene => Runtime.Scene;

    protected DataFolder DataFolder => Runtime.DataFolder;

    protected SettingsStore Settings => Runtime.Settings;

    protected JobSystem Jobs => Runtime.Jobs;

    protected TweenSystem Tweens => Runtime.Tweens;

    protected Clock Time => Runtime.Time;
}
