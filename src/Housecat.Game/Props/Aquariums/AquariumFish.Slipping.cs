using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Aquariums;

// It is too quick to be eaten: it slips away from a nose, and out of a paw that squeezes it.
public sealed partial class AquariumFish
{
    // Metres a second.
    private const float Leap = 2.2f;
    private const float Flight = 1.1f;

    /// <summary>Metres from a mouth that bends down to it.</summary>
    private const float Sniff = 0.27f;

    /// <summary>Seconds.</summary>
    private const float Rest = 1.5f;

    private AudioEventSystem _audioEventSystem;
    private PawTrigger[] _squeezes = [];
    private Routine? _dodging;

    /// <summary>
    /// Once it has lain there for a while, since one that was just let go may be on its way into the water.
    /// </summary>
    private IEnumerator<Wait> DodgeNoses()
    {
        while (Scene.Find<Mouth>() is { } mouth)
        {
            yield return Wait.Seconds(Rest);
            while (Vector3.Distance(mouth.Transform.Position, Transform.Position) > Sniff)
                yield return Wait.Frame;
            SlipAway();
        }
    }

    private void SlipFromPaw()
    {
        foreach (var marker in _surfaceMarkers)
            marker.ReleaseFromPaws();
        After(0f, SlipAway);
    }

    private void SlipAway()
    {
        if (!IsAlive || Graphics.MainCamera is not { Transform: var eyes })
            return;

        var way = (eyes.Forward.WithY(0f).Normalized + eyes.Right * Random.Range(-1f, 1f)).Normalized;
        foreach (var body in Bodies)
            body.Velocity = Vector3.Up * Leap + way * Flight;
        _audioEventSystem.PlayOnObject(_audioEventSystem.FishTake, SceneObject);
    }
}
