/*
 * Checks MipMaps.Halve on tiny pictures, where each expected pixel can be worked out by hand.
 */
using Housecat.Desktop.OpenGL;

namespace Housecat.Desktop.Tests.OpenGL;

public sealed class MipMapsTests
{
    [Fact]
    public void A_smaller_copy_has_the_mean_of_each_channel_and_an_odd_side_leaves_no_gap()
    {
        const uint dark = 0x00_10_20_FF;
        const uint light = 0xFF_30_40_FF;
        var half = new uint[2];

        // The left block holds two dark and two light pixels: 0x00 and 0xFF average to 127.5,
        // rounded up to 0x80, and 0x10 and 0x30 to 0x20.
        MipMaps.Halve([dark, light, light, light, light, dark, light, light], 4, 2, half);
        Assert.Equal([0x80_20_30_FF, light], half);

        // The third and fourth pixels make the second mean, and the fifth is left out. The empty
        // pixel counts in full, as channels are not weighted by alpha.
        MipMaps.Halve([dark, dark, 0, light, light], 5, 1, half);
        Assert.Equal([dark, 0x80_18_20_80], half);

        MipMaps.Halve([dark, light, light, light], 1, 4, half);
        Assert.Equal([0x80_20_30_FF, light], half);
    }
}
