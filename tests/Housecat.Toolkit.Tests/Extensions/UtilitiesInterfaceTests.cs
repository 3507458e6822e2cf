/*
 * Checks that a UI move tween holds the panel at its target when the easing curve runs past it.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Testing;
using Housecat.Toolkit.Extensions;

namespace Housecat.Toolkit.Tests.Extensions;

public sealed class UtilitiesInterfaceTests
{
    [Fact]
    public void A_moved_panel_stops_at_its_target_even_with_an_overshooting_ease()
    {
        using var test = new TestRuntime();
        var canvas = test.Spawn(Canvas.OnScreen("Canvas").SceneObject);
        var panel = new SceneObject("Panel", canvas).Add<Panel>();
        panel.TweenMoveUI(new Vector2(100, 0), 1f).Eased(Ease.OutBack);
        // At 0.6 of the one second, OutBack is already beyond 1, so an unclamped position would
        // exceed 100.
        test.RunSeconds(0.6f);
        Assert.Equal(100f, panel.AnchoredPosition.X, 0.01f);
    }
}
