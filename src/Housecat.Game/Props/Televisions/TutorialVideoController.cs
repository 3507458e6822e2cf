using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.AnimatedImages;

namespace Housecat.Game.Props.Televisions;

/// <summary>The tutorial's row of screens, of which one plays at a time.</summary>
public sealed class TutorialVideoController : Behaviour
{
    private const string UseScreenKeyword = "_USE_SCREEN_EFFECT";

    private static readonly ShaderProperty EnablingPower = "_EnablingPower";

    /// <summary>Each has its renderer on its own object.</summary>
    internal AvifPlayer[] _videos = [];

    private int _previousScreen = -1;
    private Routine? _warmingUp;

    public void SetActiveScreen(int index)
    {
        // A screen that is left within its first second must not go on brightening.
        _warmingUp?.Stop();
        if (_previousScreen >= 0)
            SwitchOff(_videos[_previousScreen]);

        _previousScreen = index;
        _videos[index].Play();
        _warmingUp = StartRoutine(WarmUp(MaterialOf(_videos[index])));
    }

    protected override void OnStart() => SetActiveScreen(0);

    private static Material MaterialOf(AvifPlayer video) => video.Require<Renderer>().Material;

    private static void SwitchOff(AvifPlayer video)
    {
        MaterialOf(video).DisableKeyword(UseScreenKeyword);
        MaterialOf(video).SetFloat(EnablingPower, 0f);
        video.Pause();
    }

    private IEnumerator<Wait> WarmUp(Material screen)
    {
        for (var power = 0f; power < 1f; )
        {
            power += Time.FixedDeltaTime;
            screen.SetFloat(EnablingPower, power);
            yield return Wait.PhysicsStep;
        }
    }
}
