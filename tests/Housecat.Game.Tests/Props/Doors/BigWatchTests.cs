/*
 * Checks that a watch slides out and back in response to the cat's presence in a separate trigger
 * area. The test wires the watch to its area and sprite animation by hand, then moves the player
 * in and out while recording the open and close events in one list, so that their order is checked
 * too.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Presence;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class BigWatchTests
{
    [Fact]
    public void The_big_watch_finishes_each_slide_and_then_follows_the_cat_unless_it_is_blocked()
    {
        // Blocked from the start, so that entering the area registers in IsCatInArea yet raises no
        // event.
        var watch = new BigWatch { IsWatchBlocked = true };
        using var game = new CatGame(scene =>
        {
            var area = Prop.Named("Dormer")
                .With(watch._dormerArea = new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
            scene.Put(area, 3, 0, 0);
            watch._pffAnimation = new TextureSheetAnimation { _columns = 2, _rows = 2 };
            scene.Put(Card("Watch").With(watch._pffAnimation).With(watch), 0, 2, 5);
        });
        var heard = new List<string>();
        watch.OnWatchStartOpen += () => heard.Add("open");
        // The position is sampled at the moment closing starts. The comma replacement keeps the
        // text equal under cultures that write decimals with a comma.
        watch.OnWatchStartClose += () => heard.Add($"close from {watch.Transform.Position.Z:0.00}".Replace(',', '.'));

        game.Player.StandAt(new(3, 0, 0)).Wait(0.5f);
        Assert.True(watch.IsCatInArea);
        Assert.Empty(heard);

        watch.IsWatchBlocked = false;
        watch.OpenWatch();
        // The cat leaves right after the opening begins. Closing must still start from 6.00, one
        // unit out from the resting 5, which shows that the outward slide ran to its end first.
        game.Player.StandAt(Vector3.Zero).Wait(2.5f);

        Assert.Equal(["open", "close from 6.00"], heard);
        Near.Equal(new Vector3(0, 2, 5), watch.Transform.Position);
    }

    private static Prop Card(string name) => Prop.Named(name).Looks(Shapes.Box(1, 1, 0.1f), Palette.Cream);
}
