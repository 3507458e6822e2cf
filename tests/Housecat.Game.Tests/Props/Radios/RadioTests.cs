/*
 * Taps the radio's controls one by one and compares the volumes of the music and the hiss after
 * each group of taps. The same sequence runs with the radio facing two opposite ways, its position
 * turned along with it.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class RadioTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(180)]
    public void Each_tap_on_the_radio_is_one_step_and_its_aerial_lets_noise_in(float turn)
    {
        var task = new TaskRadioVolume { _targetVolume = 0.5f };
        var facing = Quaternion.Euler(0, turn, 0);
        using var game = DeviceGames.With(
            scene => scene.Spawn(Radios.Wireless(), facing * new Vector3(0, 0, 0.55f), facing),
            task
        );
        var (station, noise) = (
            game.Hear(sounds => sounds.RadioSecondProgram),
            game.Hear(sounds => sounds.RadioWhiteNoice)
        );
        game.Reload();
        game.Player.Ready().Land();

        game.Use("Volume", "Volume", "Tuning");
        Assert.True(task.IsCompleted);
        Heard(0, 0.52f);
        game.Use("Tuning");
        Heard(0.52f, 0);
        game.Use("Aerial");
        // The raised aerial splits the volume 70 to 30: 0.52 gives 0.364 of music and 0.156 of
        // hiss.
        Heard(0.364f, 0.156f);
        game.Use("Station 3");
        Heard(0, 0.156f);
        game.Use("Station 2", "Volume");
        // One more volume step makes 0.77 in total, split the same way.
        Heard(0.539f, 0.231f);

        void Heard(float music, float hiss) =>
            Near.Equal(new Vector3(music, hiss, 0), new(station[0].Volume, noise[0].Volume, 0), 0.002f);
    }
}
