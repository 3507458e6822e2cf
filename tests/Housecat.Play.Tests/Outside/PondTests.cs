/*
 * Drives the pond's ducks outwards for ten seconds and checks that each one leaves the water,
 * stays upright and is held by the pen.
 */
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Ducks;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.Outside;

public sealed class PondTests
{
    [Fact]
    public void The_ducks_swim_and_come_ashore_but_stay_upright_in_their_pen()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var (ducks, middle) = (game.Scene.FindAll<DuckMovement>(), game.Scene.Require<PondTag>().Transform.Position);
        Assert.All(ducks, duck => Assert.True(duck.IsPond));

        foreach (var duck in ducks)
        {
            // DuckStates is off so that it can't replace the target, which lies 100 times the
            // duck's own offset from the middle, far beyond the pen.
            duck.Require<DuckStates>().Enabled = false;
            (duck.TargetPosition, duck.MaxSpeed) = (middle + (duck.Transform.Position - middle) * 100, 0.9f);
        }
        game.RunSeconds(10);

        Assert.All(ducks, duck => Assert.True(!duck.IsPond && duck.Transform.Up.Y > 0.9f));
        Assert.All(ducks, duck => Assert.InRange(Vector3.Distance(duck.Transform.Position, middle), 1.5f, 2.3f));
    }
}
