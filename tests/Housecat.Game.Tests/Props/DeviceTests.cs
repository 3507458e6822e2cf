/*
 * Guards the memory use of idle devices by running six kinds side by side and measuring what their
 * frames allocate.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;

namespace Housecat.Game.Tests.Props;

public sealed class DeviceTests
{
    [Fact]
    public void Idle_devices_allocate_next_to_nothing()
    {
        using var game = new CatGame(scene =>
        {
            Prop[] devices =
            [
                Televisions.Television(),
                Televisions.RateUs(),
                Radios.Wireless(),
                Computers.Desktop(),
                MouseLaunchers.Cheese(),
                SmartCubes.Jumbled(),
            ];
            foreach (var (i, device) in devices.Index())
                scene.Put(device, i * 1.3f - 3, 0, 2);
        });
        // Lets start-up allocations pass before measuring.
        game.RunSeconds(5);
        // The limit of 2000 over 60 frames leaves about 33 per frame.
        Assert.InRange(game.AllocatedIn(frames: 60), 0, 2000);
    }
}
