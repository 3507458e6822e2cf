/*
 * Starts the game on the splash scene with a handler already attached to the audio, so a sound in
 * the very first frame counts too, and expects the splash loop alone within two seconds.
 */
using Housecat.Content;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Sound;
using Housecat.Testing;

namespace Housecat.Play.Tests;

public sealed class SplashTests
{
    [Fact]
    public void Nothing_is_heard_before_the_purr_of_the_splash()
    {
        using var test = new TestRuntime();
        var started = new List<string?>();
        test.Runtime.Audio.Started += sound => started.Add(sound.Event.Name);

        HousecatGame.Start(test.Runtime, SceneType.SplashScene);
        test.RunSeconds(2);

        Assert.Equal([nameof(AudioEventSystem.SplashSceneLoop)], started);
    }
}
