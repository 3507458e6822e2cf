/*
 * Measures pitch and brightness in the samples of named sounds. Most tests compare two sounds, or
 * two moments of one sound, by a ratio, so they ask for a clear difference and not for exact
 * figures. Only the meow's middle and the piano keys are held to a pitch in hertz.
 */
using static Housecat.Content.Tests.Sounds.Listening;

namespace Housecat.Content.Tests.Sounds;

public sealed class SoundCharacterTests
{
    [Fact]
    public void A_meow_rises_and_falls_as_the_mouth_opens_and_closes()
    {
        var meow = Samples("CatMeowOnTrigger");
        var (start, middle, end) = (meow.Moment(0.02), meow.Moment(0.4), meow.Moment(0.88));

        Assert.InRange(middle.Pitch(), 650, 900);
        Assert.True(middle.Pitch() > 1.25 * Math.Max(start.Pitch(), end.Pitch()));
        Assert.True(middle.Brightness() > 1.5 * Math.Max(start.Brightness(), end.Brightness()));
    }

    [Theory]
    [InlineData("GlassSmallFallLight", "WoodSmallFallLight")]
    [InlineData("ParcelainPlateFallLight", "WoodSmallFallLight")]
    [InlineData("WoodSmallFallLight", "PillowFallLight")]
    public void Harder_things_sound_brighter(string hard, string soft) =>
        Assert.True(Samples(hard).Brightness() > 1.3 * Samples(soft).Brightness());

    [Theory]
    [InlineData("GrannyFistTalk", "GrannyTVPleasure")]
    [InlineData("ButcherFistTalk", "ButcherStudyingPicture")]
    public void Fury_is_brighter_than_pleasure(string furious, string pleased)
    {
        Assert.True(Brightness(furious) > 1.25 * Brightness(pleased));

        // Averages over all takes of the variant, so that no single take decides the outcome.
        static double Brightness(string name) =>
            Variant(name).Takes.Average(take => Listening.Samples(take).Brightness());
    }

    [Theory]
    [InlineData(0, 261.6)]
    [InlineData(9, 440)]
    [InlineData(17, 698.5)]
    public void The_piano_is_in_tune(int key, double hertz)
    {
        // The samples' own pitch is multiplied by the variant's Pitch to get the note as heard.
        // For key 9 the tolerance of 0.015 allows about 433.4 to 446.6 Hz.
        var heard = Samples("PianoLoudly", key).Moment(0.15).Pitch() * Variant("PianoLoudly", key).Pitch;

        Assert.Equal(1, heard / hertz, 0.015);
    }
}
