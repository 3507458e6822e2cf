/*
 * Feeds picture times to a SceneResolution and checks how its Scale answers. xUnit builds the
 * class anew for each test, so no test inherits the scale of another.
 */
using Housecat.Desktop.Hosting;

namespace Housecat.Desktop.Tests.Hosting;

public class SceneResolutionTests
{
    private const double Goal = 1 / 60.0;

    private readonly SceneResolution _resolution = new(Goal);

    [Fact]
    public void Late_pictures_lower_it_step_by_step_and_quick_ones_raise_it_again()
    {
        Count(12, Goal * 1.3);
        Assert.InRange(_resolution.Scale, 0.9f, 0.99f);

        Count(600, Goal * 1.3);
        Assert.InRange(_resolution.Scale, 0.6f, 0.7f);

        Count(600, Goal * 0.5);
        Assert.Equal(1, _resolution.Scale);
    }

    [Fact]
    public void It_keeps_what_is_just_in_time_and_overlooks_a_hitch()
    {
        Count(12, Goal * 1.3);
        var scale = _resolution.Scale;

        // Each round is 47 pictures at 98% of the goal and a single one at twenty times it.
        // Neither may move the scale.
        for (var minute = 0; minute < 10; minute++)
        {
            Count(47, Goal * 0.98);
            Count(1, Goal * 20);
        }

        Assert.Equal(scale, _resolution.Scale);
    }

    [Fact]
    public void It_tries_ever_less_often_what_has_made_pictures_late()
    {
        var changes = 0;
        for (var picture = 0; picture < 60 * 60; picture++)
        {
            // Full size runs 2% late and anything smaller is quick, which keeps tempting the scale
            // back to 1. Only growing pauses between tries keep 3,600 pictures to 20 changes.
            var before = _resolution.Scale;
            _resolution.Count(before == 1 ? Goal * 1.02 : Goal * 0.9);
            changes += _resolution.Scale == before ? 0 : 1;
        }

        Assert.InRange(changes, 3, 20);
    }

    private void Count(int pictures, double seconds)
    {
        for (var picture = 0; picture < pictures; picture++)
            _resolution.Count(seconds);
    }
}
