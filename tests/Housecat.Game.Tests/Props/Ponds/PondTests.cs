/*
 * Checks how water and ooze answer to being entered: by the cat wading, which shows in the ripple
 * material and the sound, and by a falling steak, which throws up drops.
 */
using Housecat.Content.Props;
using Housecat.Game.Props.Ponds;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Props;

public sealed class PondTests
{
    [Fact]
    public void Wading_through_a_pond_stirs_it_and_laps()
    {
        using var game = new KitchenGame((() => Ponds.Pond(), 0, 0, 2));
        var (pond, lapping) = (game.Thing("Pond"), game.Service<AudioEventSystem>().DuckSwim);
        game.Player.WalkTo(new Vector3(0, 0, 2), within: 0.3f);
        var stir = pond.Get<WaterPond>().ripplesDrawerMaterial.GetVectors(WaterPond.DataHash)[0];
        Assert.Equal(0.5f, stir.X, 0.05f);
        // The expected value is about 0.055, so with this tolerance an untouched zero would fail.
        Assert.Equal(0.12f / 2.2f, stir.Z, 0.01f);
        Assert.True(game.Runtime.Audio.IsPlaying(lapping));

        // Walking on takes the cat out of the water, and the sound must stop with it.
        game.Player.WalkTo(new Vector3(0, 0, 4)).Wait(1);
        Assert.False(game.Runtime.Audio.IsPlaying(lapping));
    }

    [Theory]
    [InlineData("Pond")]
    [InlineData("Gutter")]
    public void What_falls_into_water_or_ooze_throws_up_drops(string name)
    {
        using var game = new KitchenGame(
            (() => name == "Pond" ? Ponds.Pond() : Drains.Gutter(), 0, 0, 2),
            (() => Meats.Steak(), 0, 0, 0.5f)
        );
        var drops = game.Thing(name).Get<WaterDrops>()._drops;

        game.Lay("Steak", new(0, 0.2f, 2));
        Assert.True(drops.Count > 0);

        // The drops must also die away within two seconds.
        game.Player.Wait(2);
        Assert.Equal(0, drops.Count);
    }
}
