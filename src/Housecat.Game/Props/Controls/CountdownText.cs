using Housecat.Engine.UI;

namespace Housecat.Game.Props.Controls;

/// <summary>Shows the time left as minutes and seconds, making new text only when the second changes.</summary>
internal sealed class CountdownText(Label label, string separator = ":")
{
    private int _shown = -1;

    public void Show(float secondsLeft)
    {
        var seconds = Math.Max(0, (int)secondsLeft);
        if (seconds != _shown)
            label.Text = $"{seconds / 60:00}{separator}{seconds % 60:00}";
        _shown = seconds;
    }
}
