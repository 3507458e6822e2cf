using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Tills;

namespace Housecat.Game.Tests.Props;

public sealed class TillTests : IDisposable
{
    private readonly CatGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_tills_drawer_follows_the_last_flick_of_its_toggle()
    {
        var drawer = new ArticulationBody { ZDrive = new() { LowerLimit = -0.2f } };
        var toggle = new TouchPanel();
        _game.Spawn(new CashMachine { cashHolder = drawer, toggle = toggle });

        toggle.ChangeStateController(1);
        _game.RunSeconds(0.5f);
        Assert.Equal(-0.2f, drawer.ZDrive.Target, 0.001f);

        toggle.ChangeStateController(1);
        toggle.ChangeStateController(0);
        _game.RunSeconds(0.5f);
        Assert.Equal(0f, drawer.ZDrive.Target, 0.001f);
    }
}
