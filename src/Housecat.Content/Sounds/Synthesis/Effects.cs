namespace Housecat.Content.Sounds.Synthesis;

/// <summary>Envelopes, filters and rooms. Filters ring on into the tail, so a looped recipe joins up exactly.</summary>
internal static class Effects
{
    private const double FilterTail = 0.03;

    /// <summary>The natural logarithm of the 50 dB by which a sound has dropped when it counts as over.</summary>
    private const double DieAway = 5.75;

    private const double LevellingWindow = 0.03;

    extension(Recipe recipe)
    {
        /// <summary>Brings the loudest moment to 1, so that the gains in a mix mean what they say.</summary>
        public Recipe Levelled() =>
            recipe.Processed(wave => Wave.Scale(wave, 1 / Math.Max(Wave.Loudness(wave, LevellingWindow), 1e-9)));

        /// <summary>Follows a contour of gain.</summary>
        public Recipe Shaped(Contour gain) => recipe.Enveloped(time => gain.At(time / recipe.Seconds));

        /// <summary>Swells and sinks once.</summary>
        public Recipe Swelling() => recipe.Shaped([0, 0.35, 1, 0.6, 0.2, 0]);

        /// <summary>Starts sharply and dies away.</summary>
        public Recipe Decaying(double attack = 0.002) =>
            recipe.Enveloped(time =>
                Math.Min(time / attack, 1)
                * Math.Exp(-DieAway * time / recipe.Seconds)
                * Math.Clamp(10 * (1 - time / recipe.Seconds), 0, 1)
            );

        /// <summary>Holds its level between a soft start and a soft end.</summary>
        public Recipe Held(double attack = 0.01, double release = 0.03) =>
            recipe.Enveloped(time => Math.Clamp(Math.Min(time / attack, (recipe.Seconds - time) / release), 0, 1));

        /// <summary>Throbs a whole number of times, at about the given rate.</summary>
        public Recipe Pulsing(double hertz, double depth = 0.6)
        {
            var pulses = Math.Max(Math.Round(hertz * recipe.Seconds), 1);
            return recipe.Enveloped(time =>
                1 - depth * (0.5 + 0.5 * Math.Cos(Math.Tau * pulses * time / recipe.Seconds))
            );
        }

        /// <summary>Wavers in level at random, ending where it began.</summary>
        public Recipe Flickering(double hertz, double depth = 0.7) =>
            recipe with
            {
                Synthesise = (wave, random) =>
                {
                    var count = (int)Math.Ceiling(hertz * recipe.Seconds);
                    double[] gains = [.. Enumerable.Range(0, count).Select(_ => random.Between(1 - depth, 1))];
                    Contour contour = [.. gains, gains[0]];
                    recipe.Enveloped(time => contour.At(time / recipe.Seconds % 1)).Synthesise(wave, random);
                },
            };

        public Recipe LowPass(Contour hertz, double sharpness = Filter.Flat) =>
            recipe.Filtered(hertz, sharpness, (1, 0, 0));

        public Recipe BandPass(Contour hertz, double sharpness = 1) => recipe.Filtered(hertz, sharpness, (0, 1, 0));

        public Recipe HighPass(Contour hertz) => recipe.Filtered(hertz, Filter.Flat, (0, 0, 1));

        /// <summary>As if from a small loudspeaker.</summary>
        public Recipe Tinny() => recipe.HighPass(260).LowPass(3600, sharpness: 1.1);

        /// <summary>Adds the reverberation of a room.</summary>
        public Recipe InRoom(double seconds = 0.8, double wetness = 0.25) =>
            recipe.RingingOn(seconds).Processed(wave => Reverberation.Add(wave, seconds, wetness));

        private Recipe Enveloped(Func<double, double> gainAtTime) =>
            recipe.Processed(wave =>
            {
                // Worked out every half millisecond, and joined by straight lines.
                const int step = 16;
                var gain = gainAtTime(0);
                for (var start = 0; start < wave.Length; start += step)
                {
                    var change = (gainAtTime((start + step) / Wave.Rate) - gain) / step;
                    foreach (ref var sample in wave[start..Math.Min(start + step, wave.Length)])
                    {
                        sample *= (float)gain;
                        gain += change;
                    }
                }
            });

        private Recipe RingingOn(double seconds) => new(recipe.Seconds, recipe.Tail + seconds, recipe.WriteTo);

        private Recipe Filtered(Contour hertz, double sharpness, (int Low, int Band, int High) mix) =>
            recipe
                .RingingOn(FilterTail)
                .Processed(wave =>
                {
                    var filter = new Filter();
                    for (var i = 0; i < wave.Length; i++)
                    {
                        if (i % Filter.TuningInterval == 0)
                            filter.Tune(hertz.At(i / Wave.Rate / recipe.Seconds), sharpness);
                        var (low, band, high) = filter.Pass(wave[i]);
                        wave[i] = (float)(mix.Low * low + mix.Band * band + mix.High * high);
                    }
                });
    }
}
