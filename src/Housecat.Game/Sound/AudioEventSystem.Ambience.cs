/*
 * Names the looping backgrounds: AmbientOf picks six of them by scene name, while
 * PlaySplashAmbient starts SplashSceneLoop itself after its delay.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Sound;

// The scenes' ambient loops.
public sealed partial class AudioEventSystem
{
    /// <summary>
    /// Serves two scenes, the granny's house and the wardrobe, so a change is heard in both.
    /// </summary>
    public readonly SoundEvent MainSceneLoop = new(nameof(MainSceneLoop));
    public readonly SoundEvent TutorialSceneLoop = new(nameof(TutorialSceneLoop));
    public readonly SoundEvent SplashSceneLoop = new(nameof(SplashSceneLoop));
    public readonly SoundEvent GarageLoop = new(nameof(GarageLoop));
    public readonly SoundEvent ButcherLoop = new(nameof(ButcherLoop));
    public readonly SoundEvent SecretRoomLoop = new(nameof(SecretRoomLoop));
    public readonly SoundEvent OutsideLoop = new(nameof(OutsideLoop));
    public readonly SoundEvent PartyTuneLoop = new(nameof(PartyTuneLoop));
}
