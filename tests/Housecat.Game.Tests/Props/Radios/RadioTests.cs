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
    public void A_radio_is_turned_right_up_tuned_and_turned_down_and_its_aerial_lets_noise_in(float turn)
    {
        var task = new TaskRadioVolume { _targetVolume = 1 };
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

        game.Use("Volume", "Tuning");
        Assert.True(task.IsCompleted);
        Heard(0, 1);
        game.Use("Tuning");
        Heard(1, 0);
        game.Use("Aerial");
        Heard(0.7f, 0.3f);
        game.Use("Station 3");
        Heard(0, 0.3f);
        game.Use("Station 2", "Volume");
        Heard(0, 0);

        void Heard(float music, float hiss) =>
            Near.Equal(new Vector3(music, hiss, 0), new(station[0].Volume, noise[0].Volume, 0), 0.002f);
    }
}
