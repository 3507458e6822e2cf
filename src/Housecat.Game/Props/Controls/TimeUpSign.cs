using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Props.Controls;

/// <summary>
/// Tells below the clock of a game that the time is up, and jolts the score, until the next game begins.
/// </summary>
internal sealed class TimeUpSign(Label caption, Label score)
{
    private const float Strength = 0.25f;
    private const float LargePrint = 1.5f;

    /// <summary>Seconds.</summary>
    private const float JoltTime = 1f;
    private const int Jolts = 5;

    private readonly string _usual = caption.Text;

    public void Show()
    {
        caption.Text = "time's up!";
        caption.Transform.LocalScale = new Vector3(LargePrint);
        score.Transform.PunchScale(new Vector3(Strength), JoltTime).Looped(Jolts);
    }

    public void Hide()
    {
        caption.Text = _usual;
        caption.Transform.LocalScale = Vector3.One;
        score.Transform.KillTweens(complete: true);
    }
}
